/*
 * Supplies the goods behind the reward keys that the cards and gifts of this folder refer to, and
 * their texts in two languages. The keys are computed from the same constants that the cards and
 * gifts read, so a preview and its goods meet without a second list of keys. The types of the text
 * keys are derived from the table itself.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { CARDS } from './cards.ts';
import { PrivilegeManager } from './PrivilegeManager.ts';

/**
 * Both languages carry the same keys, and {} marks the place where a value is filled in, so a
 * translation has to keep it.
 */
const texts = defineTexts({
  en_us: {
    supreme_tab: 'Cards',
    supreme_voucher: 'Use the voucher',
    supreme_trial_later: 'From chapter {} on you can try it for an hour',
    supreme_voucher_sold: 'The Market has a voucher for it: {}',
    gift_secure_entry: 'Account',
    gift_secure_title: 'A Safe Account',
    gift_secure_note: 'Keep your password to yourself. Nobody of ours will ever ask for it.',
    gift_enter_title: 'Welcome',
    gift_enter_note: 'A present from where you came',
    gift_single_entry: 'Singles',
    gift_single_title: 'Day of Singles',
    gift_single_note: 'A gift for all who celebrate today',
  },
  de_de: {
    supreme_tab: 'Karten',
    supreme_voucher: 'Gutschein einlösen',
    supreme_trial_later: 'Ab Kapitel {} kannst du sie eine Stunde lang probieren',
    supreme_voucher_sold: 'Der Markt hat einen Gutschein dafür: {}',
    gift_secure_entry: 'Konto',
    gift_secure_title: 'Ein sicheres Konto',
    gift_secure_note: 'Behalte dein Passwort für dich. Niemand von uns wird je danach fragen.',
    gift_enter_title: 'Willkommen',
    gift_enter_note: 'Ein Geschenk von dort, woher du kommst',
    gift_single_entry: 'Singles',
    gift_single_title: 'Tag der Singles',
    gift_single_note: 'Ein Geschenk für alle, die heute feiern',
  },
});

/**
 * Merges these keys into the shared type, which lets labels such as 'supreme_tab' be checked
 * wherever they are used.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = StaticData;
/**
 * Taken by position: the order of CARDS decides which goods a card gets. The first card has the
 * key 574_1, so another order there would give the silver goods to a different card.
 */
const [silver, gold, point] = CARDS;

export default defineContent({
  templates: {
    previewtemp: {
      [silver.reward]: `${TID_JADE_ID},60|${TID_GOODS_2},20`,
      [gold.reward]: `${TID_JADE_ID},300|${ENCHANT_STONE},10`,
      [point.reward]: `${TID_JADE_ID},2000|${EUQIP_EVO},10|${TID_STAR_1},5`,
      [StaticData.SECURE_PREKEY]: `${TID_JADE_ID},20|${TID_GOODS_2},5`,
      [PrivilegeManager.PRE_REWARD_5]: `${TID_JADE_ID},50|${TID_GOODS_2},10`,
      [PrivilegeManager.PRE_REWARD_29]: `${TID_JADE_ID},50|${ENCHANT_STONE},2`,
    },
  },
  texts,
});
