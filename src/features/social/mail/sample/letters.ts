import { reserveIds } from '#content/define';

const FIRST = reserveIds('noticetemp', 'letters of the house');

/** English and German, in the order of their ids. */
const WORDS = [
  ['Welcome, wanderer!', 'Willkommen, Wanderer!'],
  [
    'The road begins at your door, and nobody walks it with empty bags. Something for each of them lies in this letter. We wish you fair winds and few wolves.',
    'Der Weg beginnt vor deiner Tür, und niemand geht ihn mit leeren Taschen. Für jede liegt etwas in diesem Brief. Wir wünschen dir guten Wind und wenige Wölfe.',
  ],
  ['From those who keep watch', 'Von denen, die wachen'],
  [
    'We are the game masters of this realm. Should anything here ever go wrong, you will hear from us in this place, and we make up for it. Tea is on us today.',
    'Wir sind die Spielleiter dieses Reiches. Geht hier je etwas schief, hörst du an dieser Stelle von uns, und wir machen es wieder gut. Der Tee geht heute auf uns.',
  ],
] as const;

export const letters = WORDS.map(([text], index) => ({ tid: FIRST + index, text }));
export const lettersInGerman = Object.fromEntries(WORDS);

const [welcome, welcomeText, masters, mastersText] = letters.map(({ tid }) => String(tid));

/** What every new role finds: something for each kind of bag, for gear, items, runes and crystals, and good wishes. */
export const WELCOME = {
  house: { title: welcome, text: welcomeText, goods: '200101020,1|500100001,1|700100001,1|1000100001,1' },
  masters: { title: masters, text: mastersText, goods: '100101401,500' },
};
