/*
 * Holds the English and German texts for registration, play time, the poster list and the turned
 * phone, and hands them on as content. Both languages carry the same keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    indulge_register: 'The law asks who plays. Name and number go to the registry only.',
    indulge_name: 'Your full name',
    indulge_number: 'Identity number',
    indulge_no_name: 'Please enter your full name',
    indulge_leave: 'Leave the game',
    poster_title: 'More games',
    turn_phone: 'Please turn your phone upright',
  },
  de_de: {
    indulge_register: 'Das Gesetz fragt, wer spielt. Name und Nummer gehen nur an das Register.',
    indulge_name: 'Vor- und Nachname',
    indulge_number: 'Ausweisnummer',
    indulge_no_name: 'Bitte gib deinen vollen Namen ein',
    indulge_leave: 'Spiel verlassen',
    poster_title: 'Weitere Spiele',
    turn_phone: 'Bitte halte dein Telefon aufrecht',
  },
});

/**
 * Merges these keys into the shared `TextKeys`, so a key added above is known to the type without
 * a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
