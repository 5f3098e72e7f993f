/*
 * Supplies the carnival's texts in two languages, the thresholds of its boxes and the preview rows
 * that tell what each box holds. The thresholds are written once and used twice, as configuration
 * values and as part of the preview keys, so that the two stay in step.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { BOX_NEEDS } from './activities.ts';

const texts = defineTexts({
  en_us: {
    festival_group_7: 'Carnival of Thanks',
    carnival: 'Carnival',
    carnival_embers: "Dragon's Embers",
    carnival_embers_entry: 'Embers',
    carnival_embers_rules: 'The dragon sleeps. Take one scale, gently.',
    carnival_carousel: 'Carousel',
    carnival_carousel_rules: 'The first ride is free.',
    carnival_river: "Turtle's Crossing",
    carnival_river_rules: 'One stone after the other, and the last one is yours.',
  },
  de_de: {
    festival_group_7: 'Karneval des Dankes',
    carnival: 'Karneval',
    carnival_embers: 'Drachenglut',
    carnival_embers_entry: 'Glut',
    carnival_embers_rules: 'Der Drache schläft. Nimm eine Schuppe, ganz sacht.',
    carnival_carousel: 'Karussell',
    carnival_carousel_rules: 'Die erste Fahrt ist umsonst.',
    carnival_river: 'Schildkrötenfurt',
    carnival_river_rules: 'Stein um Stein, und der letzte gehört dir.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_GOODS_2, ENCHANT_STONE, TID_STAR_1, EUQIP_EVO } = Known;

const boxes = [
  `${TID_GOODS_2},60`,
  `${ENCHANT_STONE},6`,
  `${TID_STAR_1},3`,
  `${EUQIP_EVO},8|${TID_STAR_1},6`,
];
const draws = [3, 10, 30, 60];
const charges = [30, 98, 198, 648];

/**
 * Pairs each threshold with the box at the same index: ladder(2105, draws) runs from '2105_3' with
 * the first box to '2105_60' with the fourth. A list of thresholds therefore has to be as long as
 * boxes.
 */
const ladder = (key: number, needs: readonly number[]) =>
  Object.fromEntries(needs.map((need, index) => [`${key}_${need}`, boxes[index]]));

export default defineContent({
  texts,
  config: { [BOX_NEEDS.draws]: draws, [BOX_NEEDS.charge]: charges },
  templates: { previewtemp: { ...ladder(2105, draws), ...ladder(2106, draws), ...ladder(2107, charges) } },
});
