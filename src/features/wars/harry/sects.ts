/*
 * Turns a sect's number, counted from 1, into its name, emblem path and colour; numbers without an
 * entry fall back to '--', the first emblem and white.
 */
import { Language } from '#core/text/Language';

const NAMES = ['martialart_name_1', 'martialart_name_2', 'martialart_name_3'] as const;
const EMBLEMS = ['cloud', 'broadsword', 'moon'];
/** Bright enough to be read on dark ground. */
const COLOURS = [0x9fd0a8, 0xff9a86, 0xa9c4ff];

export const sectName = (sect = 0): string => (NAMES[sect - 1] ? Language.getString(NAMES[sect - 1]) : '--');
export const emblemOf = (sect = 1): string => `relic/${EMBLEMS[sect - 1] ?? EMBLEMS[0]}.png`;
export const sectColour = (sect = 0): number => COLOURS[sect - 1] ?? 0xffffff;
