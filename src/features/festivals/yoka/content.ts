/*
 * Gives the willow its words, its ribbon, its letters and the list for the preview. Texts of the
 * pages go by keys in both languages, while the ribbon and the letters carry their English wording
 * themselves and are translated through `phrases`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './notices.ts';
import { RIBBON, ribbons } from './sample.ts';

/**
 * Both languages have the same keys, and a new text belongs in each. Braces take the number:
 * English also chooses between time and times by it, which the German wording doesn't need.
 */
const texts = defineTexts({
  en_us: {
    yoka_entry: 'Willow',
    yoka_title: 'Wishing Willow',
    yoka_rules: 'Tie a ribbon to it, and it lets something go.',
    yoka_rank: 'Wishers',
    yoka_packs: 'Ribbons',
    yoka_steps: 'Gifts for draws',
    yoka_wish: 'Your wish',
    yoka_change: 'Another wish',
    yoka_gifts: 'Gifts',
    yoka_draws: 'Draw {} {time|times}',
    yoka_others: 'Whatever you wish for, these hang there, too:',
    yoka_few: 'A few ribbons',
    yoka_many: 'An armful of ribbons',
    yoka_all: 'Every ribbon in town',
  },
  de_de: {
    yoka_entry: 'Weide',
    yoka_title: 'Wunschweide',
    yoka_rules: 'Binde ein Band an sie, und sie lässt etwas los.',
    yoka_rank: 'Wünschende',
    yoka_packs: 'Bänder',
    yoka_steps: 'Gaben für Züge',
    yoka_wish: 'Dein Wunsch',
    yoka_change: 'Anderer Wunsch',
    yoka_gifts: 'Gaben',
    yoka_draws: 'Ziehe {}-mal',
    yoka_others: 'Was du dir auch wünschst, das hier hängt immer da:',
    yoka_few: 'Ein paar Bänder',
    yoka_many: 'Ein Arm voll Bänder',
    yoka_all: 'Alle Bänder der Stadt',
  },
});

/**
 * Makes the keys above known to the type checker wherever text keys are asked for; it adds nothing
 * at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The keys of `phrases` repeat the wording in `sample.ts` and `notices.ts` letter for letter, so a
 * change there must be made here too. `{0}` has to stay in the translation, as it takes the place.
 */
export default defineContent({
  texts,
  templates: { itemtemp: [RIBBON], noticetemp: letters, previewtemp: { '1218_1': ribbons } },
  phrases: {
    de_de: {
      'Wish Ribbon': 'Wunschband',
      'The willow keeps it, and gives something back.': 'Die Weide behält es und gibt etwas zurück.',
      'The wishing willow': 'Die Wunschweide',
      'The willow sleeps again. You were number {0} of all who wished, and it kept this for you.':
        'Die Weide schläft wieder. Unter allen Wünschenden warst du die Nummer {0}, und das hat sie dir aufgehoben.',
    },
  },
});
