/*
 * Holds the words of the forms in English and German and hands them to the game as content. The
 * keys also join the type of all text keys, so a misspelt key can be caught by the compiler.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys. An empty pair of braces is filled in when the text is shown,
 * so a translation has to keep it.
 */
const texts = defineTexts({
  en_us: {
    forms_helpers: 'Helpers',
    forms_strike_all: 'Strike',
    forms_in_use: 'You take this form in a fight',
    forms_choose: 'Choose',
    forms_help_power: 'Power of all helpers  {}',
    forms_help_text: 'Whoever helps lends a part of his own strength once more.',
    forms_help_best: 'The strongest',
    forms_help_full: 'No more than {} can help',
    forms_help_none: 'You have no other form yet',
    forms_praise: 'Another Body',
    forms_praise_text: 'As this one, you strike harder.',
    forms_praise_go: 'To the forms',
  },
  de_de: {
    forms_helpers: 'Helfer',
    forms_strike_all: 'Hieb',
    forms_in_use: 'Im Kampf nimmst du diese Gestalt an',
    forms_choose: 'Wählen',
    forms_help_power: 'Kraft aller Helfer  {}',
    forms_help_text: 'Wer hilft, leiht einen Teil seiner Stärke noch einmal.',
    forms_help_best: 'Die Stärksten',
    forms_help_full: 'Mehr als {} können nicht helfen',
    forms_help_none: 'Du hast noch keine andere Gestalt',
    forms_praise: 'Ein anderer Körper',
    forms_praise_text: 'Als dieser schlägst du härter zu.',
    forms_praise_go: 'Zu den Gestalten',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
