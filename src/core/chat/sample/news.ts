/*
 * Supplies the words of the sample world: notices as templates, hints that refer to them, and the
 * small talk of made-up players. Notices are numbered by position, events first and hints after
 * them, and a line carries such a number as its text in place of the words. `NoticeId`, `hints`
 * and `notices` all count from the same first number, so they agree only as long as the order of
 * the lists does. Sayings have no number and are sent as they stand; each one needs a German
 * phrase, except codes of emoticons.
 */
import { Channel } from '../channels.ts';

/** Far from any count, and from what players may type. */
const FIRST_NOTICE = 9_000_001;

/** What is told of players once it has happened. */
export const NoticeId = { FIND: FIRST_NOTICE, VICTORY: FIRST_NOTICE + 1 } as const;

/**
 * The order has to match `NoticeId`: the first is `FIND` and the second `VICTORY`. New events
 * belong at the end, and even there they shift the numbers of all hints. The tokens in brackets
 * are filled from the fields of the line that tells the notice.
 */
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

/**
 * Skips the events to reach the number that `notices` gives the same hint. With two events the
 * first hint is 9000001 + 2 + 0 = 9000003 and the fifth 9000007. The channel travels with the
 * number, while the words are left to the template.
 */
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
  'Does anybody else name their swords?',
  'Tea first. Then demons.',
  'I have found a shortcut. It is longer.',
  'The bridge at the ford is creaking again.',
  'My pet snores in three voices.',
  'Anybody up for the arena tonight?',
  'The old man at the gate cheats at chess. I checked.',
  'Raised my furnace today. The whole street smells of it.',
  'Who keeps feeding the temple cats?',
  'Daily tasks done. Now I may sit down.',
  'I wave at everybody who passes. Wave back!',
  'Found a gem in my boot. Not complaining.',
  'Is the moon closer today, or have I grown?',
  'Whoever sang on the cloud road last night: again, please.',
  'Lost again. At least the view was good.',
  'My sister says I talk to my horse too much. My horse disagrees.',
  'Do the little foxes in the valley belong to anybody?',
  'New wings! Don’t ask how I landed.',
  'Remember to claim what you have earned today.',
  'I only wanted one chapter. That was two hours ago.',
  'A boar has my lunch. I want a word with it.',
  'There is frost on the upper path. Mind your step.',
  'Can somebody lend me a needle? My robe has met a thorn.',
  'The guardian laughed at my hat. He doesn’t any more.',
  'Half the realm is asleep. The crickets are not.',
  'Best thing about flying: no stairs.',
  'Whose drum was that? I liked it.',
  'I have planted a peach stone. See you in ten years.',
];
