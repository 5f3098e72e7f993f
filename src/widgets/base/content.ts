/*
 * Contributes the pictures and the words of these widgets: a frame key for each sign of the money
 * tables, and texts in two languages whose keys also join the typed text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { goodsMoneyIcons, inlineIcons, moneyIcons, moneyKey } from './moneyIcons.ts';

/**
 * Several tables name the same picture, such as icon_coins; the set keeps it once.
 */
const signs = new Set([
  ...Object.values(moneyIcons).flatMap(({ icon, gray }) => [icon, gray].filter((name) => name !== undefined)),
  ...Object.values(goodsMoneyIcons),
  ...Object.values(inlineIcons),
]);

const texts = defineTexts({
  en_us: {
    power_held: 'Power',
    power_yours: 'You have {}',
    power_preview: 'Power once active',
    gives_preview: 'Once active',
    news_opened: 'New: {}',
    news_own: 'New:',
    news_realm: 'New realm:',
  },
  de_de: {
    power_held: 'Kampfkraft',
    power_yours: 'Du hast {}',
    power_preview: 'Kampfkraft danach',
    gives_preview: 'Sobald aktiv',
    news_opened: 'Neu: {}',
    news_own: 'Neu:',
    news_realm: 'Neues Reich:',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  frames: [...signs].map(moneyKey),
  texts,
});
