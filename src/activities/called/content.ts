/*
 * Supplies the English and German lines that tell which damage counts more, and makes their keys
 * known to the type of all text keys. The percent sign stands in the text behind `{}`, so what is
 * filled in is the bare number.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    called_theme_1: 'Partners strike {}% harder',
    called_theme_2: 'Pets strike {}% harder',
    called_theme_3: 'Fire burns {}% hotter',
    called_theme_4: 'Your own blows count {}% more',
    called_theme_5: 'Your own blows count {}% more',
    called_theme_6: 'Blades cut {}% deeper',
    called_theme_7: 'Wings strike {}% harder',
    called_theme_8: 'Gods strike {}% harder',
  },
  de_de: {
    called_theme_1: 'Partner schlagen {}% härter',
    called_theme_2: 'Tiere schlagen {}% härter',
    called_theme_3: 'Feuer brennt {}% heißer',
    called_theme_4: 'Deine eigenen Hiebe zählen {}% mehr',
    called_theme_5: 'Deine eigenen Hiebe zählen {}% mehr',
    called_theme_6: 'Klingen schneiden {}% tiefer',
    called_theme_7: 'Flügel schlagen {}% härter',
    called_theme_8: 'Götter schlagen {}% härter',
  },
});

/**
 * Merges the keys into `TextKeys` for the compiler alone; a key added to `texts` is known there
 * without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
