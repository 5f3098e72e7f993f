/*
 * Gathers the data behind the recharge windows: texts in two languages, the stages of the recharge
 * gifts, the goods of the value packs and the templates from `charges.ts`. Each list of stages is
 * used twice. `gears` turns it into config rows of value and worth, while its goods go to
 * `previewtemp` under a key made of the list's number and the stage's place. Both come from the
 * same rows, so row and key agree by position.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { boltOf } from '../../character/fashion/sample/fashions.ts';
import { chargeTemplates, seasonGoods, worthOf } from './charges.ts';

/**
 * `{}` marks where a value goes, and `{draw|draws}` offers the form for one and the form for
 * several.
 */
const texts = defineTexts({
  en_us: {
    recharge_gift_entry: 'Bonus',
    power_packs_entry: 'Power',
    gift_title: 'Thank You',
    gift_tab: 'Gifts',
    gift_packs: 'Value',
    gift_jade: '{} Jade',
    value_pack_1: 'Starter Pack',
    value_pack_2: 'Growth Pack',
    value_pack_3: 'Battle Pack',
    value_pack_4: 'Immortal Pack',
    power_title: 'Power Pays',
    power_pack: 'The Pack',
    power_gifts: 'The Gifts',
    power_desc:
      'Buy it once. Until two weeks after the sale it pays again each time your power passes a mark.',
    power_now: 'At once',
    power_own: 'Your power: {}',
    power_later: 'And as you grow',
    power_with_pack: 'These gifts are for whoever has the pack',
    power_bought: 'It grows with you',
    rebate_title: 'Rebates',
    rebate_entry: 'Rebate',
    rebate_daily: 'Every Day',
    rebate_season: 'Season',
    rebate_days: 'Seven Days',
    rebate_day: 'Days with a recharge: {}',
    rebate_boxes: 'Days with a recharge',
    rebate_today: 'For a recharge today',
    draw_title: 'Draw of the Strong',
    draw_entry: 'Draw',
    draw_turn: 'Round',
    draw_left: '{} {draw|draws} {is|are} open',
    draw_next: 'The next draw opens at power {}',
    draw_last: 'The great prize comes last',
    draw_all: 'All prizes of all rounds are yours',
  },
  de_de: {
    recharge_gift_entry: 'Bonus',
    power_packs_entry: 'Kraft',
    gift_title: 'Dankeschön',
    gift_tab: 'Geschenke',
    gift_packs: 'Vorteil',
    gift_jade: '{} Jade',
    value_pack_1: 'Startpaket',
    value_pack_2: 'Aufbaupaket',
    value_pack_3: 'Kampfpaket',
    value_pack_4: 'Ewigkeitspaket',
    power_title: 'Kraft zahlt',
    power_pack: 'Das Paket',
    power_gifts: 'Die Gaben',
    power_desc:
      'Einmal kaufen. Bis zwei Wochen nach dem Verkauf zahlt es wieder, sooft deine Kampfkraft eine Marke nimmt.',
    power_now: 'Sofort',
    power_own: 'Deine Kampfkraft: {}',
    power_later: 'Und während du wächst',
    power_with_pack: 'Diese Gaben sind für alle, die das Paket haben',
    power_bought: 'Es wächst mit dir',
    rebate_title: 'Rückzahlungen',
    rebate_entry: 'Rückzahlung',
    rebate_daily: 'Jeden Tag',
    rebate_season: 'Saison',
    rebate_days: 'Sieben Tage',
    rebate_day: 'Tage mit einer Aufladung: {}',
    rebate_boxes: 'Tage mit einer Aufladung',
    rebate_today: 'Für eine Aufladung heute',
    draw_title: 'Los der Starken',
    draw_entry: 'Los',
    draw_turn: 'Runde',
    draw_left: '{} {Los|Lose} {ist|sind} offen',
    draw_next: 'Das nächste Los öffnet bei Kampfkraft {}',
    draw_last: 'Der große Preis kommt zuletzt',
    draw_all: 'Alle Preise aller Runden sind dein',
  },
});

