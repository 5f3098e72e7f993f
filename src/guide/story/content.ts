/*
 * Holds the spoken stories as plain data and hands them to the content system. `say` turns a
 * speaker and a line into a dialog node, `story` and `inPassing` wrap such nodes into entries, and
 * the default export publishes the entries as StaticData.STORIES, which the feature's setup passes
 * to StoryInfo.setup. The German phrases are keyed by the whole English sentence, so a line and
 * its key have to be changed together, down to the curly quotes. The two labels of the dialog go
 * by short keys instead.
 */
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

/**
 * Type 1 is the one that StoryManager shows; it skips nodes of other types without a word. For
 * example, say('child', 'Hi') gives the name 'Little Plum', the head 'head/2_3', the side 'left'
 * and the text 'Hi', while 'you' gives an empty name and head on the right. A speaker missing from
 * `people` is a type error.
 */
const say = (who: keyof typeof people, text: string): DialogNode => {
  // The values are taken by position, so each row in `people` has to keep the order name, head,
  // side. Its `as const` matters here: without it the side would widen to string and no longer fit
  // the 'left' or 'right' that DialogNode asks for.
  const [name, head, side] = people[who];
  return { type: 1, name, head, side, text };
};

/**
 * Without the passing flag isPassing is false, so Hush pauses a running scene until the words are
 * over. Type, value and trigger are left out and count as 0 in StoryInfo, so these entries have to
 * be asked for by name.
 */
const story = (...nodes: DialogNode[]): StoryEntry => ({ nodes });
/**
 * The flag spares only the fight: Hush still hides the bars and the tools layer while such a story
 * plays, but returns before it would set the scene's pause.
 */
const inPassing = (...nodes: DialogNode[]): StoryEntry => ({ passing: true, nodes });

/**
 * The key is the name that playStory takes, and the lines are told in the order written. The names
 * master_N are put together in feature.ts from the chapter just left: going from chapter 4 to 5
 * looks up master_4, while a jump from 4 to 6 tells nothing. A chapter without an entry, such as 1
 * or 11, is passed over in silence, so adding or removing an entry here is enough to change what
 * is told on the road. Renaming one breaks that link without a type error.
 */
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
  // On the road behind each of the first masters
  master_2: inPassing(
    say(
      'child',
      'The King of the Thicket stepped aside for you! He only asked whether the stairs still stand. Which stairs?',
    ),
    say('you', 'The ones that I fell down. But how would a tiger know of them?'),
  ),
  master_3: inPassing(
    say(
      'you',
      'The Red Weaver’s webs were full of pictures: a gate above the clouds, and before it somebody with my face.',
    ),
    say('master', 'She only weaves what she has seen. And she is nine hundred years old. How old are you?'),
  ),
  master_4: inPassing(
    say('child', 'White Howl called a name before he fell, and it wasn’t yours. Did you hear the answer?'),
    say('you', 'It came from above, from behind the snow clouds. Where nobody lives.'),
  ),
  master_5: inPassing(
    say('you', 'The River Dragon wept as he let me by. He had sworn to keep everybody from going up.'),
    say(
      'master',
      'I hatched on his lakes, and even then he kept that oath. To whom does a dragon have to swear?',
    ),
  ),
  master_6: inPassing(
    say('you', 'The Lord of the Red Rocks has counted my steps. Somebody up there pays him for the number.'),
    say('child', '“You will hear every one of them.” You said that in your sleep! Whom did you say it to?'),
  ),
  master_7: inPassing(
    say('you', 'The Pale Bride is waiting for the warden of a bridge. He went to war a thousand years ago.'),
    say(
      'master',
      'A bridge over a river of stars? Then it was no dream that you had. Who else was there with you?',
    ),
  ),
  master_8: inPassing(
    say(
      'child',
      'The Master of the Forge has the sign of your old sword on his anvil! Did he make it for you?',
    ),
    say('you', 'He made two of them. The other one, he says, is carried by the shadow that threw me down.'),
  ),
  master_9: inPassing(
    say(
      'you',
      'The Warden of the Gate bowed to me. Behind it a stair begins, and ends in the middle of the sky.',
    ),
    say(
      'master',
      'Somebody has torn it down. Who does that, if he isn’t afraid of the one who is coming up?',
    ),
  ),
  master_10: inPassing(
    say(
      'child',
      'Peach trees, so high up! The Lady of the Orchard says that you have planted them. When was that?',
    ),
    say(
      'you',
      'A thousand years ago. She has kept one peach for me, and a message: “He hears you. Keep climbing.”',
    ),
  ),
  exbattle: story(
    say('child', 'You always let your sword choose. Don’t you ever want to choose yourself?'),
    say('master', 'She is right. Below lies what your hands have learnt: strike with it when it matters.'),
  ),
};

