/*
 * Builds the HTML of the sign-in pages on the server. The builders hand a title and some content
 * to `page`, which puts both into one shared document with the sign and the stylesheet. Values
 * placed in an `html` template are escaped, while `raw` lets text through as it is, so `raw` is
 * kept for fixed text. The forms name no address of their own and therefore post to the URL they
 * were opened under, with its query intact. The button that was pressed arrives as the field
 * `action`.
 */
import { html, raw } from 'hono/html'

/**
 * `action` is only the label of the main button. What gets posted is `enter` or `refuse`, whatever
 * the label says.
 */
export interface SignInForm {
  title: string
  text?: string
  /** What the field holds at first. */
  email?: string
  /**
   * Why the last attempt failed. When it is set, the field is also marked as invalid and points to
   * this message.
   */
  problem?: string
  action: string
  otherWays?: { label: string; href: string }[]
  otherMode?: { text: string; label: string; href: string }
}

/**
 * Parts that are not given vanish, because `html` prints nothing for undefined and false. The list
 * of other ways is tested with `length > 0` for that reason: a bare `length` of 0 would be printed
 * as a digit.
 */
export function formPage({ title, text, email, problem, action, otherWays = [], otherMode }: SignInForm) {
  // `novalidate` keeps the browser from stopping a malformed address, so the server's own message
  // can be shown. The button `enter` has to stay first: the Enter key in the field presses the
  // first submit button, and otherwise it would cancel.
  return page(
    title,
    html`<form method="post" novalidate>
      ${text && html`<p>${text}</p>`}
      <label for="email">E-mail address</label>
      <input id="email" name="email" type="email" autocomplete="email" autocapitalize="none" value="${email ?? ''}" ${problem ? raw('aria-invalid="true" aria-describedby="problem"') : ''}>
      ${problem && html`<p id="problem" role="alert">${problem}</p>`}
      <button name="action" value="enter">${action}</button>
      <button name="action" value="refuse" class="plain">Cancel</button>
    </form>
    ${otherWays.length > 0 && html`<nav>${otherWays.map(({ href, label }) => html`<a class="outlined" href="${href}">${label}</a>`)}</nav>`}
    ${otherMode && html`<p>${otherMode.text} <a href="${otherMode.href}">${otherMode.label}</a></p>`}
    <footer>This cloud lives on your own machine: it asks for no password.</footer>`,
  )
}

/** An outside service asks whether it may take articles from us. */
export function consentPage(service: string) {
  // `service` goes in unescaped here only in the title, a plain string, which `page` escapes when
  // it prints it.
  return page(
    `Connect ${service}`,
    html`<form method="post">
      <p>Tandro would like to work with your ${service} account. You can end this at any time in the settings.</p>
      <button name="action" value="allow">Allow</button>
      <button name="action" value="refuse" class="plain">Don’t allow</button>
    </form>`,
  )
}

/** Hands the address to the app: its frame or opener in a browser, the phone itself otherwise. */
export function returnPage(address: string) {
  // The script takes the address from the link instead of having it written into the code: `&` is
  // escaped to `&amp;`, which a browser decodes in an attribute but not inside a script. It must
  // follow the link, which has to exist when it runs. The message reaches only a window of this
  // same origin. Without opener or surrounding frame the page goes to the address itself, and the
  // link remains for pressing by hand.
  return page(
    'Back to Tandro',
    html`<a class="outlined" id="return" href="${address}">Open Tandro</a>
    <script>
      const url = document.getElementById('return').getAttribute('href')
      const app = window.opener ?? (window.parent === window ? null : window.parent)
      if (app) app.postMessage({ type: 'tandro-open-url', url }, location.origin)
      else location.href = url
    </script>`,
  )
}

export function brokenLinkPage() {
  return page('This link does not work', html`<p>Go back to Tandro and try again.</p>`)
}

/**
 * `content` must be a result of `html`, which is inserted as markup; a plain string would be
 * escaped and shown with its tags.
 */
