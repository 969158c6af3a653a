/*
 * Draws the app in a frame the size of a phone or tablet, with a bar of buttons for what a person
 * does to the device. The buttons reach into the frame's window and call its phone object, which
 * works only because the framed page has the same origin. Size, turn and theme are held here; the
 * scale follows from the size and the window.
 */
import {
  Highlighter,
  House,
  Link,
  type LucideIcon,
  Moon,
  RefreshCw,
  RotateCw,
  Share,
  Smartphone,
  Sun,
  Tablet,
  Undo2,
  VolumeOff,
} from 'lucide-react'
import { useRef, useState, useSyncExternalStore } from 'react'
import { Icon, Logo } from '../../../src/ui/icons'
import { Button } from '../../../src/ui/kit/base/Button'
import { ThemeScope } from '../../../src/ui/kit/base/ThemeScope'
import type { Phone } from '../phone'
import './PhoneFrame.css'

/**
 * In CSS pixels, held upright; turning swaps the two.
 */
const devices = {
  phone: { width: 390, height: 844 },
  tablet: { width: 820, height: 1180 },
}

/** The app on a phone, and beside it what a person does with a phone. */
export function PhoneFrame() {
  const frame = useRef<HTMLIFrameElement>(null)
  const [isTablet, setIsTablet] = useState(false)
  const [isTurned, setIsTurned] = useState(false)
  // The system's preference only gives the start. Later changes of it are not followed.
  const [isNight, setIsNight] = useState(() => matchMedia('(prefers-color-scheme: dark)').matches)
  const [text, setText] = useState('https://www.tandro.example/i/discover')

  const { width, height } = isTablet ? devices.tablet : devices.phone
  // A turned phone is 844 wide and 390 high.
  const size = isTurned ? { width: height, height: width } : { width, height }
  const scale = useScale(size)

  // Read anew at each call, because a reload replaces what the frame's window holds.
  const getPage = () => frame.current?.contentWindow as typeof globalThis | null | undefined
  const act = (action: (phone: Phone) => void) => {
    // Missing until the framed page has set it up; an action asked for before that is dropped.
    const phone = getPage()?.phone
    if (phone) action(phone)
  }
  // Changes the bar around the frame and the phone within it together. The frame's onLoad calls it
  // as well, since a freshly loaded page, as after Restart, doesn't know the theme chosen here.
  const switchTheme = (toNight: boolean) => {
    setIsNight(toNight)
    act((phone) => phone.setTheme(toNight ? 'black' : 'white'))
  }

  return (
    <ThemeScope theme={isNight ? 'night' : 'day'} className="PhoneFrame">
      <div className="PhoneFrame__screen" style={{ width: size.width * scale, height: size.height * scale }}>
        <iframe
          ref={frame}
          title="Tandro"
          src="/"
          style={{ ...size, scale }}
          onLoad={() => switchTheme(isNight)}
        />
      </div>
      <aside className="PhoneFrame__bar">
        <Logo className="PhoneFrame__logo" />
        <Action glyph={Undo2} label="Back" onClick={() => act((phone) => phone.pressBack())} />
        <Action glyph={House} label="Home" onClick={() => act((phone) => phone.leaveApp())} />
        <Action glyph={RefreshCw} label="Restart" onClick={() => getPage()?.location.reload()} />
        <hr />
        <Action
          glyph={isTablet ? Smartphone : Tablet}
          label={isTablet ? 'Phone' : 'Tablet'}
          onClick={() => setIsTablet(!isTablet)}
        />
        <Action glyph={RotateCw} label="Turn" onClick={() => setIsTurned(!isTurned)} />
        <Action
          glyph={isNight ? Sun : Moon}
          label={isNight ? 'Day' : 'Night'}
          onClick={() => switchTheme(!isNight)}
        />
        <hr />
        <Action
          glyph={Highlighter}
          label="Highlight selection"
          onClick={() => act((phone) => phone.highlightSelection())}
        />
        <Action
          glyph={VolumeOff}
          label="Mute selection"
          onClick={() => act((phone) => phone.muteSelection())}
        />
        <hr />
        <textarea
          className="PhoneFrame__text"
          aria-label="A link or a text from another app"
          value={text}
          rows={3}
          onChange={(event) => setText(event.target.value)}
        />
        <Action glyph={Link} label="Open link" onClick={() => act((phone) => phone.openLink(text))} />
        <Action
          glyph={Share}
          label="Share into Tandro"
          onClick={() => act((phone) => phone.shareText(text))}
        />
      </aside>
    </ThemeScope>
  )
}

/**
 * The label is the button's visible text, so the icon needs no name of its own.
 */
function Action({ glyph, label, onClick }: { glyph: LucideIcon; label: string; onClick: () => void }) {
  return (
    <Button
      importance="tertiary"
      size="medium"
      labelWeight="regular"
      iconStart={<Icon glyph={glyph} />}
      onClick={onClick}
    >
      {label}
    </Button>
  )
}

/** Small enough for the window, never larger than life. */
function useScale({ width, height }: { width: number; height: number }) {
  // Keeps 320 px of the width free for what stands beside the screen. In a window of 1280 by 800
  // the room is 960 by 736.
  const roomX = useSyncExternalStore(onResize, () => innerWidth - 320)
  const roomY = useSyncExternalStore(onResize, () => innerHeight - 64)
  // The tighter side decides: for an upright phone in that room, 960 / 390 is about 2.46 and 736 /
  // 844 about 0.87, so the scale is 0.87. The 1 keeps a large window from enlarging the screen.
  return Math.min(1, roomX / width, roomY / height)
}

/**
 * Stands outside the components so that it stays the same function; React subscribes again
 * whenever it is handed a different one. The returned function ends the subscription.
 */
function onResize(callback: () => void) {
  addEventListener('resize', callback)
  return () => removeEventListener('resize', callback)
}