/** What is said on the road, in German. */
const german = {
  'The King of the Thicket stepped aside for you! He only asked whether the stairs still stand. Which stairs?':
    'Der König des Dickichts hat dir den Weg freigegeben! Er hat nur gefragt, ob die Treppe noch steht. Welche Treppe?',
  'The ones that I fell down. But how would a tiger know of them?':
    'Die, von der ich gefallen bin. Aber woher weiß ein Tiger davon?',
  'The Red Weaver’s webs were full of pictures: a gate above the clouds, and before it somebody with my face.':
    'Die Netze der Roten Weberin waren voller Bilder: ein Tor über den Wolken, und davor jemand mit meinem Gesicht.',
  'She only weaves what she has seen. And she is nine hundred years old. How old are you?':
    'Sie webt nur, was sie gesehen hat. Und sie ist neunhundert Jahre alt. Wie alt bist du?',
  'White Howl called a name before he fell, and it wasn’t yours. Did you hear the answer?':
    'Der Wolf hat einen Namen gerufen, bevor er fiel, und es war nicht deiner. Hast du die Antwort gehört?',
  'It came from above, from behind the snow clouds. Where nobody lives.':
    'Sie kam von oben, von jenseits der Schneewolken. Wo niemand wohnt.',
  'The River Dragon wept as he let me by. He had sworn to keep everybody from going up.':
    'Der Flussdrache hat geweint, als er mich vorbeiließ. Er hatte geschworen, niemanden hinaufzulassen.',
  'I hatched on his lakes, and even then he kept that oath. To whom does a dragon have to swear?':
    'Ich bin an seinen Seen geschlüpft, und schon damals hielt er den Schwur. Wem muss ein Drache schwören?',
  'The Lord of the Red Rocks has counted my steps. Somebody up there pays him for the number.':
    'Der Herr der Roten Felsen hat meine Schritte gezählt. Jemand dort oben bezahlt ihn für die Zahl.',
  '“You will hear every one of them.” You said that in your sleep! Whom did you say it to?':
    '„Du wirst jeden davon hören.“ Das hast du im Schlaf gesagt! Zu wem denn?',
  'The Pale Bride is waiting for the warden of a bridge. He went to war a thousand years ago.':
    'Die Bleiche Braut wartet auf den Hüter einer Brücke. Er zog vor tausend Jahren in den Krieg.',
  'A bridge over a river of stars? Then it was no dream that you had. Who else was there with you?':
    'Eine Brücke über einen Sternenfluss? Dann war das kein Traum. Wer war noch bei dir?',
  'The Master of the Forge has the sign of your old sword on his anvil! Did he make it for you?':
    'Der Meister der Esse hat das Zeichen deines alten Schwerts auf seinem Amboss! Hat er es für dich gemacht?',
  'He made two of them. The other one, he says, is carried by the shadow that threw me down.':
    'Er hat zwei gemacht. Das andere, sagt er, trägt der Schatten, der mich hinabgestoßen hat.',
  'The Warden of the Gate bowed to me. Behind it a stair begins, and ends in the middle of the sky.':
    'Der Wächter des Tores hat sich vor mir verneigt. Dahinter beginnt eine Treppe, und mitten im Himmel hört sie auf.',
  'Somebody has torn it down. Who does that, if he isn’t afraid of the one who is coming up?':
    'Jemand hat sie abgerissen. Wer tut das, wenn er nicht Angst vor dem hat, der heraufkommt?',
  'Peach trees, so high up! The Lady of the Orchard says that you have planted them. When was that?':
    'Pfirsichbäume, so weit oben! Die Herrin des Obstgartens sagt, du hast sie gepflanzt. Wann war das denn?',
  'A thousand years ago. She has kept one peach for me, and a message: “He hears you. Keep climbing.”':
    'Vor tausend Jahren. Einen Pfirsich hat sie mir aufgehoben, und eine Nachricht: „Er hört dich. Steig weiter.“',
};

/**
 * The dialog's skin asks for these keys by name, story_go_on for the hint below the words and
 * story_skip for the button, so a key renamed here has to be renamed there. Both languages carry
 * the same keys.
 */
const texts = defineTexts({
  en_us: { story_go_on: 'Tap ▼', story_skip: 'Skip' },
  de_de: { story_go_on: 'Tippen ▼', story_skip: 'Überspringen' },
});

/**
 * Merges the keys of `texts` into the shared TextKeys interface. It exists for the type checker
 * alone and leaves nothing at run time. Because it is derived from `texts`, a new key needs no
 * second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * STORIES has to keep its name, since feature.ts reads StaticData.STORIES and casts it, so the
 * type checker would not notice a wrong shape there. Phrases are looked up by English sentence and
 * texts by key, which is why they are handed over apart.
 */
export default defineContent({
  constants: { StaticData: { STORIES: stories } },
  phrases: { de_de: german },
  texts,
});
