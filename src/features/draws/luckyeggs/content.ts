/*
 * Supplies the eggs' texts in two languages, the song that pays for a draw, the notices and the
 * goods for the previews. The windows reach all of it by key, so a key changed here has to change
 * there too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ANY_BOSS } from '#content/outputs';
import { ConfigConst } from '#core/tables/ConfigConst';
import { letters } from './notices.ts';
import { byQuality, preview, SONG } from './sample.ts';

/**
 * The numbers in the keys carry meaning: hatch_grade_1 to 4 follow the grades of the egg,
 * hatch_quality_5 to 1 the tabs of the preview.
 */
const texts = defineTexts({
  en_us: {
    hatch_entry: 'Lucky eggs',
    hatch_title: 'The Egg in the Cradle',
    hatch_rules: 'Each song makes something fall out of the egg, and lets it grow. Bosses know the song.',
    hatch_grade_1: 'Bronze Egg',
    hatch_grade_2: 'Silver Egg',
    hatch_grade_3: 'Golden Egg',
    hatch_grade_4: 'Jade Egg',
    hatch_growth: 'Growth',
    hatch_quality_5: 'Finest',
    hatch_quality_4: 'Rare',
    hatch_quality_3: 'Fine',
    hatch_quality_2: 'Good',
    hatch_quality_1: 'Plain',
  },
  de_de: {
    hatch_entry: 'Glückseier',
    hatch_title: 'Das Ei in der Wiege',
    hatch_rules: 'Bei jedem Lied fällt etwas aus dem Ei, und es wächst. Die Bosse kennen das Lied.',
    hatch_grade_1: 'Bronzeei',
    hatch_grade_2: 'Silberei',
    hatch_grade_3: 'Goldei',
    hatch_grade_4: 'Jadeei',
    hatch_growth: 'Wuchs',
    hatch_quality_5: 'Feinstes',
    hatch_quality_4: 'Selten',
    hatch_quality_3: 'Fein',
    hatch_quality_2: 'Gut',
    hatch_quality_1: 'Einfach',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The config is goods and count, of which songOf reads the part before the comma. The first list
 * of byQuality becomes 83_1 and so fills the first tab; 83_6 is written after the spread, so a
 * sixth list would be replaced by it. Phrases are keyed by the English words themselves: whoever
 * changes the song's name or description must change the key as well, or the German no longer
 * matches.
 */
export default defineContent({
  texts,
  config: { [ConfigConst.LUCKY_EGGS_PROP]: `${SONG},1` },
  templates: {
    itemtemp: [
      {
        tid: SONG,
        name: 'Cradle Song',
        icon: 'pan-flute',
        qua: 5,
        desc: 'Seven notes. The eighth is yours.',
        outsrc: ANY_BOSS,
      },
    ],
    noticetemp: letters,
    previewtemp: {
      ...Object.fromEntries(byQuality.map((goods, index) => [`83_${index + 1}`, goods.join('|')])),
      '83_6': preview.join('|'),
    },
  },
  phrases: {
    de_de: {
      'Cradle Song': 'Wiegenlied',
      'Seven notes. The eighth is yours.': 'Sieben Töne. Der achte ist deiner.',
      'The cradle is empty': 'Die Wiege ist leer',
      'Something has flown away, humming your song. Your egg was number {0} of all. This lay under the pillow.':
        'Etwas ist davongeflogen und hat dein Lied gesummt. Dein Ei war die Nummer {0} von allen. Das hier lag unter dem Kissen.',
    },
  },
});
