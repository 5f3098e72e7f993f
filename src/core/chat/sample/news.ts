import { Channel } from '../channels.ts';

/** Far from any count, and from what players may type. */
const FIRST_NOTICE = 9_000_001;

/** What is told of players once it has happened. */
export const NoticeId = { FIND: FIRST_NOTICE, VICTORY: FIRST_NOTICE + 1 } as const;

const EVENTS = [
  'Luck smiles on [name], who has found [gid]!',
  '[name] has beaten the guardian of chapter [count]!',
];

/** What the sample world has to say itself, now and then. */
const HINTS = [
  [Channel.NOTICE, 'Keep your password to yourself. Nobody of the house will ask for it.'],
  [Channel.SECRET_NEWS, 'They say that the guardian of a chapter always leaves a box behind.'],
  [Channel.WORLD_NEWS, 'A new day of the realm is a new chance: look at your daily tasks.'],
  [Channel.NOTICE, 'The cloud road is long. Rest your eyes now and then.'],
  [Channel.SECRET_NEWS, 'They say that better gear falls the further one walks.'],
] as const;

export const hints = HINTS.map(([op], index) => ({
  op,
  text: String(FIRST_NOTICE + EVENTS.length + index),
}));

/** All of it, as templates. */
export const notices = [...EVENTS, ...HINTS.map(([, text]) => text)].map((text, index) => ({
  tid: FIRST_NOTICE + index,
  text,
}));

/** What made-up players talk about. */
export const SAYINGS = [
  'Hello, everybody!',
  'Which skill do you raise first?',
  'The boss of the next chapter is a tough one.',
  'Smelt early, smelt often.',
  'Has anybody seen my flute?',
  'Back from the mountains. What did I miss?',
  'My bag is full again…',
  '##_1_3',
  'One more chapter, then tea.',
  'Good luck, new wanderers!',
  'Who else hears that bell at night?',
  'The dumplings in the valley are worth the climb down.',
  'My fox has eaten the map.',
  'I lost to a turtle. Please don’t tell anybody.',
  'Does the crane always look at you like that?',
  'Finally beat that boss. My arms hurt.',
  'Save your jade for later. I didn’t.',
  'Is it raining on your mountain, too?',
  'A friend in the arena is still an opponent.',
  'Looking for a family that likes tea and quiet.',
  'Third sword this week. This one stays!',
  'Somebody has swept the whole temple. Thank you.',
  'Nearly fell off a cloud. Nice view, though.',
  'If you are stuck, look at your gear first.',
  'My master says I meditate too loudly.',
  'Who took the last peach?',
];
