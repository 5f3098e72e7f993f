import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { COUPLE_BOX, DAN_BOX, PERSONAL_BOX } from '../rules.ts';

const HOUR = 3600;
const DAY = 24 * HOUR;

/** From Friday, 10 o'clock, to Sunday, 22 o'clock. */
export const hours = [4 * DAY + 10 * HOUR, 6 * DAY + 22 * HOUR];

/** The scores of five dans, the last of which takes a couple that fights on all days. */
export const dans = [0, 100, 400, 1000, 2000];

/** What a victory brings of the rivals' score, in thousandths: to each of the two, and to both together. */
export const shares = [50, 100];

const { TID_GOODS_22: COINS, TID_GOODS_2: BLOOM, TID_JADE_ID: JADE, ENCHANT_STONE } = StaticData;

const prize = (coins: number, jade: number, blooms: number) =>
  `${COINS},${coins}|${JADE},${jade}|${BLOOM},${blooms}`;

/** For the first, the second and the third; then for the rest of the ten, and of the twenty. */
const COUPLES = [300, 220, 160, 80];
const PLAYERS = [150, 110, 80, 40, 20];

export const prizes: Record<string, string> = {
  ...Object.fromEntries(
    dans.map((_, index) => [
      `${DAN_BOX}_${index + 1}`,
      `${COINS},${20 * (index + 1)}|${ENCHANT_STONE},${2 + 2 * index}|${BLOOM},${1 + index}`,
    ]),
  ),
  ...Object.fromEntries(
    COUPLES.map((coins, index) => [`${COUPLE_BOX}_${index + 1}`, prize(coins, coins / 2, coins / 20)]),
  ),
  ...Object.fromEntries(
    PLAYERS.map((coins, index) => [`${PERSONAL_BOX}_${index + 1}`, prize(coins, coins / 2, coins / 10)]),
  ),
};

const first = reserveIds('noticetemp', 'couple arena');
export const coupleLetter = { title: String(first), text: String(first + 1) };
export const ownLetter = { title: String(first), text: String(first + 2) };
export const danLetter = { title: String(first), text: String(first + 3) };

export const letters: Row[] = [
  'The arena of couples',
  'The week is over, and the two of you hold place {0}.',
  'The week is over, and you hold place {0} among all players.',
  'You have reached a dan and left its reward behind. Here it is.',
].map((text, index) => ({ tid: first + index, text }));
