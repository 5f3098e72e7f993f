/*
 * Supplies the arts with their words in English and German and hands them on together with the
 * templates, goods and pictures built in sample.ts. Texts are found by key, while phrases are
 * found by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { artAttributes, artGoods, artPictures, artTemplates } from './sample.ts';

/**
 * Both languages carry the same keys, and {} marks the place of a value, such as the star in
 * arts_star.
 */
const texts = defineTexts({
  en_us: {
    arts_deployed: 'This art fights at your side',
    arts_learn_first: 'Learn this art first',
    arts_overview: 'Arts',
    arts_pills: 'Pills of the Arts',
    arts_pills_shared: 'All great arts share them',
    arts_realm: '{}% damage, and more with each grade of your passive realm',
    arts_play: 'Watch',
    arts_power: 'Power',
    arts_star: 'From star {} on',
    arts_stars: 'Stars',
    arts_title: 'Great Arts',
    arts_up_star: 'Add a Star',
  },
  de_de: {
    arts_deployed: 'Diese Kunst kämpft an deiner Seite',
    arts_learn_first: 'Lerne zuerst diese Kunst',
    arts_overview: 'Künste',
    arts_pills: 'Pillen der Künste',
    arts_pills_shared: 'Alle großen Künste teilen sie',
    arts_realm: '{}% Schaden, und mehr mit jedem Rang der passiven Künste',
    arts_play: 'Ansehen',
    arts_power: 'Kraft',
    arts_star: 'Ab Stern {}',
    arts_stars: 'Sterne',
    arts_title: 'Große Künste',
    arts_up_star: 'Stern verleihen',
  },
});

/**
 * Adds the keys above to the shared interface, so that a key such as arts_learn_first is known to
 * the type checker wherever texts are named.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The keys under phrases repeat names and descriptions from sample.ts letter by letter, so a
 * change of wording there needs the same change here. 'Scroll: {}' covers the scrolls of all arts,
 * with the name in place of the braces.
 */
export default defineContent({
  templates: { upgradetemp: artTemplates, attrtemp: artAttributes, itemtemp: artGoods },
  pictures: artPictures,
  phrases: {
    de_de: {
      'Scroll: {}': 'Rolle „{}“',
      'Read once, it is known. Read again, it shines.':
        'Einmal gelesen, ist sie bekannt. Wieder gelesen, leuchtet sie.',
      'Essence of the Arts': 'Essenz der Künste',
      'What is left when all that is learnt is forgotten.': 'Was bleibt, wenn alles Gelernte vergessen ist.',
      'Heaven Shard': 'Himmelssplitter',
      'Earth Shard': 'Erdsplitter',
      'Soul Shard': 'Seelensplitter',
      'Still warm from above.': 'Noch warm von oben.',
      'Heavier than it looks.': 'Schwerer, als er aussieht.',
      'It looks back.': 'Er blickt zurück.',
      Damage: 'Schaden',
      'Learn another great art': 'Lerne eine weitere große Kunst',
    },
  },
  texts,
});
