/*
 * Brings the names and help texts of the two wheels in English and German. The texts are defined
 * first, so that their keys can be added to the text keys known to the compiler, and are then
 * handed over together with the help page.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';

const texts = defineTexts({
  en_us: {
    festival_group_8: 'House of Plenty',
    plenty: 'Plenty',
    plenty_bakery: 'Moon Bakery',
    plenty_bakery_entry: 'Bakery',
    plenty_grand: 'Best of all trays',
    plenty_zodiac: 'Twelve Years',
  },
  de_de: {
    festival_group_8: 'Haus der Fülle',
    plenty: 'Fülle',
    plenty_bakery: 'Mondbäckerei',
    plenty_bakery_entry: 'Bäckerei',
    plenty_grand: 'Das Beste aller Bleche',
    plenty_zodiac: 'Zwölf Jahre',
  },
});

declare module '#core/text/textKeys' {
  // Merges types only: a key added to texts above is known everywhere without a second list.
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  json: {
    desc_json: {
      [HelpType.ONE_TWELFTH]:
        'Twelve prizes lie there, and each of them is won once: after twelve draws all of them are yours.\nThe first draw is a present. Recharging earns the others.',
    },
    'desc_json@de_de': {
      [HelpType.ONE_TWELFTH]:
        'Zwölf Preise liegen dort, und jeder wird einmal gewonnen: Nach zwölf Zügen gehören dir alle.\nDer erste Zug ist ein Geschenk. Die anderen bringt das Aufladen.',
    },
  },
});
