/*
 * Brings in the texts of the envelope window in English and German, together with the rows for its
 * tasks and letters. Texts that code asks for by key stand in `texts`. Sentences that stand in the
 * rows themselves are translated through `phrases`, where the English sentence is the key. A title
 * or letter reworded in the sample therefore needs the same rewording here, or its German is no
 * longer found.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { envelopeTasks, letters } from './sample.ts';

/**
 * The `{}` are filled by position, so a translation has to keep their number and order:
 * `envelope_luck` takes the finder first, then the Jade.
 */
const texts = defineTexts({
  en_us: {
    redenvelope_8: 'You found {} Jade!',
    envelope_entry: 'Envelope',
    envelope_title: 'Red Envelopes',
    envelope_found: 'Jade found',
    envelope_luck: '{} found {} Jade',
    envelope_no_luck: 'Who finds the most today?',
    envelope_refresh: 'New tasks in {}',
    envelope_reward: '{} × envelope',
    envelope_reward_vip: '{} × envelope, from VIP {}',
    envelope_open: 'Open an envelope',
    envelope_done: 'All tasks are done. Open what they brought, and come back for new ones!',
    envelope_done_all: 'All tasks are done. Open what they brought, today is the last day!',
    envelope_ends: 'The lanterns go out in {}',
    envelope_none: 'Tasks bring you the next envelope',
  },
  de_de: {
    redenvelope_8: 'Du hast {} Jade gefunden!',
    envelope_entry: 'Umschlag',
    envelope_title: 'Rote Umschläge',
    envelope_found: 'Gefundene Jade',
    envelope_luck: '{} fand {} Jade',
    envelope_no_luck: 'Wer findet heute am meisten?',
    envelope_refresh: 'Neue Aufgaben in {}',
    envelope_reward: '{} × Umschlag',
    envelope_reward_vip: '{} × Umschlag, ab VIP {}',
    envelope_open: 'Umschlag öffnen',
    envelope_done: 'Alle Aufgaben sind geschafft. Öffne, was sie brachten, und komm für neue wieder!',
    envelope_done_all: 'Alle Aufgaben sind geschafft. Öffne, was sie brachten, heute ist der letzte Tag!',
    envelope_ends: 'Die Laternen gehen aus in {}',
    envelope_none: 'Aufgaben bringen dir den nächsten Umschlag',
  },
});

/**
 * Merges the keys into the shared `TextKeys`, so the type checker knows a key once it is in
 * `texts`.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The letter has a numbered `{0}`, filled from the `params` of the mail.
 */
export default defineContent({
  templates: { tasktemp: envelopeTasks, noticetemp: letters },
  phrases: {
    de_de: {
      'Win 5 boss fights': 'Gewinne 5 Bosskämpfe',
      'Defeat 300 foes': 'Besiege 300 Gegner',
      'Smelt 20 pieces of gear': 'Schmilz 20 Ausrüstungsteile ein',
      'Win 30 boss fights': 'Gewinne 30 Bosskämpfe',
      'Your red envelopes': 'Deine roten Umschläge',
      'You had {0} envelopes left when the lanterns went out. We opened them for you.':
        'Als die Laternen ausgingen, hattest du noch {0} Umschläge. Wir haben sie für dich geöffnet.',
    },
  },
  texts,
});
