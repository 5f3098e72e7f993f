import { reserveIds } from '#content/define';
import type { ChatVO } from '#core/player/ChatVO';

const FIRST = reserveIds('noticetemp', 'redBags');

/** What is told of red bags, in the language of whoever reads it. */
const TEXTS = [
  '[name] reaches into a red bag and finds [count] Gold!',
  '[name] keeps a whole share: [count] Gold',
  'You found [count] Gold in the red bag of [name]',
  'You found [count] Gold in a red bag of the house',
  '[name] caught [count] Gold from [name1]',
  '[name] caught [count] Gold at the wedding of [name1] and [name2]',
  'Your red bag is back',
  '{0} Gold of it found nobody. Here they are.',
];

export const BagNotice = {
  BIG: FIRST,
  WHOLE: FIRST + 1,
  OWN: FIRST + 2,
  OWN_HOUSE: FIRST + 3,
  CAUGHT: FIRST + 4,
  WEDDING: FIRST + 5,
  BACK: FIRST + 6,
  LEFT: FIRST + 7,
} as const;

export const notices = TEXTS.map((text, index) => ({ tid: FIRST + index, text }));

/** A line about somebody's luck. */
export type Line = Partial<ChatVO>;

/** Keeps the newest lines, the newest first. */
export function note(lines: Line[], notice: number, details: Line, most = 15): void {
  lines.unshift({ text: String(notice), ...details });
  lines.splice(most);
}

/** What people who are played by nobody write on their bags. */
export const WISHES = [
  'Luck to all who walk the cloud road!',
  'My boss fell at last. Take some!',
  'For those who were kind to my fox.',
  'Open it before the tea is cold.',
  'Half for you, half for the next one.',
];
