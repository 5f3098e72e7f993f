import { TextField } from '#engine';
import { color } from './tokens.ts';

/** The inks of texts that were written for paper, as they can be read on lacquer. */
TextField.inks = new Map([
  [0x0e8902, color.good],
  [0xd50000, color.short],
  [0x0088a1, 0x6fc6dc],
  [0x707070, color.quiet],
]);