function page(title: string, content: ReturnType<typeof html>) {
  // `frameElement` is null outside a frame and in a frame of another origin; the page then follows
  // the device. The script stands in the head so that the scheme is set before the body is drawn.
  return html`<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${title}</title>
<script>
  // In the browser inside the app it is as bright as the phone around it.
  if (window.frameElement) document.documentElement.style.colorScheme = getComputedStyle(frameElement).colorScheme
</script>
<style>${raw(style)}</style>
</head>
<body>
<main>
<svg width="40" height="40" viewBox="0 0 32 32" aria-hidden="true"><path fill="currentColor" d="M4 5.5A1.5 1.5 0 0 1 5.5 4h21A1.5 1.5 0 0 1 28 5.5V13a1 1 0 0 1-1.95.3C25.3 10.8 24 9.5 21.5 9.5h-11C8 9.5 6.7 10.8 5.95 13.3A1 1 0 0 1 4 13Z"/><path fill="#2bb24c" d="M11.5 4h9v23.2a.8.8 0 0 1-1.3.6L16 25.3l-3.2 2.5a.8.8 0 0 1-1.3-.6Z"/></svg>
<h1>${title}</h1>
${content}
</main>
</body>
</html>`
}

/**
 * `light-dark()` takes its first colour in a light scheme and its second in a dark one, so the one
 * property set by the script in `page` switches them all. The order of rules matters: `.outlined`
 * sets its border colour after the shared button rule has made it transparent. An invalid field
 * keeps its red border under focus, as its selector outweighs `:focus-visible`.
 */
const style = `
@font-face { font-family: Inter; font-weight: 100 900; src: url(/cloud/local/fonts/inter.woff2) }
@font-face { font-family: Merriweather; font-weight: 300 900; src: url(/cloud/local/fonts/merriweather.woff2) }
:root {
  color-scheme: light dark;
  --background: light-dark(#fffdfa, #141312); --border: light-dark(#cac5bb, #4d4a43);
  --bold: light-dark(#1c1a17, #f3f0ea); --medium: light-dark(#4d4943, #c9c5bc); --light: light-dark(#6a665d, #9c978c);
  --accent: light-dark(#17703a, #6fce88); --focus: light-dark(#e6f3e8, #17301f);
  --button: light-dark(#17703a, #1f7f43); --danger: light-dark(#b3312a, #f58f85);
}
* { box-sizing: border-box }
body { margin: 0; background: var(--background); color: var(--medium); font: 16px/23px Inter, sans-serif }
main { max-width: 420px; margin: 0 auto; padding: 64px 16px 32px; display: grid; gap: 16px; text-align: center }
svg { justify-self: center; color: var(--bold) }
h1 { margin: 8px 0 16px; color: var(--bold); font: 650 26px/35px Merriweather, serif; letter-spacing: -.8px; text-wrap: balance }
p { margin: 0; text-wrap: balance }
form, nav { display: grid; gap: 12px }
label { margin-top: 8px; color: var(--bold); font-size: 14px; line-height: 20px; font-weight: 650; text-align: left }
input { height: 48px; padding: 0 12px; border: 1px solid var(--border); border-radius: 12px; background: none; color: var(--bold); font: inherit }
input[aria-invalid] { border-color: var(--danger) }
#problem { color: var(--danger); font-size: 14px; line-height: 20px; text-align: left }
button, .outlined { display: grid; place-items: center; min-height: 48px; border: 1px solid transparent; border-radius: 12px; font: 550 16px/23px Inter, sans-serif; text-decoration: none; cursor: pointer }
button { background: var(--button); color: #fff }
.plain { background: none; color: var(--medium) }
.outlined { border-color: var(--border); color: var(--bold) }
p a { display: inline-block; padding: 10px 4px; color: var(--bold); font-weight: 550; text-decoration: none }
:focus-visible { outline: 3px solid var(--focus); border-color: var(--accent) }
footer { margin-top: 16px; color: var(--light); font-size: 13px; line-height: 18px; text-wrap: balance }
`
