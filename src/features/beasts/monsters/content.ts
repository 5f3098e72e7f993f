/*
 * Contributes the data behind the monsters: texts in two languages, templates, the calendar entry
 * of the parade, the prices at the door and the chapter from which the pages open. Larger tables
 * come from the sample module, and the shapes here must fit what the readers expect, such as the
 * lottery rows that the door reads by position.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { MONSTER_FRAME } from './growth.ts';
import {
  HONEY_CAKE,
  MONSTERS_FROM,
  MOON_CAKE,
  monsterAttributes,
  monsterGoods,
  monsterPhrases,
  monsterPictures,
  monsterShouts,
  monsters,
  monsterTemplates,
  paradeHours,
} from './sample.ts';

/**
 * Empty braces are filled in order, so a translation must keep their sequence. In
 * beasties_progress the colour comes first, then the levels held and the levels needed: 12 and 30
 * show as 12/30. Both languages carry the same keys.
 */
const texts = defineTexts({
  en_us: {
    beasties_behind: 'Raise the monsters of this type further',
    beasties_best: 'The first {} of this ranking may let their monsters march past everybody',
    beasties_door: 'The Door',
    beasties_door_name: 'Monster Door',
    beasties_hello: 'Say hello',
    beasties_home: 'Lanterns',
    beasties_hurry: 'All at once',
    beasties_hurry_note: 'Ten guests come in together, without a word',
    beasties_march: 'Begin the parade',
    beasties_new: 'NEW',
    beasties_offer: 'Put out',
    beasties_once: 'Knock',
    beasties_parade: 'Parade',
    beasties_parade_of: 'Parade of {}',
    beasties_progress: "Levels together: <font color='{}'>{}/{}</font>",
    beasties_quiet: 'It is quiet behind the door.',
    beasties_stars: "Stars: <font color='{}'>{}</font>",
    beasties_ten: 'Knock ×10',
    beasties_title: 'Monsters',
    beasties_tomorrow: 'Your monsters are tired. Tomorrow they can march again.',
    beasties_type: '{} Monsters',
    beasties_types: 'Levels',
    beasties_who: 'Who may come',
  },
  de_de: {
    beasties_behind: 'Werte die Monster dieser Art weiter auf',
    beasties_best: 'Die ersten {} dieser Rangliste dürfen ihre Monster an allen vorbeiziehen lassen',
    beasties_door: 'Die Tür',
    beasties_door_name: 'Monstertür',
    beasties_hello: 'Sag hallo',
    beasties_home: 'Laternen',
    beasties_hurry: 'Alle auf einmal',
    beasties_hurry_note: 'Zehn Gäste kommen zusammen herein, ohne ein Wort',
    beasties_march: 'Umzug beginnen',
    beasties_new: 'NEU',
    beasties_offer: 'Hinlegen',
    beasties_once: 'Klopfen',
    beasties_parade: 'Umzug',
    beasties_parade_of: 'Umzug von {}',
    beasties_progress: "Stufen zusammen: <font color='{}'>{}/{}</font>",
    beasties_quiet: 'Hinter der Tür ist es still.',
    beasties_stars: "Sterne: <font color='{}'>{}</font>",
    beasties_ten: 'Klopfen ×10',
    beasties_title: 'Monster',
    beasties_tomorrow: 'Deine Monster sind müde. Morgen können sie wieder ziehen.',
    beasties_type: '{}monster',
    beasties_types: 'Stufen',
    beasties_who: 'Wer kommen könnte',
  },
});

/**
 * Merges the keys of the texts into the shared interface for the type checker alone; a key added
 * above is included without a change here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One object serves for the goods of every monster, so a change to it would show at all of them.
 */
const fromDoor = { way: [{ name: 'Monster Door', frame: 'MonsterSummonView' }] };

/**
 * The lottery is read by place: the first row names the small cake, the second the rare one, and
 * the second number of the third row is the price for ten monsters, here 10. The German phrases
 * are keyed by the English wording itself, so changing a name such as Monster Parade means
 * changing its key as well. Phrases spread in last win over equal keys before them.
 */
export default defineContent({
  calendar: {
    parade: {
      name: 'Monster Parade',
      brings: 'Whoever walks the road meets one, and gets beans',
      sign: 'drum',
      hours: paradeHours,
    },
  },
  texts,
  templates: { upgradetemp: monsterTemplates, attrtemp: monsterAttributes, itemtemp: monsterGoods },
  config: {
    MONSTER_DIALOGUE: monsterShouts,
    MONSTER_LUCK_LOTTERY: [
      [HONEY_CAKE, 1],
      [MOON_CAKE, 1],
      [MOON_CAKE, 10],
    ],
  },
  constants: {
    StaticData: { FRAME_CHAPTER_CHECK: { [MONSTER_FRAME]: MONSTERS_FROM, MonsterView: MONSTERS_FROM } },
  },
  json: {
    output_json: {
      ...Object.fromEntries(monsters.map(({ goods }) => [goods, fromDoor])),
    },
  },
  pictures: monsterPictures,
  phrases: {
    de_de: {
      'Monster Parade': 'Monsterumzug',
      'Whoever walks the road meets one, and gets beans':
        'Wer auf dem Weg ist, trifft einen und bekommt Bohnen',
      'Monster Door': 'Monstertür',
      'Look at the big one!': 'Seht mal den Großen!',
      'Beans for everybody!': 'Bohnen für alle!',
      'The last one always waves.': 'Der Letzte winkt immer.',
      'Who feeds all of them?': 'Wer füttert die alle?',
      ...monsterPhrases,
    },
  },
});
