/*
 * Supplies what the star town adds to the game's tables: texts in two languages, the brick as an
 * item, and the preview of what houses hold. The preview is derived from the finds in sample.ts,
 * so it follows any change made there.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ANY_BOSS } from '#content/outputs';
import { ConfigConst } from '#core/tables/ConfigConst';
import { BRICK } from './goods.ts';
import { finds, PREVIEW } from './sample.ts';

/**
 * Each pair of braces is filled with the number handed to Language.getString, so a translation has
 * to keep it. The rules name the stars of a golden house in words; they must agree with lights in
 * goods.ts.
 */
const texts = defineTexts({
  en_us: {
    star_entry: 'Stars',
    star_town: 'Star Town',
    star_town_rules:
      'Each house lights a star, a golden one four. Bosses leave bricks while the town is built.',
    star_tasks: 'Houses',
    star_together: 'Together',
    star_shop: 'Starlight',
    star_build: 'Build {} houses',
    star_build_one: 'Build a house',
    star_build_golden: 'Build {} golden ones',
    star_build_golden_one: 'Build a golden one',
    star_ten: 'Ten at once',
    star_own: 'My stars: {}',
    star_town_houses: 'Houses in town: {}',
    star_golden: 'Golden house',
    star_plain: 'House',
    star_goal: 'Your houses: {}',
    star_town_goal: 'Houses in town: {}',
    star_treasure: 'Your stars: {}',
  },
  de_de: {
    star_entry: 'Sterne',
    star_town: 'Sternenstadt',
    star_town_rules:
      'Jedes Haus zündet einen Stern an, ein goldenes vier. Solange gebaut wird, lassen Bosse Ziegel zurück.',
    star_tasks: 'Häuser',
    star_together: 'Zusammen',
    star_shop: 'Sternlicht',
    star_build: 'Baue {} Häuser',
    star_build_one: 'Baue ein Haus',
    star_build_golden: 'Baue {} goldene',
    star_build_golden_one: 'Baue ein goldenes',
    star_ten: 'Zehn auf einmal',
    star_own: 'Meine Sterne: {}',
    star_town_houses: 'Häuser der Stadt: {}',
    star_golden: 'Goldenes Haus',
    star_plain: 'Haus',
    star_goal: 'Deine Häuser: {}',
    star_town_goal: 'Häuser der Stadt: {}',
    star_treasure: 'Deine Sterne: {}',
  },
});

/**
 * Adds the keys above to the known text keys, which lets the type checker accept them elsewhere.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Each kind in finds becomes one preview row, its goods joined by a bar: 'a,1' and 'b,2' give
 * 'a,1|b,2'. The popup looks the row up by p4 of the record, so PREVIEW must equal that p4. The
 * German phrases are keyed by the English name and description of the brick; whoever rewords those
 * must reword the keys as well.
 */
export default defineContent({
  texts,
  templates: {
    itemtemp: [
      {
        tid: BRICK,
        name: 'Moon Brick',
        icon: 'brick-pile',
        qua: 5,
        desc: 'Still warm from the night in which it was baked.',
        outsrc: ANY_BOSS,
      },
    ],
    previewtemp: Object.fromEntries(
      Object.entries(finds).map(([kind, prizes]) => [
        `${ConfigConst.THESTARS_PREVIEW}${PREVIEW}_${kind}`,
        prizes.map(({ goods }) => goods).join('|'),
      ]),
    ),
  },
  phrases: {
    de_de: {
      'Moon Brick': 'Mondziegel',
      'Still warm from the night in which it was baked.':
        'Noch warm von der Nacht, in der er gebrannt wurde.',
    },
  },
});
