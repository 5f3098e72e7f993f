import { BitmapNumberType } from '#core/tables/BitmapNumberType';

/** A strip of pictures, one for each character, in equal cells from left to right. */
export interface DigitFont {
  /** The sheet key of the strip. */
  resName: string;
  character: string;
  charWidth: number;
  charHeight: number;
}

const CHARACTERS = '0123456789.,%+-×/KMB';

export const digitFonts: Record<string, DigitFont | undefined> = Object.fromEntries(
  Object.values(BitmapNumberType).map((type) => [
    type,
    { resName: `number_json.num_${type}_png`, character: CHARACTERS, charWidth: 18, charHeight: 28 },
  ]),
);