/**
 * The text keys are taken from the texts themselves, so a new text is known here as soon as it is
 * written above.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, IMM_41, IMM_43, IMM_45, IMM_47 } =
  Known;

/** The stages, each with what has to be recharged, and the goods. */
type Stage = readonly (readonly [value: number, goods: string])[];

/**
 * Stages rise by value. Goods are written as `tid,count` and joined by `|`, so `500100003,2` means
 * two of them; `worthOf` relies on this form.
 */
const first: Stage = [
  [6, `${boltOf(3)}|${TID_GOODS_2},10`],
  [30, `500100003,2|${IMM_43},5|${IMM_47},5`],
  [68, `${TID_STAR_1},2|${ENCHANT_STONE},3`],
  [128, `500100004,3|${IMM_41},8|${IMM_45},8`],
  [328, `${boltOf(7)}|${EUQIP_EVO},3|${TID_STAR_1},5`],
];
/**
 * Some values occur in the first list too, with other goods. The value alone therefore doesn't
 * name a gift: `571_2` and `572_1` both stand for 30.
 */
const second: Stage = [
  [30, `${IMM_43},8|${TID_GOODS_1},10`],
  [68, `500100003,4|${IMM_47},8`],
  [128, `${TID_STAR_1},4|${ENCHANT_STONE},5`],
  [328, `500100004,6|${EUQIP_EVO},4`],
  [648, `${boltOf(8)}|${TID_STAR_1},10`],
];
/**
 * Serves both editions, as 524 and 573 and in both configs for the third list, so a change here
 * reaches both.
 */
const third: Stage = [
  [68, `${TID_STAR_1},2|${TID_GOODS_1},15`],
  [128, `${ENCHANT_STONE},6|${IMM_41},10`],
  [328, `${EUQIP_EVO},5|${IMM_45},15`],
  [648, `${TID_STAR_1},10|500100004,8`],
  [1000, `${boltOf(9)}|${TID_STAR_1},15`],
];

/** For less than the market asks. */
const packs = [
  `${TID_GOODS_2},30|${IMM_43},2|500100002,1`,
  `${IMM_43},12|${IMM_47},12`,
  `${TID_STAR_1},5|${TID_GOODS_1},30`,
  `500100004,4|${ENCHANT_STONE},14|${EUQIP_EVO},4`,
];

/** The first gift of the first edition shares its goods with another gift of the game. */
const lists = { 523: second, 524: third, 571: first, 572: second, 573: third };
/**
 * Pairs what has to be recharged with what the goods would cost in jade. If the market has no
 * price for even one of the goods, `worthOf` answers 0 for the whole stage, not the sum of the
 * rest.
 */
const gears = (stage: Stage) => stage.map(([value, goods]) => [value, worthOf(goods)]);

/**
 * One key for each of the `packs`, in the same order. A fifth pack needs its number here and a
 * `value_pack_5` in both languages.
 */
const packTitles = [1, 2, 3, 4].map((pack) => `value_pack_${pack}`);

/**
 * `previewtemp` is merged from three sources, and of two equal keys the later would win. They stay
 * apart by their prefixes: 627 for the seasons, the numbers in `lists` for the stages and 521 for
 * the packs. So `572_5` holds the goods for 648 and `521_4` those of the last pack.
 */
export default defineContent({
  texts,
  config: {
    // By the keys of their texts.
    zero_title: packTitles,
    FREE_PURCHAS_TITLE: packTitles,
    RECHARGEGIFT_PREVIEW: gears(first),
    RECHARGEGIFT_PREVIEW2: gears(second),
    RECHARGEGIFT_PREVIEW3: gears(third),
    NEWRECHARGEGIFT_PREVIEW1: gears(first),
    NEWRECHARGEGIFT_PREVIEW2: gears(second),
    NEWRECHARGEGIFT_PREVIEW3: gears(third),
  },
  templates: {
    insidechargeleveltemp: chargeTemplates,
    previewtemp: Object.fromEntries([
      ...Object.entries(seasonGoods),
      ...Object.entries(lists).flatMap(([key, stage]) =>
        stage.map(([, goods], index) => [`${key}_${index + 1}`, goods]),
      ),
      ...packs.map((goods, index) => [`521_${index + 1}`, goods]),
    ]),
  },
});
