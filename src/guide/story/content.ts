import { defineContent, defineTexts, type KeysOf } from '#content/define';
import type { DialogNode, StoryEntry } from './StoryInfo.ts';

/** Who speaks: the name, the portrait, and the side of the picture. Nobody in particular is the player. */
const people = {
  master: ['Old Heron', 'head/heron', 'left'],
  child: ['Little Plum', 'head/2_3', 'left'],
  warden: ['Warden of the Bridge', 'head/1_4', 'left'],
  shade: ['The End of Days', 'head/shade', 'left'],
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
    say('warden', 'Immortal! They have crossed the river of stars, and the bridge is all that is left.'),
    say('you', 'Then hold it for as long as one breath lasts. I am coming.'),
  ),
  dream_2: story(
    say('warden', 'That was the last of my strength… The gate stands open. Something is on the stairs.'),
    say('you', 'Rest. Nobody passes me.'),
  ),
  dream_3: story(
    say('shade', 'So small, and all alone. Fall, then, and forget. You will never find the way back up.'),
    say('you', 'I will. One step at a time, and you will hear every one of them.'),
  ),
  // After waking
  novice_6: story(
    say(
      'child',
      'You talk in your sleep! “Nobody passes me”, you said, and then you kicked the kettle over.',
    ),
    say('you', 'There was a gate above the clouds. I fell… and I knew how to hold a sword.'),
    say('master', 'Hm. Nobody here has told you about that gate. Nobody here is old enough.'),
    say(
      'master',
      'The orchards are full of spirits since last night. Go and see whether your hands still remember.',
    ),
  ),
  novice_7: story(
    say('master', 'The master of the orchards, with that old blade! What did it say when it fell?'),
    say('you', '“So it is you.” As if it had been waiting for me.'),
    say(
      'master',
      'Then somebody knows that you are awake. Wear what you have won; the next valley lies higher, and its master will be warned.',
    ),
  ),
  exbattle: story(
    say('child', 'You always let your sword choose. Don’t you ever want to choose yourself?'),
    say('master', 'She is right. Below lies what your hands have learnt: strike with it when it matters.'),
  ),
};

const texts = defineTexts({
  en_us: { story_go_on: 'Tap ▼', story_skip: 'Skip' },
  de_de: { story_go_on: 'Tippen ▼', story_skip: 'Überspringen' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  constants: { StaticData: { STORIES: stories } },
  texts,
});
