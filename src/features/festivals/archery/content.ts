/*
 * Brings together the words and tables of the archery range: interface texts in two languages, the
 * tasks and box contents built in `sample.ts`, the help page and the translated task titles.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { arrowTasks, boxContents } from './sample.ts';

/**
 * Both languages need the same keys. The two gaps in `archery_arrows` are filled in order, first
 * the colour and then the number.
 */
const texts = defineTexts({
  en_us: {
    archery_arrows: "Arrows <font color='{}'>{}</font>",
    archery_caught: 'A Caught Box',
    archery_entry: 'Archery',
    archery_open: 'Open',
    archery_ready: 'Ready',
    archery_shoot: 'Shoot',
    archery_title: 'Archery Range',
  },
  de_de: {
    archery_arrows: "Pfeile <font color='{}'>{}</font>",
    archery_caught: 'Gefangene Kiste',
    archery_entry: 'Bogen',
    archery_open: 'Öffnen',
    archery_ready: 'Bereit',
    archery_shoot: 'Schießen',
    archery_title: 'Schießstand',
  },
});

declare module '#core/text/textKeys' {
  // Makes the keys above known to the typed text lookup, so a new text needs no second entry here.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are keyed by the whole English title from `TASKS`, so changing a title there means
 * changing it here. The two hours in the help are `WAIT` written out.
 */
export default defineContent({
  texts,
  templates: { tasktemp: arrowTasks, previewtemp: boxContents },
  json: {
    desc_json: {
      [HelpType.ARCHERY_INFO]:
        'Tap where the arrow shall fly: it takes its time, and so do the boxes.\nSmall boxes open at once. Golden and red ones are caught, and open after two hours.\nWhoever has opened enough boxes finds the way to the next range.',
    },
    'desc_json@de_de': {
      [HelpType.ARCHERY_INFO]:
        'Tippe dorthin, wohin der Pfeil fliegen soll: Er braucht seine Zeit, und die Kisten auch.\nKleine Kisten öffnen sich sofort. Goldene und rote werden gefangen und öffnen sich nach zwei Stunden.\nWer genug Kisten geöffnet hat, findet den Weg zum nächsten Stand.',
    },
  },
  phrases: {
    de_de: {
      'Win 3 boss fights for the range': 'Gewinne 3 Bosskämpfe für den Schießstand',
      'Beat 100 monsters for the range': 'Besiege 100 Monster für den Schießstand',
      'Smelt 10 pieces of gear for the range': 'Schmilz 10 Ausrüstungsteile für den Schießstand ein',
    },
  },
});
