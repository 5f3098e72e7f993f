/*
 * Supplies the market's content: goods and level gifts from goods.ts, the texts in English and
 * German, and the pictures of the VIP tabs. The views reach the texts by key, and the keys are
 * added to the game's text keys as types.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { LEVELS, levelGifts, shopGoods } from './goods.ts';

/**
 * The {} are filled in the order of the arguments, so a translation must keep that order. For
 * market_all_some these are the pieces bought, the pieces left and the price. Both languages carry
 * the same keys.
 */
const texts = defineTexts({
  en_us: {
    market_title: 'Market',
    market_entry: 'Market',
    market_black: 'Backyard',
    market_black_keeper: 'Uncle Bao',
    market_props: 'Supplies',
    market_props_keeper: 'Old Moss',
    market_jade: 'Garden',
    market_jade_keeper: 'Dew Antler',
    market_cross: 'Realms',
    market_cross_keeper: 'Long Road',
    market_share: 'Friends',
    market_share_keeper: 'Clover',
    market_family: 'Family',
    market_family_keeper: 'Aunt Barley',
    market_zhenbao: 'Rarities',
    market_zhenbao_keeper: 'Master Qi',
    market_video: 'Theatre',
    market_video_keeper: 'Red Curtain',
    market_spirit: 'Spirits',
    market_spirit_keeper: 'Ember',
    market_shadow: 'Shadows',
    market_shadow_keeper: 'Grey Hour',
    market_sect: 'Sect',
    market_sect_keeper: 'Brother Broom',
    market_treasure: 'Couples',
    market_treasure_keeper: 'Two Stripes',
    market_all: 'Buy all',
    market_all_for: 'Buy all for {}?',
    market_all_some: 'Your money lasts for {} of {} pieces. Buy these for {}?',
    market_refresh: 'The free changes are used up. See other goods for {} jade?',
    market_empty: 'The shelves are empty. Look in again later.',
    market_level: 'Level {}',
    market_vip_entry: 'VIP shop',
    market_vip_title: 'House of Honour',
    market_vip_name: 'For good friends',
    market_vip_own: 'Your VIP grade',
    market_vip_note: 'At half the price, once for each grade',
  },
  de_de: {
    market_title: 'Markt',
    market_entry: 'Markt',
    market_black: 'Hinterhof',
    market_black_keeper: 'Onkel Bao',
    market_props: 'Vorräte',
    market_props_keeper: 'Altes Moos',
    market_jade: 'Garten',
    market_jade_keeper: 'Taugeweih',
    market_cross: 'Reiche',
    market_cross_keeper: 'Weitweg',
    market_share: 'Freunde',
    market_share_keeper: 'Kleeblatt',
    market_family: 'Familie',
    market_family_keeper: 'Tante Gerste',
    market_zhenbao: 'Raritäten',
    market_zhenbao_keeper: 'Meister Qi',
    market_video: 'Theater',
    market_video_keeper: 'Roter Vorhang',
    market_spirit: 'Geister',
    market_spirit_keeper: 'Glut',
    market_shadow: 'Schatten',
    market_shadow_keeper: 'Graue Stunde',
    market_sect: 'Sekte',
    market_sect_keeper: 'Bruder Besen',
    market_treasure: 'Paare',
    market_treasure_keeper: 'Zweistreif',
    market_all: 'Alles kaufen',
    market_all_for: 'Alles für {} kaufen?',
    market_all_some: 'Dein Geld reicht für {} von {} Stück. Diese für {} kaufen?',
    market_refresh: 'Die freien Wechsel sind verbraucht. Andere Waren für {} Jade ansehen?',
    market_empty: 'Die Regale sind leer. Schau später wieder herein.',
    market_level: 'Stufe {}',
    market_vip_entry: 'VIP-Laden',
    market_vip_title: 'Haus der Ehre',
    market_vip_name: 'Für gute Freunde',
    market_vip_own: 'Dein VIP-Grad',
    market_vip_note: 'Zum halben Preis, einmal je Grad',
  },
});

/**
 * Takes the keys from the texts themselves, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One picture for three grades: 0 to 2 get the token, 3 to 5 the coins, and 18 to 20 the lotus.
 */
const signs = ['token', 'coins', 'ingots', 'jade', 'diamond', 'crown', 'lotus'];
/**
 * Counts the grades from 0 to 20, which the seven signs just cover. A grade of 21 would ask for an
 * eighth sign, so the two must grow together.
 */
const VIP_GRADES = 21;

/**
 * Both level shops take their highest level from LEVELS, which comes from the same module as the
 * gifts. Changing it moves the limit of both at once.
 */
export default defineContent({
  templates: { shoptemp: shopGoods, previewtemp: levelGifts },
  constants: { StaticData: { JADE_SHOP_MAX_GRADE: LEVELS, ZHENBAO_SHOP_MAX_GRADE: LEVELS } },
  /** Three grades share a picture. */
  pictures: Object.fromEntries(
    Array.from({ length: VIP_GRADES }, (_, grade) => [
      `icons/vipshopbtn/${grade}.png`,
      `relic/${signs[Math.floor(grade / 3)]}.png`,
    ]),
  ),
  texts,
});
