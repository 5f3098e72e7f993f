/*
 * Gives the cards their texts in two languages and adds the keys to those that the compiler knows.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { card_gain: '+{} power', card_boss_back: 'Is back' },
  de_de: { card_gain: '+{} Kraft', card_boss_back: 'Wieder da' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
