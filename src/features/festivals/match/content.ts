/*
 * Gathers the wording and the reward lists of the garden into one default export for the content
 * registry. The texts in both languages are declared first, because the typed text keys are
 * derived from them. Reward lists are strings of id,count pairs joined by a bar and built from ids
 * of the core tables. The server finds them again by their previewtemp key.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { letters } from './notices.ts';

const texts = defineTexts({
  en_us: {
    garden_combo: 'Combo ×{}',
    garden_combo_help: 'What falls into place by itself counts double, then threefold.',
    garden_drops: 'Finds',
    garden_entry: 'Garden',
    garden_moves: 'Moves left: {}',
    garden_perfect_1: 'Fine!',
    garden_perfect_2: 'Splendid!',
    garden_perfect_3: 'Perfect!',
    garden_rules:
      'Swap two neighbours, so that three or more of a kind lie in a row. Longer rows bring better finds, and whatever falls into place by itself counts double, then threefold.',
    garden_title: 'Secret Garden',
  },
  de_de: {
    garden_combo: 'Kombo ×{}',
    garden_combo_help: 'Was von selbst zusammenfällt, zählt doppelt, dann dreifach.',
    garden_drops: 'Funde',
    garden_entry: 'Garten',
    garden_moves: 'Züge übrig: {}',
    garden_perfect_1: 'Schön!',
    garden_perfect_2: 'Prächtig!',
    garden_perfect_3: 'Perfekt!',
    garden_rules:
      'Vertausche zwei Nachbarn, sodass drei oder mehr von einer Art in einer Reihe liegen. Längere Reihen bringen bessere Funde, und was von selbst zusammenfällt, zählt doppelt, dann dreifach.',
    garden_title: 'Geheimer Garten',
  },
});

/**
 * Merges the keys of texts into the shared TextKeys interface, so that a key such as garden_title
 * is known wherever text keys are typed. Nothing of this exists at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_JADE_ID, TID_GOLD_ID } = Known;

/**
 * Readers compute the previewtemp keys, so their numbers carry meaning. 192 is followed by the
 * stage counted from 1. 193 is followed by the first place of a range: 193_4 holds for places 4 to
 * 10. 194 is followed by the longest row less two: a row of four draws from 194_2, five or more
 * from 194_3.
 */
export default defineContent({
  texts,
  templates: {
    noticetemp: letters,
    previewtemp: {
      '192_1': `${TID_GOODS_2},20|${TID_GOLD_ID},10000`,
      '192_2': `${TID_JADE_ID},60|${TID_GOODS_1},20`,
      '192_3': `${ENCHANT_STONE},6|${TID_JADE_ID},100`,
      '192_4': `${TID_STAR_1},3|${TID_JADE_ID},150`,
      '192_5': `${EUQIP_EVO},6|${TID_STAR_1},5`,
      '193_1_1': `${TID_JADE_ID},1000|${TID_STAR_1},10`,
      '193_1_2': `${TID_JADE_ID},700|${TID_STAR_1},6`,
      '193_2': `${TID_JADE_ID},500|${TID_STAR_1},4`,
      '193_4': `${TID_JADE_ID},300|${TID_STAR_1},2`,
      '193_11': `${TID_JADE_ID},150|${ENCHANT_STONE},5`,
      '193_31': `${TID_JADE_ID},80|${ENCHANT_STONE},2`,
      '194_1': `${TID_GOODS_2},2|${TID_GOLD_ID},1000|${TID_GOODS_1},1`,
      '194_2': `${Known.IMM_41},1|${Known.TID_MOUNT},1|${TID_JADE_ID},5`,
      '194_3': `${ENCHANT_STONE},1|${Known.IMM_43},1|${TID_JADE_ID},15`,
    },
  },
  phrases: {
    de_de: {
      'From the secret garden': 'Aus dem geheimen Garten',
      'The gardener has swept the paths and counted: yours is place {0}. This is his thanks for the tidy beds.':
        'Der Gärtner hat die Wege gefegt und gezählt: Dir gehört Platz {0}. Das ist sein Dank für die ordentlichen Beete.',
    },
  },
});
