/*
 * Supplies the words and sample tables of the egg activity: texts in two languages, the hammers as
 * goods, the notices and the strips of prizes. Texts are looked up by key, whereas phrases
 * translate English wording that stands in the tables themselves. Goods and prizes are built from
 * the lists in sample.ts, so their numbers have one source.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './notices.ts';
import { eggs, HAMMERS, PREVIEW } from './sample.ts';

/**
 * Both languages carry the same keys. Each {} takes the next argument in order, so a translation
 * of egg_floor must name the floor before the shells.
 */
const texts = defineTexts({
  en_us: {
    egg_entry: 'Gold eggs',
    egg_title: "The Phoenix's Nest",
    egg_nest: 'Nest',
    egg_tower: 'Shells',
    egg_tower_name: 'Tower of Shells',
    egg_hammers: 'Hammers',
    egg_hammers_name: 'Hammers Wanted',
    egg_packs: 'Packs',
    egg_packs_name: 'The Smith',
    egg_gold: 'Gold',
    egg_platinum: 'Platinum',
    egg_diamond: 'Diamond',
    egg_floor: 'Floor {} · {} {shell|shells}',
    egg_storey: 'Floor {}',
    egg_tower_way: 'Buy out the floor, and its treasure is free.',
    egg_tower_empty: 'You have bought out the whole tower.',
    egg_award: 'Reward',
    egg_smashed: 'Smashed',
  },
  de_de: {
    egg_entry: 'Goldeier',
    egg_title: 'Das Phönixnest',
    egg_nest: 'Nest',
    egg_tower: 'Schalen',
    egg_tower_name: 'Schalenturm',
    egg_hammers: 'Hämmer',
    egg_hammers_name: 'Hämmer gesucht',
    egg_packs: 'Pakete',
    egg_packs_name: 'Der Schmied',
    egg_gold: 'Gold',
    egg_platinum: 'Platin',
    egg_diamond: 'Diamant',
    egg_floor: 'Etage {} · {} {Schale|Schalen}',
    egg_storey: 'Etage {}',
    egg_tower_way: 'Kaufe die Etage leer, und ihr Schatz ist geschenkt.',
    egg_tower_empty: 'Du hast den ganzen Turm leer gekauft.',
    egg_award: 'Belohnung',
    egg_smashed: 'Zerschlagen',
  },
});

/**
 * Adds the keys of these texts to the known ones, so that a misspelt key is caught by the type
 * check.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** Two strips, of which the second begins with the eleventh. */
const stripsOf = (goods: readonly string[]) => [...goods, ...goods.slice(0, 6)].join('|');

/**
 * Matched to HAMMERS by place, so both lists need the same order and length. Each name is also a
 * key under phrases.
 */
const names = ['Copper Hammer', 'Silver Hammer', 'Star Hammer'];

/**
 * Quality rises with the place, from 4 for the first hammer. Each source in outsrc is a label and
 * a view, parted by a comma. Preview keys must be built as GoldEggsView asks for them, with kinds
 * from 1, and ten prizes make a strip of 16. A phrase is found by its exact English wording, so a
 * change there needs the same change in its key.
 */
export default defineContent({
  texts,
  templates: {
    itemtemp: HAMMERS.map((tid, index) => ({
      tid,
      name: names[index],
      icon: 'hammer',
      qua: 4 + index,
      desc: 'For eggs that laugh at spoons.',
      outsrc: 'Hammers for bosses,GoldEggsBagView|Packs with hammers,GoldEggsBuyView',
    })),
    noticetemp: letters,
    previewtemp: Object.fromEntries(
      eggs.map((prizes, index) => [`${PREVIEW}_${index + 1}_1`, stripsOf(prizes.map(({ goods }) => goods))]),
    ),
  },
  phrases: {
    de_de: {
      'Hammers for bosses': 'Hämmer für Bosse',
      'Packs with hammers': 'Pakete mit Hämmern',
      'Copper Hammer': 'Kupferhammer',
      'Silver Hammer': 'Silberhammer',
      'Star Hammer': 'Sternenhammer',
      'For eggs that laugh at spoons.': 'Für Eier, die über Löffel lachen.',
      'Beat 2 bosses': 'Besiege 2 Bosse',
      'Beat 5 bosses': 'Besiege 5 Bosse',
      'Beat 10 bosses': 'Besiege 10 Bosse',
      'Beat 20 bosses': 'Besiege 20 Bosse',
      'The phoenix is back': 'Der Phönix ist zurück',
      'It counts the shells, and finds you at place {0} among all who have knocked. This comes with it.':
        'Er zählt die Schalen und findet dich an Stelle {0} unter allen, die angeklopft haben. Das hier kommt damit.',
    },
  },
});
