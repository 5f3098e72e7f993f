/*
 * Contributes the daily tasks and box prizes from sample.ts, with the texts of their page.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { duties, dutyPhrases, dutyPrizes } from './sample.ts';

/**
 * The {} takes the activity that a task is worth: 30 gives "Activity +30".
 */
const texts = defineTexts({
  en_us: { duties_title: 'Today', duties_activity: 'Activity', duties_worth: 'Activity +{}' },
  de_de: { duties_title: 'Heute', duties_activity: 'Aktivität', duties_worth: 'Aktivität +{}' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { tasktemp: duties, previewtemp: dutyPrizes },
  phrases: { de_de: dutyPhrases },
  texts,
});
