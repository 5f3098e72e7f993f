import { defineContent } from '#content/define';
import type { DialogNode, StoryEntry } from './StoryInfo.ts';

/** Who speaks: the name, the portrait, and the side of the picture. Nobody in particular is the player. */
const people = {
  master: ['Old Heron', 'head/1_6', 'left'],
  child: ['Little Plum', 'head/2_3', 'left'],
  warden: ['Warden of the Bridge', 'head/1_4', 'left'],
  shade: ['The End of Days', 'head/0_0', 'left'],
  you: ['', '', 'right'],
} as const;

const say = (who: keyof typeof people, text: string): DialogNode => {
  const [name, head, side] = people[who];
  return { type: 1, name, head, side, text };
};

const story = (...nodes: DialogNode[]): StoryEntry => ({ nodes });

const stories: Record<string, StoryEntry> = {
  // In the dream of the first run
  dream_1: story(
    say('warden', 'They have crossed the river of stars! Jade Heaven has no other guardian left. Hurry!'),
    say('you', 'Hold the bridge. I am coming.'),
  ),
  dream_2: story(
    say(
      'shade',
      'So small, and all alone. Fall, then, and forget. In a hundred lives you will not find the way back up.',
    ),
    say('you', 'Then I shall begin the climb a hundred times.'),
  ),
  // After waking
  novice_6: story(
    say('child', 'You talk in your sleep! Something about heaven, and falling.'),
    say('you', 'Only a dream… though my hands remember the sword.'),
    say(
      'master',
      'Dreams like that are a road seen from the wrong end. Take your sword. The spirits of the ravine have grown bold.',
    ),
  ),
  novice_7: story(
    say('master', 'You beat the master of the ravine? With that old blade?'),
    say('you', 'It knew the way. I only held on.'),
    say(
      'master',
      'Hm. The next valley lies higher, and so does whoever waits there. Wear what you have won, and go on.',
    ),
  ),
  exbattle: story(
    say('master', 'Below lies what your hands have learnt. Open it, and strike yourself when it matters.'),
  ),
};

export default defineContent({
  json: { story_json: stories },
  texts: {
    en_us: { story_skip: 'Skip' },
    de_de: { story_skip: 'Weiter' },
  },
});
