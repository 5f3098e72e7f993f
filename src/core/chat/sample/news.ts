import { Channel } from '../channels.ts';

/** What a notice needs beside its text. */
type Need = 'goods' | 'chapter';

export interface News {
  channel: number;
  text: string;
  needs?: readonly Need[];
}

/** Far from any count, and from what players may type. */
const FIRST_NOTICE = 9_000_001;

/** What the sample world tells everybody now and then. */
export const news: readonly News[] = [
  { channel: Channel.BULLETIN, text: 'Luck smiles on [name], who has found [gid]!', needs: ['goods'] },
  { channel: Channel.HEADLINE, text: '{0} has beaten the guardian of chapter {1}!', needs: ['chapter'] },
  { channel: Channel.NOTICE, text: 'Keep your password to yourself. Nobody of the house will ask for it.' },
  {
    channel: Channel.BULLETIN,
    text: '[name] has returned from a long journey with [gid].',
    needs: ['goods'],
  },
  {
    channel: Channel.SECRET_NEWS,
    text: 'A merchant whispers of [gid] behind the waterfall.',
    needs: ['goods'],
  },
  { channel: Channel.HEADLINE, text: 'The bells ring for {0}: chapter {1} lies open.', needs: ['chapter'] },
  { channel: Channel.NOTICE, text: 'The cloud road is long. Rest your eyes now and then.' },
  { channel: Channel.WORLD_NEWS, text: 'A new day of the realm is a new chance: look at your daily tasks.' },
];

export const noticeId = (index: number) => FIRST_NOTICE + index;

/** What people who are played by nobody talk about. */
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
];
