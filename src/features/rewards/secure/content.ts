/*
 * Holds the texts of the safety questions in English and German, and adds their keys to TextKeys.
 * Each text that asks something is a small record: SecurePopUi splits it at the bars into a
 * question and three answers.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * The order of the answers is part of the rules, since questions.ts knows the right one only by
 * its place: 2 for the password, 0 for the jade, 1 for the friend. Both languages have to keep
 * that order, and a bar within a sentence would push the answers after it one place on.
 */
const texts = defineTexts({
  en_us: {
    secure_tab: 'Safety',
    secure_title: 'Three questions',
    secure_note: 'Three questions about a safe account. Who knows them all gets twice as much.',
    secure_done:
      'Your password stays with you, jade comes from the game, and friends are asked twice. Nobody fools you any more!',
    secure_right: 'Right! Nobody fools you.',
    secure_wrong: 'Not quite. Now you know.',
    secure_ask_password:
      'A stranger in a very official hat asks for your password.|I tell it, the hat is real|I tell half of it|I keep it to myself',
    secure_ask_jade:
      'Somebody sells jade for a tenth of its price, outside the game.|I buy only in the game|I buy a lot|I tell my friends to buy',
    secure_ask_friend:
      'A friend suddenly writes: "Quick, send me the code from your phone!"|Friends get my codes|I call and ask whether it was them|I send an old code',
  },
  de_de: {
    secure_tab: 'Sicher',
    secure_title: 'Drei Fragen',
    secure_note: 'Drei Fragen zu einem sicheren Konto. Wer alles weiß, bekommt doppelt so viel.',
    secure_done:
      'Dein Passwort behältst du, Jade kommt aus dem Spiel, und bei Freunden fragst du nach. Dich legt keiner mehr rein!',
    secure_right: 'Richtig! Dich legt keiner rein.',
    secure_wrong: 'Nicht ganz. Jetzt weißt du es.',
    secure_ask_password:
      'Ein Fremder mit sehr amtlichem Hut fragt nach deinem Passwort.|Ich sage es, der Hut ist echt|Ich sage die Hälfte|Ich behalte es für mich',
    secure_ask_jade:
      'Jemand verkauft Jade für ein Zehntel des Preises, außerhalb des Spiels.|Ich kaufe nur im Spiel|Ich kaufe viel davon|Ich empfehle es Freunden',
    secure_ask_friend:
      'Ein Freund schreibt plötzlich: „Schnell, schick mir den Code von deinem Telefon!“|Freunde bekommen meine Codes|Ich rufe an und frage nach|Ich schicke einen alten Code',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
