import { Color } from '#core/tables/Color';
import { Bitmap, Container, TextField, type Texture } from '#engine';
import { IconManager } from '#widgets/base/IconManager';

/** A text up to an icon, and the icon. The rest behind the last icon has none. */
interface Piece {
  text: string;
  icon?: Texture;
}

const GAP = 4;
const TOP = 8;
const SIZE = 16;

/** Cuts a text at the icons that it names in braces, as in "Pay 500 {gold}". A name without an icon stays text. */
export function cutAtIcons(text: string): Piece[] {
  const pieces: Piece[] = [];
  let end = 0;
  for (const { 0: token, 1: name, index } of text.matchAll(/\{([a-z]+)\}/g)) {
    const icon = IconManager.getIcon(name);
    if (!icon) continue;
    pieces.push({ text: text.slice(end, index), icon });
    end = index + token.length;
  }
  return [...pieces, { text: text.slice(end) }];
}

/** Texts and icons in one line. */
export class IconRow extends Container {
  constructor(pieces: readonly Piece[]) {
    super();
    let x = 0;
    for (const { text, icon } of pieces) {
      const field = this.addChild(new TextField());
      Object.assign(field, {
        x,
        y: TOP,
        size: SIZE,
        textColor: Color.B,
        stroke: 1,
        strokeColor: Color.x332E2E,
      });
      field.text = text;
      x += field.textWidth + GAP;
      if (!icon) continue;
      const bitmap = this.addChild(new Bitmap(icon));
      bitmap.x = x;
      bitmap.y = TOP + (SIZE - bitmap.height) / 2;
      x += bitmap.width + GAP;
    }
    this.width = x;
  }
}
