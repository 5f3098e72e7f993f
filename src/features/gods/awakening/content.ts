/*
 * Holds the texts of the talent and training pages in two languages and adds their keys to the
 * typed text keys. Each {} is filled in order, so a translation has to keep their number and
 * sequence.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    forms_talent_page: 'Constellation {}',
    forms_next_talents: 'Awakening {} opens: {}',
    forms_learn: 'Learn',
    forms_stage: 'Stage',
  },
  de_de: {
    forms_talent_page: 'Sternbild {}',
    forms_next_talents: 'Erwachen {} öffnet: {}',
    forms_learn: 'Lernen',
    forms_stage: 'Etappe',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
