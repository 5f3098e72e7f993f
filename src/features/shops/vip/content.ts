/*
 * Supplies the texts of these pages in two languages, and the config of what the VIP grades open
 * early. The table of openings is gathered into lists by grade and stored as JSON under
 * VIP_OPEN_EARLY, from where earlyOpenings reads it. The entries name their texts by keys put
 * together from the table, so a new row needs matching vip_opens_ and vip_usual_ texts in both
 * languages.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import type { EarlyOpening } from './earlyOpenings.ts';

/**
 * Both languages carry the same keys, and a key added to one belongs in the other too. The braces
 * are the place for a value: recharge_days with 3 reads "Day 3" or "Tag 3".
 */
const texts = defineTexts({
  en_us: {
    recharge_title: 'Treasury',
    recharge_tab: 'Jade',
    recharge_vip: 'Honours',
    recharge_today: 'Today',
    recharge_today_title: 'Today',
    recharge_go: 'Get jade',
    recharge_more: 'more for',
    recharge_days: 'Day {}',
    recharge_day_gift: 'A gift for every day on which you recharge',
    recharge_day_entry: 'Daily',
    recharge_guide_entry: 'Help',
    recharge_guide_title: 'Recharging',
    recharge_guide_note: 'Your role has the number {}. Tell it to us in the chat.',
    recharge_guide_who: 'Our chat number',
    vip_early: 'Open early',
    vip_early_title: 'Open early',
    vip_early_name: 'Ahead of time',
    vip_early_entry: 'Honours',
    vip_gift: 'The gift of this grade',
    vip_see: 'What opens early',
    vip_top: 'Nobody stands higher',
    vip_opens_wheel: 'The greater wealth dish',
    vip_opens_lightning: 'The flash form',
    vip_opens_soul: 'The primordial spirits',
    vip_opens_dragon: 'Divine beasts',
    vip_opens_ring: 'The magic ring',
    vip_opens_lotus: 'The nine immortals',
    vip_usual_road: 'Otherwise later on the road',
    vip_usual_realm: 'Otherwise after days and realms',
    vip_usual_rebirth: 'Otherwise after a rebirth',
    vip_usual_beasts: 'Otherwise after many beasts',
    vip_usual_day: 'Otherwise on a later day',
    vip_welcome: 'Nobody sets out with empty hands. This is yours:',
    vip_welcome_left: 'What you leave waits among your honours.',
    vip_welcome_title: 'Welcome',
  },
  de_de: {
    recharge_title: 'Schatzkammer',
    recharge_tab: 'Jade',
    recharge_vip: 'Ehren',
    recharge_today: 'Heute',
    recharge_today_title: 'Heute',
    recharge_go: 'Jade holen',
    recharge_more: 'mehr bis',
    recharge_days: 'Tag {}',
    recharge_day_gift: 'Ein Geschenk für jeden Tag, an dem du auflädst',
    recharge_day_entry: 'Täglich',
    recharge_guide_entry: 'Hilfe',
    recharge_guide_title: 'Aufladen',
    recharge_guide_note: 'Nenne uns im Chat die Nummer deiner Rolle: {}',
    recharge_guide_who: 'Unsere Chatnummer',
    vip_early: 'Früher offen',
    vip_early_title: 'Früher offen',
    vip_early_name: 'Vor der Zeit',
    vip_early_entry: 'Ehren',
    vip_gift: 'Das Geschenk dieses Grades',
    vip_see: 'Was früher öffnet',
    vip_top: 'Höher steht niemand',
    vip_opens_wheel: 'Die große Schale des Reichtums',
    vip_opens_lightning: 'Die Blitzgestalt',
    vip_opens_soul: 'Die Urgeister',
    vip_opens_dragon: 'Göttliche Bestien',
    vip_opens_ring: 'Der Zauberring',
    vip_opens_lotus: 'Die neun Unsterblichen',
    vip_usual_road: 'Sonst später auf dem Weg',
    vip_usual_realm: 'Sonst nach Tagen und Reichen',
    vip_usual_rebirth: 'Sonst nach einer Wiedergeburt',
    vip_usual_beasts: 'Sonst nach vielen Tieren',
    vip_usual_day: 'Sonst an einem späteren Tag',
    vip_welcome: 'Niemand bricht mit leeren Händen auf. Das gehört dir:',
    vip_welcome_left: 'Was du liegen lässt, wartet bei deinen Ehren.',
    vip_welcome_title: 'Willkommen',
  },
});

/**
 * Merges the keys from above into the shared TextKeys type, so a key that is removed or renamed
 * there changes the type as well.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Grades that come from constants can coincide, and FLASH_VIP stands in two rows, so the table
 * can't be keyed by grade directly.
 */
const { FLASH_VIP, GOD_BEAST_VIP, MAGIC_RING_VIP, NINE_VIP } = StaticData;

/** Grade, what it opens, and what that takes otherwise. */
const openings = [
  [1, 'wheel', 'road'],
  [FLASH_VIP, 'lightning', 'realm'],
  [FLASH_VIP, 'soul', 'rebirth'],
  [GOD_BEAST_VIP, 'dragon', 'beasts'],
  [MAGIC_RING_VIP, 'ring', 'day'],
  [NINE_VIP, 'lotus', 'day'],
] as const;

/**
 * The grades become strings as object keys, which is why VipOpenView turns them back into numbers
 * before it sorts them.
 */
const early: Record<number, EarlyOpening[]> = {};
for (const [grade, pic, usual] of openings) {
  // The list is made at the first row of a grade and reused by later ones: lightning and soul both
  // land under FLASH_VIP, in the order of the table.
  early[grade] ??= [];
  // The row of grade 1 becomes desc vip_usual_road, vipopen vip_opens_wheel and pic wheel. The
  // keys are plain strings here, so a misspelt part of a row isn't caught by the type of the
  // texts.
  early[grade].push({ desc: `vip_usual_${usual}`, vipopen: `vip_opens_${pic}`, pic });
}

/**
 * The table is turned into a string once, when the module loads; a later change to the constants
 * would not reach it.
 */
export default defineContent({
  config: { VIP_OPEN_EARLY: JSON.stringify(early) },
  texts,
});
