/*
 * Holds the English and German labels of the suits' screen and hands them on as content.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    suits_title: 'Super Suits',
    suits_all: 'Raise All',
    suits_attributes: 'Attributes',
    suits_immortal: 'Immortal',
    suits_god: 'God',
    suits_devil: 'Devil',
  },
  de_de: {
    suits_title: 'Besondere Rüstungen',
    suits_all: 'Alle erhöhen',
    suits_attributes: 'Werte',
    suits_immortal: 'Unsterblich',
    suits_god: 'Gott',
    suits_devil: 'Teufel',
  },
});

/**
 * Only types are merged here, so that the keys above count as text keys; the texts themselves
 * travel by the default export.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
