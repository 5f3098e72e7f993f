import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { resources } from '#engine';

/** One channel sells for a currency of its own. */
const RATE = 10;
/** Ends the names of its own texts and pictures. */
const SUFFIX = '_tolvane';

/** Prices and their words as the player's channel shows them. Orders always carry the plain price. */
export const TolvaneUtil = {
  /** For sums. What a player reads comes from `moneyText`. */
  tranMoney(amount: number | string): number {
    return App.tavrelSDK.isTolvane() ? Number(amount) * RATE : Number(amount);
  },

  /** Real money as players read it, with its sign. */
  moneyText(amount: number | string): string {
    return Language.getString('recharge_price', TolvaneUtil.tranMoney(amount));
  },

  /** A finished text, with the word for money exchanged. */
  tranString(text: string): string {
    const word = Language.getString('money_word');
    if (!word || !App.tavrelSDK.isTolvane()) return text;
    return text.replaceAll(word, Language.getString('money_word_tolvane'));
  },

  /** The key of a text or a picture, or of the channel's own where there is one. */
  tranKey<Key extends string>(key: Key): Key {
    const own = key.replace(/(_png)?$/, `${SUFFIX}$1`);
    const exists = () => Language.getPattern(own) !== '' || resources.has(own);
    return App.tavrelSDK.isTolvane() && exists() ? (own as Key) : key;
  },
};
