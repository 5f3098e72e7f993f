/*
 * Supplies the diary's texts in English and German, the chapter from which its frame opens, and
 * German versions of the lines that made-up players write. The interface texts are found by key,
 * the diary lines by their English sentence. The keys are merged into `TextKeys`, so skins and
 * code can name them with the compiler checking.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';

/**
 * Both languages hold the same five keys; a new text belongs in both. `diary_title` also names the
 * activity on the server.
 */
const texts = defineTexts({
  en_us: {
    diary_entry: 'Diary',
    diary_title: "The Realm's Diary",
    diary_days: 'Write something on so many days:',
    diary_prompt: 'What happened today?',
    diary_empty: 'The first page is still white',
  },
  de_de: {
    diary_entry: 'Tagebuch',
    diary_title: 'Tagebuch des Reiches',
    diary_days: 'Schreib an so vielen Tagen etwas:',
    diary_prompt: 'Was ist heute geschehen?',
    diary_empty: 'Die erste Seite ist noch weiß',
  },
});

/**
 * The keys are derived from `texts`, so a text that is added or renamed there needs no change
 * here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrase keys repeat the sentences of `ENTRIES` letter for letter. Whoever rewords one there
 * must reword its key here, or the two no longer match. The frame takes its chapter from the
 * chat's constant, so moving the chat moves the diary along with it.
 */
export default defineContent({
  // Whoever reads it can write, too.
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { DiaryFrame: StaticData.CHAT_CH } } },
  texts,
  phrases: {
    de_de: {
      'Slept under a pine. It snored.': 'Unter einer Kiefer geschlafen. Sie hat geschnarcht.',
      'Three wolves, one sandwich. Guess who ate it.':
        'Drei Wölfe, ein Butterbrot. Ratet, wer es gegessen hat.',
      'My master says that patience is a sword. I would rather have a sword.':
        'Mein Meister sagt, Geduld sei ein Schwert. Ich hätte lieber ein Schwert.',
      'The fox looked at me for an hour. I think I passed.':
        'Der Fuchs hat mich eine Stunde angesehen. Ich glaube, ich habe bestanden.',
      'Rain. Even the slimes stayed at home.': 'Regen. Sogar die Schleime sind daheimgeblieben.',
      'Learnt to fly today. Landing comes tomorrow.': 'Heute fliegen gelernt. Landen kommt morgen dran.',
      'Counted the stars again. One is missing, and I was not it.':
        'Wieder die Sterne gezählt. Einer fehlt, und ich war es nicht.',
      'The tea at the ferry is better than the ferry.': 'Der Tee an der Fähre ist besser als die Fähre.',
      'Lost my way and found a better one.': 'Mich verlaufen und einen besseren Weg gefunden.',
      'Somebody has painted a moustache on the stone guardian.':
        'Jemand hat dem Steinwächter einen Schnurrbart gemalt.',
      'Forgot what I wanted to write. It was wise.': 'Vergessen, was ich schreiben wollte. Es war weise.',
      'Carried a turtle over the road. It is still angry.':
        'Eine Schildkröte über den Weg getragen. Sie ist immer noch böse.',
    },
  },
});
