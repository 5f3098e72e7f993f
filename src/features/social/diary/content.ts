import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';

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

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  // Whoever reads it can write, too.
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { DiaryFrame: StaticData.CHAT_CH } } },
  texts,
});
