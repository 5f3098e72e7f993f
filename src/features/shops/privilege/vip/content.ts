/*
 * Brings together what this feature adds to the game's data and exports it as one definition. The
 * texts are written out here in English and German, while the templates, the suits, the skill
 * looks and the German phrases come from sample.ts. The views and the top buttons refer to the
 * texts by their keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ConfigConst } from '#core/tables/ConfigConst';
import { chargeRewards, godSkillGoods, godSkillLooks, letters, phrases_de, vipSuits } from './sample.ts';

/**
 * Both languages have the same keys, so a new text needs an entry in each. A pair of braces marks
 * the place of a value: charge_day with 2 reads "Day 2", and charge_percent with 120 reads "120%".
 */
const texts = defineTexts({
  en_us: {
    super_channel_entry: 'Patrons',
    charge_title: 'Your First Recharge',
    charge_day: 'Day {}',
    charge_day1: 'Today',
    charge_day2: 'Day 2',
    charge_day3: 'Day 3',
    charge_any: 'Any amount brings all of it',
    charge_skill: 'The god’s skill',
    charge_next: 'One star stronger',
    charge_more: 'All the gifts',
    charge_next_title: 'One Star On',
    charge_percent: '{}%',
    charge_of_now: 'of its power now',
    charge_god: 'A God’s Skill',
    charge_play: 'Show it',
    charge_show: 'Show me',
    charge_yours: 'All of this, for you?',
    vip_suits_title: 'Dressed with Honours',
    super_title: 'Among Friends',
    super_qq: 'Contact number',
    super_birthday: 'Birthday',
    super_year: 'Year',
    super_month: 'Month',
    super_day: 'Day',
    super_care: 'Here for You',
    super_go: 'Get jade',
    super_entry: 'Friends',
    super_contact_entry: 'Care',
  },
  de_de: {
    super_channel_entry: 'Gönner',
    charge_title: 'Das erste Aufladen',
    charge_day: 'Tag {}',
    charge_day1: 'Heute',
    charge_day2: 'Tag 2',
    charge_day3: 'Tag 3',
    charge_any: 'Jeder Betrag bringt alles davon',
    charge_skill: 'Die Götterkunst',
    charge_next: 'Mit einem Stern mehr',
    charge_more: 'Alle Geschenke',
    charge_next_title: 'Ein Stern mehr',
    charge_percent: '{}%',
    charge_of_now: 'der Kraft von jetzt',
    charge_god: 'Kunst der Götter',
    charge_play: 'Zeig sie',
    charge_show: 'Zeig es mir',
    charge_yours: 'Das alles für dich?',
    vip_suits_title: 'In Ehren gekleidet',
    super_title: 'Unter Freunden',
    super_qq: 'Kontaktnummer',
    super_birthday: 'Geburtstag',
    super_year: 'Jahr',
    super_month: 'Monat',
    super_day: 'Tag',
    super_care: 'Für dich da',
    super_go: 'Jade holen',
    super_entry: 'Freunde',
    super_contact_entry: 'Hilfe',
  },
});

/**
 * Adds the keys above to the shared interface by declaration merging. It exists for the type
 * checker alone and follows texts by itself.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The suits are stored as JSON text under the key that VippreView reads back as an object, so
 * their shape has to match its Suit.
 */
export default defineContent({
  templates: { itemtemp: godSkillGoods, previewtemp: chargeRewards, noticetemp: letters },
  config: { [ConfigConst.VIP_FASHION_SHOW]: JSON.stringify(vipSuits) },
  constants: { StaticData: { SKILL_INFO: godSkillLooks } },
  phrases: { de_de: phrases_de },
  texts,
});
