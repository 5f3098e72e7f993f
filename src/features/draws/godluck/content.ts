/*
 * Gathers the texts, table rows and German phrases of the pyramid into one contribution. Texts are
 * looked up by key, whereas phrases are looked up by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { letters } from './notices.ts';

/**
 * Both languages have the same keys. A new text needs an entry in each.
 */
const texts = defineTexts({
  en_us: {
    godluck_daily: 'A coin for nothing',
    godluck_entry: 'Pyramid',
    godluck_few: 'A few coins',
    godluck_many: 'Many coins',
    godluck_packs: 'Coins',
    godluck_rank: 'Luckiest',
    godluck_steps: 'Boxes',
    godluck_title: "Lion's Pyramid",
    godluck_rules: 'The stone lion bites on each coin before he lets a prize go.',
  },
  de_de: {
    godluck_daily: 'Eine Münze umsonst',
    godluck_entry: 'Pyramide',
    godluck_few: 'Ein paar Münzen',
    godluck_many: 'Viele Münzen',
    godluck_packs: 'Münzen',
    godluck_rank: 'Glückspilze',
    godluck_steps: 'Kisten',
    godluck_title: 'Löwenpyramide',
    godluck_rules: 'Der steinerne Löwe beißt auf jede Münze, bevor er einen Preis hergibt.',
  },
});

/**
 * Makes the keys above known as text keys, so that a misspelt one fails when types are checked.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The preview row 1226_1 is what the skin's group2 list asks for. It repeats the three great
 * prizes of world.ts with their amounts, 10, 8 and 500, and has to change with them. The last two
 * phrases must match the wording in notices.ts letter for letter, and {0} has to stay in the
 * translation.
 */
export default defineContent({
  texts,
  templates: {
    noticetemp: letters,
    previewtemp: { '1226_1': `${Known.TID_STAR_1},10|${Known.EUQIP_EVO},8|${Known.TID_JADE_ID},500` },
  },
  phrases: {
    de_de: {
      'Lion Coin': 'Löwenmünze',
      'The stone lion bites on it first.': 'Der steinerne Löwe beißt erst einmal darauf.',
      "The lion's pyramid": 'Die Löwenpyramide',
      'The lion has gone back to sleep, and in luck you were number {0}. He left this for you.':
        'Der Löwe schläft wieder, und im Glück warst du die Nummer {0}. Das hier hat er für dich liegen lassen.',
    },
  },
});
