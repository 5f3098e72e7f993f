/*
 * The texts of treasury and welfare popup in English and German.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    family_contribution: 'Your contribution: {}',
    family_funds: 'In the treasury',
    family_taken: 'Claimed',
    family_task_worth: 'Contribution {}',
    family_to_shop: 'Family stall',
    family_today: 'For the family, today',
  },
  de_de: {
    family_contribution: 'Dein Beitrag: {}',
    family_funds: 'In der Schatzkammer',
    family_taken: 'Abgeholt',
    family_task_worth: 'Beitrag {}',
    family_to_shop: 'Familienstand',
    family_today: 'Heute für die Familie',
  },
});

/**
 * Adds these keys to the known text keys, so that a misspelt one fails the type check. The braces
 * in a text take the value handed to `getString`.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
