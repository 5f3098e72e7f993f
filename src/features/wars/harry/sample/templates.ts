/*
 * Defines the goods of the war's rewards and the texts of its letters. Goods are written as
 * id,amount pairs joined by bars, and filed under the preview group and an id.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { scrollOf } from '../../../character/titles/sample.ts';
import { HARRY_PREVIEW, Preview } from '../rules.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, EUQIP_EVO, ENCHANT_STONE, TID_PRESTIGE } = StaticData;

/**
 * Id 11 becomes 42_11, the preview of the first place.
 */
const of = (id: number) => `${HARRY_PREVIEW}_${id}`;

/** What the scores bring, by the scores. */
const BOXES = {
  100: `${COINS},20000|${ENCHANT_STONE},1`,
  300: `${COINS},40000|${ENCHANT_STONE},2`,
  500: `${EUQIP_EVO},1|${ENCHANT_STONE},3`,
  650: `${EUQIP_EVO},2|${JADE},20`,
  800: `${EUQIP_EVO},3|${JADE},40`,
};

const WON = `${JADE},40|${TID_PRESTIGE},60|${ENCHANT_STONE},4`;

/**
 * Kinds, places and box scores share one set of ids. The boxes are spread last, so a score of 101
 * would replace the goods of the title.
 */
export const harryPreviews: Record<string, string> = {
  [of(Preview.FIGHT)]: WON,
  [of(Preview.WON)]: WON,
  [of(Preview.LOST)]: `${JADE},15|${TID_PRESTIGE},30|${ENCHANT_STONE},2`,
  [of(Preview.DAY)]: `${COINS},50000|${ENCHANT_STONE},2|${TID_PRESTIGE},20`,
  [of(Preview.TITLE)]: `${scrollOf(StaticData.HARRY_APPELL_ID)},1`,
  [of(11)]: `${JADE},80|${EUQIP_EVO},4`,
  [of(12)]: `${JADE},60|${EUQIP_EVO},3`,
  [of(13)]: `${JADE},45|${EUQIP_EVO},2`,
  [of(14)]: `${JADE},20|${EUQIP_EVO},1`,
  ...Object.fromEntries(Object.entries(BOXES).map(([score, goods]) => [of(Number(score)), goods])),
};

const first = reserveIds('noticetemp', 'harry');
/**
 * Letter refers to these by position, and the first is the title of all four letters. Reordering
 * them would send the wrong text.
 */
const LETTERS = [
  'The war of the sects',
  'Your sect has won. The drums are still going.',
  'Your sect has lost. The soup is still warm.',
  'You hold place {0} among all who fought.',
  'The throne is yours, and so is its title.',
];
export const harryLetters: Row[] = LETTERS.map((text, index) => ({ tid: first + index, text }));
const letter = (text: number) => ({ title: String(first), text: String(first + text) });
export const Letter = { won: letter(1), lost: letter(2), place: letter(3), throne: letter(4) };
