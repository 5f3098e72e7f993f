/*
 * Holds the texts of the wall in English and German and makes their keys known to the type of all
 * text keys. Fixed texts are looked up by key, while the sample notes are translated by their
 * English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys. Each {} takes a value handed over by the caller: a name in
 * wall_sure, a shortened number in wall_power, a rank in wall_place. The placeholder has to stay
 * in each translation, though it may move within the sentence. wall_words serves twice, as the
 * prompt of the input field and as the note posted when the field is left empty.
 */
const texts = defineTexts({
  en_us: {
    wall_title: 'Wall of Notes',
    wall_name: 'Who Is Waiting?',
    wall_notes: 'Notes',
    wall_nobody: 'No notes yet. Yours could be the first!',
    wall_words: 'Looking for company on the long road',
    wall_power: 'Power {}',
    wall_answer: 'Marry',
    wall_yes: 'Say Yes',
    wall_no: 'Say No',
    wall_asks: 'asks for your hand.',
    wall_sure: 'Answer the note of {}? That marries the two of you.',
    wall_said_no: '{} has said no',
    wall_too_late: '{} has married somebody else. You may ask again today.',
    wall_seek: 'Whom would you like to ask? The answer may take a while.',
    wall_place: 'The two of you hold place {}',
    wall_no_place: 'Only couples stand here',
  },
  de_de: {
    wall_title: 'Wand der Zettel',
    wall_name: 'Wer wartet?',
    wall_notes: 'Zettel',
    wall_nobody: 'Noch hängt nichts hier. Mach den Anfang!',
    wall_words: 'Suche Gesellschaft für den langen Weg',
    wall_power: 'Stärke {}',
    wall_answer: 'Heiraten',
    wall_yes: 'Ja sagen',
    wall_no: 'Nein sagen',
    wall_asks: 'hält um deine Hand an.',
    wall_sure: 'Auf den Zettel von {} antworten? Damit seid ihr verheiratet.',
    wall_said_no: '{} hat Nein gesagt',
    wall_too_late: '{} hat jemand anders geheiratet. Du darfst heute noch einmal fragen.',
    wall_seek: 'Wen möchtest du fragen? Die Antwort kann etwas dauern.',
    wall_place: 'Ihr beide steht auf Platz {}',
    wall_no_place: 'Hier stehen nur Paare',
  },
});

/**
 * Merges the keys into the shared interface, so that a mistyped key fails when types are checked
 * and a new text needs no second entry.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases have whole English sentences as keys. If such a sentence is reworded where it is
 * used, its key must change with it, letter for letter.
 */
export default defineContent({
  texts,
  phrases: {
    de_de: {
      'Tea in the morning, bosses in the evening. Who joins me?': 'Morgens Tee, abends Bosse. Wer macht mit?',
      'I have two umbrellas and would rather share one.':
        'Ich habe zwei Schirme und würde lieber einen teilen.',
      'Looking for somebody who laughs at my flute, kindly.':
        'Suche jemanden, der über meine Flöte lacht, aber nett.',
      'My horse is old, my sword is new, my heart is free.':
        'Mein Pferd ist alt, mein Schwert ist neu, mein Herz ist frei.',
      'Good at cooking, bad at maps. Let us get lost together.':
        'Gut im Kochen, schlecht mit Karten. Verlaufen wir uns zusammen.',
      'No hurry. The road is long, and so is my patience.':
        'Keine Eile. Der Weg ist lang, und meine Geduld ist es auch.',
      'I collect lanterns. One of them is for you.': 'Ich sammle Laternen. Eine davon ist für dich.',
      'Whoever beats my guardian may ask me anything.': 'Wer meinen Wächter besiegt, darf mich alles fragen.',
    },
  },
});
