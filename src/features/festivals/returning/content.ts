/*
 * Gathers the data of the return in one place: texts, config tables, templates and translated
 * phrases. The numbers themselves come from `sample.ts` and the letters from `notices.ts`.
 * `GoBackManager` reads the four config tables by the same `ConfigConst` names, and the pages
 * build their rows from them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ConfigConst } from '#core/tables/ConfigConst';
import { letters } from './notices.ts';
import { amounts, boxes, DAYS, packs, previews, tasks } from './sample.ts';

/**
 * Both languages hold the same keys. A `{}` marks where a value goes, such as the amount in
 * `returning_amount`, so a translation may move it but has to keep it.
 */
const texts = defineTexts({
  en_us: {
    returning_amount: 'Recharge {}',
    returning_bought: 'Yours',
    returning_charge: 'Recharge',
    returning_days: 'Days',
    returning_dig: 'Let her dig',
    returning_digs: 'She remembers a place: {}',
    returning_done: 'All done: it is as if you had never been away.',
    returning_entry: 'Return',
    returning_fox: 'She waited for you',
    returning_packs: 'Packs',
    returning_present: 'A present, because you are back',
    returning_share: 'Share',
    returning_tasks: 'Tasks',
    returning_title: 'Welcome Back',
    returning_tomorrow: 'Tomorrow she will remember another place',
    returning_trail: 'Trail',
    returning_trail_rules: 'While you were away, the fox has buried things along her trail.',
    returning_turned_in: 'Turn in tasks: every few of them open a box',
  },
  de_de: {
    returning_amount: 'Lade {} auf',
    returning_bought: 'Gehört dir',
    returning_charge: 'Aufladen',
    returning_days: 'Tage',
    returning_dig: 'Lass sie graben',
    returning_digs: 'Ihr fällt eine Stelle ein: {}',
    returning_done: 'Alles erledigt: als wärst du nie fort gewesen.',
    returning_entry: 'Heimkehr',
    returning_fox: 'Sie hat auf dich gewartet',
    returning_packs: 'Pakete',
    returning_present: 'Ein Geschenk, weil du wieder da bist',
    returning_share: 'Teilen',
    returning_tasks: 'Aufgaben',
    returning_title: 'Willkommen zurück',
    returning_tomorrow: 'Morgen fällt ihr eine andere Stelle ein',
    returning_trail: 'Fährte',
    returning_trail_rules: 'Während du fort warst, hat die Füchsin entlang ihrer Fährte Dinge vergraben.',
    returning_turned_in: 'Gib Aufgaben ab: Alle paar öffnen eine Kiste',
  },
});

/**
 * Lets the compiler check these keys wherever a text is asked for by name.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The first config entry is a pair: the login page makes its rows from the days, the recharge page
 * from the number of amounts. That number is the length of `amounts`, so a list of 6 gives rows 1
 * to 6 and a new amount gets its row without further change. Phrases are keyed by the English
 * sentence itself rather than by a short name, so the wording there must stay the same as where it
 * is used.
 */
export default defineContent({
  texts,
  config: {
    [ConfigConst.GOBACK_CONFIG]: [DAYS, amounts.length],
    [ConfigConst.GOBACK_RECHARGE]: amounts,
    [ConfigConst.GOBACK_TASK]: boxes,
    [ConfigConst.OLD_PLAYERS_RETURN]: packs,
  },
  templates: { tasktemp: tasks, noticetemp: letters, previewtemp: previews },
  phrases: {
    de_de: {
      'Clear {} stages of the road': 'Räume {} Abschnitte der Straße',
      'Left on the way home': 'Auf dem Heimweg liegen geblieben',
      'You had earned this since your return. The fox has carried it after you.':
        'Das hast du dir seit deiner Rückkehr verdient. Die Füchsin hat es dir nachgetragen.',
      'Your comeback gift': 'Dein Rückkehrgeschenk',
      'How good that you are back! This is from all of us.':
        'Wie schön, dass du wieder da bist! Das ist von uns allen.',
    },
  },
});
