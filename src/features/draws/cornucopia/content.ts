/*
 * Holds the texts of the bowl and the lottery in English and German and adds their keys to the
 * known text keys. Views and skins refer to them by key only, so a key renamed here must be
 * renamed there too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * The CornucopiaView_3_ texts are read by number from 1 until one is missing. A further line needs
 * the next number, 4, in both languages; after a gap it would not be reached.
 */
const texts = defineTexts({
  en_us: {
    cornucopia: 'Bowl of Plenty',
    cornucopia_day_1: 'Day 1',
    cornucopia_day_2: 'Day 2',
    cornucopia_day_3: 'Day 3',
    cornucopia_day_4: 'Day 4',
    // While nobody has found anything yet
    CornucopiaView_3_1: 'The bowl fills anew each day.',
    CornucopiaView_3_2: 'Four days, four treasures.',
    CornucopiaView_3_3: 'Come and look every day.',
    lottery: 'Lucky Numbers',
    lottery_great: 'For every fifth number',
    lottery_over: 'Until the next time',
    lottery_number: 'Your number',
    lottery_take: 'Take a number. It costs nothing.',
    lottery_thanks: 'Not this time. This is for taking part.',
    lottery_wait: 'The numbers are drawn when the time is over.',
    lottery_won: 'Your number has won!',
  },
  de_de: {
    cornucopia: 'Schale der Fülle',
    cornucopia_day_1: 'Tag 1',
    cornucopia_day_2: 'Tag 2',
    cornucopia_day_3: 'Tag 3',
    cornucopia_day_4: 'Tag 4',
    CornucopiaView_3_1: 'Die Schale füllt sich jeden Tag.',
    CornucopiaView_3_2: 'Vier Tage, vier Schätze.',
    CornucopiaView_3_3: 'Schau jeden Tag herein.',
    lottery: 'Glückszahlen',
    lottery_great: 'Für jede fünfte Zahl',
    lottery_over: 'Bis zum nächsten Mal',
    lottery_number: 'Deine Zahl',
    lottery_take: 'Nimm dir eine Zahl. Sie kostet nichts.',
    lottery_thanks: 'Diesmal nicht. Das hier ist fürs Mitmachen.',
    lottery_wait: 'Gezogen wird, wenn die Zeit um ist.',
    lottery_won: 'Deine Zahl hat gewonnen!',
  },
});

/**
 * Merges the keys into the shared interface, so they follow the table above without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
