/*
 * Holds the messages about closed ways, ended fights and leaving, in English and German under the
 * same keys, and hands them on as the default export.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    map_not_loaded: 'The way there is closed. Please try again.',
    fight_over_meanwhile: 'Your fight ended while you were away',
    exit_try: 'Leave now? That takes one of your challenges.',
    back_leaves: 'Go back once more to leave the game',
    back_in_fight: 'You are in the middle of a fight. Leave the game all the same?',
  },
  de_de: {
    map_not_loaded: 'Der Weg dorthin ist versperrt. Bitte versuche es noch einmal.',
    fight_over_meanwhile: 'Dein Kampf endete, während du fort warst',
    exit_try: 'Jetzt gehen? Das kostet eine deiner Herausforderungen.',
    back_leaves: 'Noch einmal „Zurück“ verlässt das Spiel',
    back_in_fight: 'Du steckst mitten in einem Kampf. Das Spiel trotzdem verlassen?',
  },
});

/**
 * Merges the keys into the shared interface by type alone, derived from the table above, so a new
 * message needs no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
