/*
 * Builds the track's data from one table: preview strings for each tier and line, and the letter
 * that mails unclaimed rewards. tiers.ts parses the previews back, so their notation has to fit
 * tierAt().
 */
import type { Row } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { HarmonyGoods } from '../state/goods.ts';
import { previewOf } from './tiers.ts';

const { CHIME, SAND, REED } = HarmonyGoods;
const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, EUQIP_EVO, FENG_HUANG_HUO } = StaticData;

/** The tiers: their points, whether they are looked forward to, and what both lines bring. */
const TIERS: readonly (readonly [points: number, great: 0 | 2, free: string, paid: string])[] = [
  [30, 0, `${SAND},20`, `${JADE},100|${SAND},60`],
  [80, 0, `${COINS},20000`, `${CHIME},10|${REED},2`],
  [150, 2, `${REED},2`, `${FENG_HUANG_HUO},5|${JADE},200`],
  [240, 0, `${SAND},40`, `${SAND},120|${EUQIP_EVO},5`],
  [350, 0, `${CHIME},5`, `${CHIME},20|${REED},3`],
  [480, 2, `${REED},3|${JADE},50`, `${FENG_HUANG_HUO},8|${JADE},300`],
  [640, 0, `${SAND},60`, `${SAND},200|${EUQIP_EVO},8`],
  [820, 0, `${CHIME},8`, `${CHIME},30|${REED},5`],
  [1020, 0, `${EUQIP_EVO},3`, `${EUQIP_EVO},12|${JADE},300`],
  [1250, 2, `${REED},5|${JADE},100`, `${FENG_HUANG_HUO},15|${CHIME},50|${JADE},600`],
];

export const treasureTiers = TIERS.length;
/**
 * The paid side of the third tier gets the key 1240_2_3 and a value that begins with 150,2 and
 * goes on with its goods. Points and kind are written into both lines, so either one yields the
 * same threshold.
 */
export const treasurePreviews: Record<string, string> = Object.fromEntries(
  TIERS.flatMap(([points, great, ...lines], index) =>
    lines.map((goods, line) => [previewOf(index + 1, line), `${points},${great}|${goods}`]),
  ),
);

const FIRST_NOTICE = 9_102_401;
export const Letter = { TITLE: FIRST_NOTICE, TEXT: FIRST_NOTICE + 1 } as const;
const WORDS = [
  ['The music is over', 'Die Musik ist vorbei'],
  [
    'These treasures were still waiting for you. A new tune begins.',
    'Diese Schätze warteten noch auf dich. Ein neues Lied beginnt.',
  ],
] as const;
/**
 * Ids follow the order of WORDS: the title must stay first and the text second, or Letter points
 * at the wrong one.
 */
export const treasureLetters: Row[] = WORDS.map(([words], index) => ({
  tid: FIRST_NOTICE + index,
  text: words,
}));
/**
 * Each pair becomes an entry with the English words as key and the German ones as value.
 */
export const treasurePhrases: Record<string, string> = Object.fromEntries(WORDS);
