/*
 * Gathers what this feature adds to the game's content: labels and rules in English and German,
 * the notices from `sample.ts`, and the help for the second race. The texts are defined first,
 * because both their key types and the help entries are derived from them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { noticePhrases, notices } from './sample.ts';

/**
 * Both languages carry the same keys. The rules repeat times that are set in code: the hour before
 * the end is `CLOSED`, and 23:00 is `DAY_CLOSES` in `entries.ts`. Whoever changes one of these has
 * to change the sentences here too.
 */
const texts = defineTexts({
  en_us: {
    soaring_second_entry: 'Moonrise',
    soaring_title: 'Soaring',
    soaring_race: 'Race',
    soaring_reward: 'Next on your way',
    soaring_taken: 'Taken',
    soaring_again: 'Refresh',
    soaring_clouds: 'Race to the Clouds',
    soaring_clouds_rules:
      'Whoever practises rises: each of your training notes that you use up counts.\nThe race closes an hour before its end. Places bring prizes by mail, and your own way has rewards for everybody.',
    soaring_clouds_goal: 'To the ninth heaven',
    soaring_day: 'Race of the Day',
    soaring_day_rules:
      'Every day something else counts, until {23:00}. Then the prizes go out by mail, and everybody starts on the ground again.',
    soaring_day_goal: 'Highest before {23:00}',
    soaring_moon: 'Behind the Moon',
    soaring_moon_rules:
      'Enchanting opens the moon gates: each stone that you spend counts.\nThe race closes an hour before its end.',
    soaring_moon_goal: 'Through all gates',
    soaring_moon_shop: 'Stall',
    soaring_moon_offers: 'Offers',
  },
  de_de: {
    soaring_second_entry: 'Mondtor',
    soaring_title: 'Aufstieg',
    soaring_race: 'Rennen',
    soaring_reward: 'Als Nächstes für dich',
    soaring_taken: 'Geholt',
    soaring_again: 'Neu laden',
    soaring_clouds: 'Rennen zu den Wolken',
    soaring_clouds_rules:
      'Wer übt, steigt auf: Jedes Übungsblatt, das du verbrauchst, zählt.\nDas Rennen schließt eine Stunde vor seinem Ende. Die Plätze bringen Preise per Post, und auf deinem eigenen Weg gibt es Belohnungen für alle.',
    soaring_clouds_goal: 'In den neunten Himmel',
    soaring_day: 'Rennen des Tages',
    soaring_day_rules:
      'Jeden Tag zählt etwas anderes, bis {23:00} Uhr. Dann kommen die Preise per Post, und alle beginnen wieder am Boden.',
    soaring_day_goal: 'Am höchsten vor {23:00} Uhr',
    soaring_moon: 'Hinter dem Mond',
    soaring_moon_rules:
      'Verzaubern öffnet die Mondtore: Jeder Stein, den du ausgibst, zählt.\nDas Rennen schließt eine Stunde vor seinem Ende.',
    soaring_moon_goal: 'Durch alle Tore',
    soaring_moon_shop: 'Stand',
    soaring_moon_offers: 'Angebote',
  },
});

/**
 * Merges the keys above into the global list of text keys, so a key added to `texts` is known to
 * the type checker without a second entry.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The moon rules are published twice, as a text and under the help type that `SoaringTwoView.help`
 * passes to its frame, both from the same string. The phrases use the English notice as key for
 * the German one; both come from one table, so they can't drift apart.
 */
export default defineContent({
  texts,
  templates: { noticetemp: notices },
  json: {
    desc_json: { [HelpType.SOARINGTWO]: texts.en_us.soaring_moon_rules },
    'desc_json@de_de': { [HelpType.SOARINGTWO]: texts.de_de.soaring_moon_rules },
  },
  phrases: { de_de: noticePhrases },
});
