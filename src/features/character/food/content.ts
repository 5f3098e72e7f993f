/*
 * Gathers what the food feature adds to the game's content: templates of foods and epicure ranks,
 * attributes, goods, pictures, rewards and texts. The rows come from the sample, and only the
 * wording is written here. Interface texts are looked up by key, whereas names and descriptions
 * from the rows are translated by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  epicureRewards,
  epicureTemplates,
  foodAttributes,
  foodGoods,
  foodPictures,
  foodTemplates,
} from './sample.ts';

/**
 * Each key stands in both languages, so a new one has to be added twice.
 */
const texts = defineTexts({
  en_us: {
    food_title: 'Table',
    food_eat: 'Eat',
    food_one: 'Eat One',
    food_all: 'Eat All',
    food_newcomer: 'New at the Table',
  },
  de_de: {
    food_title: 'Tafel',
    food_eat: 'Essen',
    food_one: 'Eins essen',
    food_all: 'Alle essen',
    food_newcomer: 'Neu an der Tafel',
  },
});

/**
 * Merges the keys above into the shared TextKeys, so that a key used by the skin or by getString
 * comes from the same list and needs no second declaration.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Foods and epicure ranks share upgradetemp. In phrases the English text itself is the key, so
 * whoever rewords a name in the sample has to change its key here to the very same spelling.
 */
export default defineContent({
  templates: {
    upgradetemp: [...foodTemplates, ...epicureTemplates],
    attrtemp: foodAttributes,
    itemtemp: foodGoods,
  },
  config: { eat_apell: epicureRewards },
  pictures: foodPictures,
  phrases: {
    de_de: {
      'Wild Plum': 'Wildpflaume',
      'Hill Pear': 'Hügelbirne',
      'Sun Orange': 'Sonnenorange',
      'Temple Cherry': 'Tempelkirsche',
      'Cloud Grapes': 'Wolkentrauben',
      'Jade Melon': 'Jademelone',
      'Peach of Long Years': 'Pfirsich der langen Jahre',
      'Rice of Home': 'Reis von daheim',
      'River Noodles': 'Flussnudeln',
      'Moon Dumplings': 'Mondtaschen',
      'Smoked Carp': 'Geräucherter Karpfen',
      'Hermit Stew': 'Einsiedlereintopf',
      'Festival Bird': 'Festvogel',
      'Rolls of Nine Seas': 'Rollen der neun Meere',
      'Honey of Bees That Rest': 'Honig ruhender Bienen',
      'Dew of the First Hour': 'Tau der ersten Stunde',
      'Jasmine Draught': 'Jasmintrunk',
      'Heart Cordial': 'Herzelixier',
      'Bottled Storm': 'Sturm in Flaschen',
      'Drink of No Name': 'Trank ohne Namen',
      'Smoke of Old Pines': 'Rauch alter Kiefern',
      'Comet in a Flask': 'Komet in der Flasche',
      'Best eaten with closed eyes.': 'Am besten mit geschlossenen Augen.',
      'Somebody stirred it all morning.': 'Jemand hat den ganzen Morgen gerührt.',
      'Small sips, and nothing in haste.': 'Kleine Schlucke, und nichts in Eile.',
      'Foes and bosses of the road': 'Gegner und Bosse am Weg',
      'Curious Guest': 'Neugieriger Gast',
      'Second Helping': 'Zweiter Teller',
      'Friend of Cooks': 'Freund der Köche',
      'Fine Nose': 'Feine Nase',
      'Golden Chopsticks': 'Goldene Stäbchen',
      'Judge of Soups': 'Richter der Suppen',
      'Master of the Table': 'Meister der Tafel',
      'Palate of the Sea': 'Gaumen des Meeres',
      'Palate of the Sky': 'Gaumen des Himmels',
      'Guest of the Immortals': 'Gast der Unsterblichen',
    },
  },
  texts,
});
