import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { MONSTER_FRAME } from './growth.ts';
import { fromBosses } from '../../forge/core/sample/outputs.ts';
import {
  HONEY_CAKE,
  MASH,
  MONSTERS_FROM,
  MOON_CAKE,
  monsterAttributes,
  monsterGoods,
  monsterPhrases,
  monsterPictures,
  monsters,
  monsterTemplates,
} from './sample.ts';

const texts = defineTexts({
  en_us: {
    monsters_behind: 'Raise the monsters of this type further',
    monsters_best: 'The first {} of this ranking may let their monsters march past everybody',
    monsters_door: 'The Door',
    monsters_door_name: 'Monster Door',
    monsters_hello: 'Say hello',
    monsters_home: 'Lanterns',
    monsters_hurry: 'All at once',
    monsters_hurry_note: 'Ten guests come in together, without a word',
    monsters_march: 'Begin the parade',
    monsters_new: 'NEW',
    monsters_offer: 'Put out',
    monsters_once: 'Knock',
    monsters_parade: 'Parade',
    monsters_parade_of: 'Parade of {}',
    monsters_progress: "Levels together: <font color='{}'>{}/{}</font>",
    monsters_quiet: 'It is quiet behind the door.',
    monsters_stars: "Stars: <font color='{}'>{}</font>",
    monsters_ten: 'Knock ×10',
    monsters_title: 'Monsters',
    monsters_tomorrow: 'Your monsters are tired. Tomorrow they can march again.',
    monsters_type: '{} Monsters',
    monsters_types: 'Levels',
    monsters_who: 'Who may come',
  },
  de_de: {
    monsters_behind: 'Hebe die Monster dieser Art weiter',
    monsters_best: 'Die ersten {} dieser Rangliste dürfen ihre Monster an allen vorbeiziehen lassen',
    monsters_door: 'Die Tür',
    monsters_door_name: 'Monstertür',
    monsters_hello: 'Sag hallo',
    monsters_home: 'Laternen',
    monsters_hurry: 'Alle auf einmal',
    monsters_hurry_note: 'Zehn Gäste kommen zusammen herein, ohne ein Wort',
    monsters_march: 'Umzug beginnen',
    monsters_new: 'NEU',
    monsters_offer: 'Hinlegen',
    monsters_once: 'Klopfen',
    monsters_parade: 'Umzug',
    monsters_parade_of: 'Umzug von {}',
    monsters_progress: "Stufen zusammen: <font color='{}'>{}/{}</font>",
    monsters_quiet: 'Hinter der Tür ist es still.',
    monsters_stars: "Sterne: <font color='{}'>{}</font>",
    monsters_ten: 'Klopfen ×10',
    monsters_title: 'Monster',
    monsters_tomorrow: 'Deine Monster sind müde. Morgen können sie wieder ziehen.',
    monsters_type: '{}monster',
    monsters_types: 'Stufen',
    monsters_who: 'Wer kommen könnte',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const fromDoor = { way: [{ name: 'Monster Door', frame: 'MonsterSummonView' }] };

export default defineContent({
  texts,
  templates: { upgradetemp: monsterTemplates, attrtemp: monsterAttributes, itemtemp: monsterGoods },
  config: {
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
      ...Object.fromEntries([HONEY_CAKE, MOON_CAKE, MASH].map((tid) => [tid, fromBosses])),
    },
  },
  pictures: monsterPictures,
  phrases: { de_de: { 'Monster Door': 'Monstertür', ...monsterPhrases } },
});
