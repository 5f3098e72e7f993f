/*
 * Lists the sheet keys of the digit strips as frames.
 */
import { defineContent } from '#content/define';
import { digitFonts } from './digitFonts.ts';

export default defineContent({ frames: Object.values(digitFonts).map((font) => font?.resName ?? '') });
