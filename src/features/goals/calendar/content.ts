/*
 * Gathers the content of the calendar: the sample entries as the `DAY_CALENDAR` table, the
 * pictures for the entries, the labels in English and German, and German wording for the phrases
 * of the sample. The keys of `SIGNS` repeat those of `today` in sample.ts, and the keys of
 * `phrases` repeat its English texts letter for letter. So a reworded or added entry there needs
 * the same change here.
 */
import { calendarPictures } from '#content/calendar';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { today } from './sample.ts';

/**
 * Both languages carry the same six keys. The type of this table also feeds `TextKeys` below, so a
 * key added here becomes known to the type checker as well.
 */
const texts = defineTexts({
  en_us: {
    calendar_entry: 'Calendar',
    calendar_over: 'Over',
    calendar_server_day: 'Day of this server:',
    calendar_title: 'Calendar',
    calendar_today: 'Today',
    calendar_week: 'This week',
  },
  de_de: {
    calendar_entry: 'Kalender',
    calendar_over: 'Vorbei',
    calendar_server_day: 'Tag dieses Servers:',
    calendar_title: 'Kalender',
    calendar_today: 'Heute',
    calendar_week: 'Diese Woche',
  },
});

declare module '#core/text/textKeys' {
  // Merging is for types alone and changes nothing at run time.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** What stands for each entry. */
const SIGNS: Record<string, string> = {
  '3_1': 'bell',
  '3_2': 'hourglass',
  '5_1': 'bag',
  '5_2': 'tag',
  '6_1': 'gate',
  '6_2': 'gate',
  '7_1': 'chest',
};

/**
 * Each sign yields an object of pictures, and `Object.assign` merges them into one; of two equal
 * picture keys the later wins. Palace entries get their keys by counting, and signs stand ready
 * for `6_1` and `6_2`.
 */
export default defineContent({
  constants: { StaticData: { DAY_CALENDAR: today } },
  pictures: Object.assign({}, ...Object.entries(SIGNS).map(([key, sign]) => calendarPictures(key, sign))),
  phrases: {
    de_de: {
      'A round every four hours': 'Alle vier Stunden eine Runde',
      'Treasure Heaven': 'Schatzhimmel',
      'Four chests a round, and a prize for the richest':
        'Vier Truhen je Runde, und ein Preis für die Reichsten',
      'First Bell': 'Erste Glocke',
      'A new day, a new gift for signing in': 'Neuer Tag, neues Geschenk fürs Anmelden',
      'A new day: sign in!': 'Ein neuer Tag: Melde dich an!',
      'Full Shelves': 'Volle Regale',
      'All goods of the week are back': 'Alle Waren der Woche sind wieder da',
      'The shelves are full again!': 'Die Regale sind wieder voll!',
      'Last Shelves': 'Letzte Regale',
      'The last chance for the goods of this week': 'Die letzte Gelegenheit für die Waren dieser Woche',
      'The last goods of the week!': 'Die letzten Waren der Woche!',
      'Jade Palace': 'Jadepalast',
      'A prize for each token and boss': 'Ein Preis für jede Marke und jeden Boss',
      'The Jade Palace is open!': 'Der Jadepalast ist offen!',
      'Last Bell': 'Letzte Glocke',
      'What you have earned today, before it is gone': 'Was du heute verdient hast, bevor es verfällt',
      'Claim what is left of the day!': 'Hol ab, was vom Tag noch übrig ist!',
    },
  },
  texts,
});
