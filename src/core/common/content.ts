/*
 * Supplies the notices for a connection that was replaced, ended or refused, in English and
 * German, and makes their keys known to the type system.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    connection_replaced: 'Your account has logged in elsewhere. Log in again to go on playing here.',
    connection_ended: 'The server has ended your visit. Please log in again.',
    connection_refused: 'Your log-in has run out. Please log in again.',
  },
  de_de: {
    connection_replaced:
      'Dein Konto hat sich woanders angemeldet. Melde dich neu an, um hier weiterzuspielen.',
    connection_ended: 'Der Server hat deinen Besuch beendet. Bitte melde dich neu an.',
    connection_refused: 'Deine Anmeldung ist abgelaufen. Bitte melde dich neu an.',
  },
});

/**
 * Exists for the compiler alone and derives from `texts`, so a key added above needs no second
 * entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
