/*
 * Holds the texts of the gods' pages in English and German and hands them over as content. The
 * keys are also merged into the shared TextKeys type, so that code elsewhere can name them with
 * the compiler checking the spelling.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys. A {} is the place of a value given with the key:
 * gods_vip_place with 4 reads "VIP 4". A translation has to keep these places, or the number is
 * lost from the sentence.
 */
const texts = defineTexts({
  en_us: {
    gods_entry: 'Gods',
    gods_call_title: 'Stairs of Heaven',
    gods_step_power: 'Step {}  Power',
    gods_away: 'Has not come yet',
    gods_hidden: 'Nobody calls him. His seal is said to lie with old bosses.',
    gods_answers: 'Call, do what is asked, and see who comes down the stairs.',
    gods_skill: 'Call',
    gods_form: 'Form',
    gods_once: 'Once',
    gods_teach: 'Teach to the next grade',
    gods_together: 'Gods in Battle',
    gods_not_called: 'Not learnt yet',
    gods_vip_place: 'VIP {}',
    gods_call: 'Call',
    gods_waits: 'Waits for somebody to call.',
    gods_wants: 'Has heard you, and would like to see something first.',
    gods_has_answered: 'Has answered. The seal is yours to break.',
    gods_with_you: 'Has come, and stays.',
    gods_visit: 'To the gods',
  },
  de_de: {
    gods_entry: 'Götter',
    gods_call_title: 'Himmelstreppe',
    gods_step_power: 'Stufe {}  Kraft',
    gods_away: 'Noch nicht gekommen',
    gods_hidden: 'Niemand ruft ihn. Sein Siegel soll bei alten Bossen liegen.',
    gods_answers: 'Ruf, tu, was verlangt wird, und sieh, wer die Treppe herabkommt.',
    gods_skill: 'Ruf',
    gods_form: 'Gestalt',
    gods_once: 'Einmal',
    gods_teach: 'Bis zum nächsten Grad',
    gods_together: 'Götter im Kampf',
    gods_not_called: 'Noch nicht gelernt',
    gods_vip_place: 'VIP {}',
    gods_call: 'Rufen',
    gods_waits: 'Wartet darauf, dass jemand ruft.',
    gods_wants: 'Hat dich gehört und möchte erst etwas sehen.',
    gods_has_answered: 'Hat geantwortet. Du darfst das Siegel brechen.',
    gods_with_you: 'Ist gekommen und bleibt.',
    gods_visit: 'Zu den Göttern',
  },
});

/**
 * The keys are derived from texts, so a new text needs no entry here, and a removed one turns up
 * as a type error where it is still used.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
