/*
 * Supplies the promotions with their English and German texts, and with the chapters at which
 * their buttons in the top bar begin. The texts take two ways from here: their keys go to the type
 * checker, which then accepts them as labels, and the texts themselves go out with the default
 * export. The chapters go out in the same export, as settings keyed by button type, so a type has
 * to be spelt here just as the entry in the feature spells it.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';

/** From which chapters on players hear of them. */
const FROM = { days: 10, offers: 15 };

/**
 * Both languages carry the same keys. A new text needs a line in each of them, and a renamed key
 * has to change in both, and wherever a label or a skin uses it.
 */
const texts = defineTexts({
  en_us: {
    seven_chapter_entry: 'Onward',
    seven_chapter: 'Seven Days Onward',
    seven_chapter_desc: 'Each chapter that you leave behind in these days counts.',
    seven_level_entry: 'Upward',
    seven_level: 'Seven Days Upward',
    seven_level_desc: 'Each level that you rise in these days counts.',
    seven_boss_entry: 'Hunters',
    seven_boss: 'Seven Hunting Days',
    seven_boss_desc: 'Each boss that you beat in these days counts.',
    seven_all_entry: 'Busy',
    seven_all: 'Seven Busy Days',
    seven_all_desc: 'Bosses, forge and skills: whatever you raise or beat counts.',
    incentive_entry: 'Thanks',
    incentive_name: 'Thanks of the House',
    incentive_market: 'To the Market',
    incentive_open: 'All boxes are yours',
    jade_spent: 'Spent',
    rebates_entry: 'Payback',
    rebates_jade: 'Jade Back',
    rebates_jade_desc: 'What you recharge in these days comes back in part.',
    rebates_goods: 'Gift Back',
    rebates_goods_desc: 'The house adds something to every recharge.',
    rebates_step: 'Recharge in all',
    rebates_spent: 'Vouchers',
    vouchers_counter: 'For Vouchers',
    vouchers_counter_desc: 'The merchants keep their word, and take them back.',
    ceremony_name: 'Seven Lanterns',
    ceremony_desc: 'One is lit for each day on which you look in.',
    ceremony_later: 'The next lantern is lit tomorrow',
  },
  de_de: {
    seven_chapter_entry: 'Weiter',
    seven_chapter: 'Sieben Tage voran',
    seven_chapter_desc: 'Jedes Kapitel, das du in diesen Tagen hinter dir lässt, zählt.',
    seven_level_entry: 'Aufwärts',
    seven_level: 'Sieben Tage aufwärts',
    seven_level_desc: 'Jede Stufe, die du in diesen Tagen steigst, zählt.',
    seven_boss_entry: 'Jäger',
    seven_boss: 'Sieben Jagdtage',
    seven_boss_desc: 'Jeder Boss, den du in diesen Tagen besiegst, zählt.',
    seven_all_entry: 'Fleißig',
    seven_all: 'Sieben fleißige Tage',
    seven_all_desc: 'Bosse, Schmiede und Künste: Was du besiegst oder steigerst, zählt.',
    incentive_entry: 'Danke',
    incentive_name: 'Dank des Hauses',
    incentive_market: 'Zum Markt',
    incentive_open: 'Alle Kisten gehören dir',
    jade_spent: 'Ausgegeben',
    rebates_entry: 'Prämie',
    rebates_jade: 'Jade zurück',
    rebates_jade_desc: 'Was du in diesen Tagen auflädst, kommt zum Teil zurück.',
    rebates_goods: 'Dreingabe',
    rebates_goods_desc: 'Das Haus legt zu jeder Aufladung etwas dazu.',
    rebates_step: 'Lade insgesamt auf',
    rebates_spent: 'Gutscheine',
    vouchers_counter: 'Für Gutscheine',
    vouchers_counter_desc: 'Die Händler halten Wort und nehmen sie zurück.',
    ceremony_name: 'Sieben Laternen',
    ceremony_desc: 'Für jeden Tag, an dem du vorbeischaust, brennt eine.',
    ceremony_later: 'Morgen brennt die nächste Laterne',
  },
});

/**
 * Exists for the type checker alone and leaves nothing at run time. The keys are read off the
 * texts above, so adding a text there is enough to make its key known.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Gives each type a settings object of its own with the same chapter: from(10, 'seven_days',
 * 'seven_days_lv') becomes { seven_days: { chapter: 10 }, seven_days_lv: { chapter: 10 } }.
 * Without types it gives an empty object, which adds nothing when spread.
 */
const from = (chapter: number, ...types: string[]) =>
  Object.fromEntries(types.map((type) => [type, { chapter }]));

export default defineContent({
  texts,
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: {
        ...from(
          FROM.days,
          ...[TopButtonType.SEVEN_DAYS_CHAPTER, 'seven_days_lv', 'seven_days_cam', 'seven_days'],
        ),
        ...from(FROM.offers, TopButtonType.INCENTIVE, TopButtonType.REBATE),
      },
    },
  },
});
