/*
 * Makes up the sample goods and letters of the merge days. Previews are stored under the keys that
 * mergeGifts and the ranking build, and the letters under ids reserved in one run. The world sends
 * the letters by those ids.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { PLACES, PRIZE_PREVIEW } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, IMM_43, IMM_47, TID_JADE_ID } = Known;

/**
 * Goods are written as id and count with a comma between, and a bar between goods. The order is
 * that of the prices, as the first string becomes merge_gift_1.
 */
const GIFTS = [
  `500100002,2|${TID_GOODS_2},20`,
  `${IMM_43},6|${IMM_47},6|${TID_GOODS_1},20`,
  `${ENCHANT_STONE},5|${TID_STAR_1},3`,
  `500100004,3|${EUQIP_EVO},4|${TID_STAR_1},6`,
];

/**
 * Jade falls by 50 a place: 500 for the first, 400 for the third, 50 for the tenth and for each
 * after it. Of TID_STAR_1 the first three places get 4, 3 and 2, the others 1.
 */
const prizeOf = (place: number) =>
  `${TID_JADE_ID},${place > 10 ? 50 : 550 - 50 * place}|${TID_STAR_1},${place > 3 ? 1 : 5 - place}`;

export const previews: Record<string, string> = {
  ...Object.fromEntries(GIFTS.map((goods, index) => [`merge_gift_${index + 1}`, goods])),
  ...Object.fromEntries(
    Array.from({ length: PLACES }, (_, index) => [PRIZE_PREVIEW + (index + 1), prizeOf(index + 1)]),
  ),
};

/**
 * Four ids in a row are used, from first to first + 3. They follow the order of WORDS, so a line
 * moved there would change which text a letter carries.
 */
const first = reserveIds('noticetemp', 'merged servers');
export const rankLetter = { title: first, text: first + 1 };
export const jadeLetter = { title: String(first + 2), text: String(first + 3) };

const WORDS = [
  ['One server, one ranking', 'Ein Server, eine Rangliste'],
  [
    'Two servers met, and you hold place {0}. Nobody was sure of that before.',
    'Zwei Server sind sich begegnet, und dir gehört Platz {0}. Vorher war sich da niemand sicher.',
  ],
  ['Your jade is back', 'Deine Jade ist zurück'],
  [
    'It was only a deposit. Thank you for coming along.',
    'Es war nur ein Pfand. Danke, dass du mitgekommen bist.',
  ],
] as const;
export const letters: Row[] = WORDS.map(([text], index) => ({ tid: first + index, text }));
/**
 * Each pair becomes an entry from the English sentence to the German one, so the English must
 * match the letter's text to the character.
 */
export const phrases: Record<string, string> = Object.fromEntries(WORDS);
