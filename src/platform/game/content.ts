/*
 * Bundles English and German texts about sharing and payment with the frame names of badges into
 * one content definition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * 3 kinds of 7 grades make 21 names, from blue_1_1 to blue_3_7.
 */
const badges = [1, 2, 3].flatMap((kind) =>
  [1, 2, 3, 4, 5, 6, 7].map((grade) => `qqhall_json.blue_${kind}_${grade}_png`),
);

const texts = defineTexts({
  en_us: {
    platform_shared: 'Thank you for sharing!',
    platform_computer: 'You can play on a computer, too: open the game page there.',
    money_word: 'yuan',
    money_word_tolvane: 'T-coins',
    recharge_price: '¥{}',
  },
  de_de: {
    platform_shared: 'Danke fürs Weitersagen!',
    platform_computer: 'Das Spiel läuft auch am Computer: öffne dort seine Seite.',
    money_word: 'Yuan',
    money_word_tolvane: 'T-Münzen',
    recharge_price: '¥{}',
  },
});

/**
 * Merging the keys makes them known to the type checker outside this module.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  frames: badges,
});
