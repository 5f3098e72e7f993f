import { defineContent, defineTexts, type KeysOf } from '#content/define';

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
    wall_seek: 'Whom would you like to ask? The answer may take a while.',
    wall_place: 'The two of you hold place {}',
    wall_no_place: 'Only couples stand here',
    wall_two: '{} & {}',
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
    wall_seek: 'Wen möchtest du fragen? Die Antwort kann etwas dauern.',
    wall_place: 'Ihr beide steht auf Platz {}',
    wall_no_place: 'Hier stehen nur Paare',
    wall_two: '{} & {}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
