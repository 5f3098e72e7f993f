/*
 * Gives the goods widgets their texts in English and German, and adds the keys to `TextKeys`.
 * Values fill the `{}` in order: `goods_sell_sure` gets the name, then the count, so translations
 * must keep that order.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    crystal_at_least: 'At least {} {year|years}',
    goods_needs_level: 'Needs level {}',
    goods_needs_rebirth: 'Needs rebirth {}',
    goods_sell_sure: 'Sell {} × {}?',
  },
  de_de: {
    crystal_at_least: 'Mindestens {} {Jahr|Jahre}',
    goods_needs_level: 'Ab Stufe {}',
    goods_needs_rebirth: 'Ab Wiedergeburt {}',
    goods_sell_sure: '{} × {} verkaufen?',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
