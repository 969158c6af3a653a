/*
 * Sets one scene into a complete SVG: a sky gradient, the scene's shapes, a soft light and a faint
 * grain, in that order. One generator, seeded from palette, scene and seed, serves the scene first
 * and the grain filter after it, so an extra draw in a scene can change its grain too.
 */
import { height, Paints, width } from './canvas.ts'
import { mix, type PaletteName, palettes } from './colours.ts'
import { seededRandom } from './random.ts'
import { type SceneName, scenes } from './scenes.ts'

/** One scene in one palette, lit from the upper left, with a grain over it. The seed never shows in the text. */
export function drawPicture(
  scene: SceneName,
  paletteName: PaletteName,
  seed: string,
  size = { width, height },
): string {
  const palette = palettes[paletteName]
  const random = seededRandom(paletteName + scene + seed)
  const paints = new Paints()
  const sky = paints.down(palette.sky, mix(palette.sky, palette.haze, 0.75), 0, height)
  // Has to run before the template is filled: the scene adds its gradients to paints, which is
  // written out in the defs.
  const drawing = scenes[scene]({ random, palette, paints })
  const whole = `width="${width}" height="${height}"`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${size.width}" height="${size.height}" preserveAspectRatio="xMidYMid slice">
<defs>${paints}
<radialGradient id="light" gradientUnits="userSpaceOnUse" cx="60" cy="10" r="560"><stop stop-color="#fff3d6" stop-opacity=".95"/><stop offset="1" stop-color="#fff3d6" stop-opacity="0"/></radialGradient>
<filter id="grain" x="0" y="0" width="100%" height="100%"><feTurbulence type="fractalNoise" baseFrequency=".8" numOctaves="3" seed="${Math.floor(random() * 99)}"/><feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  1.6 0 0 0 -.62"/></filter>
</defs>
<rect ${whole} fill="${sky}"/>
${drawing}
<rect ${whole} fill="url(#light)" style="mix-blend-mode:soft-light"/>
<rect ${whole} filter="url(#grain)" opacity=".07"/>
</svg>`
}
