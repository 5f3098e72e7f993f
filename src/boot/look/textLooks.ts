import { color } from './tokens.ts';

const TITLE = 'Marcellus';

/** How texts look, by the name that skins give: `<Label style="title" />`. Every size is drawn 2 smaller. */
export const textLooks = {
  text: { size: 18, textColor: color.text },
  quiet: { size: 16, textColor: color.quiet },
  gold: { size: 18, textColor: color.title },
  title: { size: 26, textColor: color.title, fontFamily: TITLE },
  heading: { size: 23, textColor: color.title, fontFamily: TITLE },
  number: { size: 28, textColor: color.title, fontFamily: TITLE },
  /** The name of somebody or something, over the land of its scene. */
  scene: {
    size: 32,
    textColor: 0xf8f2e2,
    fontFamily: TITLE,
    stroke: 2,
    strokeColor: 0x3a2b2a,
    shadow: 5,
  },
  /** Places, grades and other small numbers. */
  digits: { size: 26, textColor: color.title, bold: true },
  button: { size: 20, textColor: color.text, fontFamily: TITLE },
  /** On pictures. */
  count: { size: 15, textColor: color.text, stroke: 1, strokeColor: 0x0a0f14 },
} as const;

declare module '#engine/ui/Label' {
  interface TextStyles extends Record<keyof typeof textLooks, true> {}
}
