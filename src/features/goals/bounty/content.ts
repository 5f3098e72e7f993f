/*
 * Feeds the bounty board's data into the game: the rows of the bountyordertemp table, the map for
 * duels, and the texts. Keyed texts come in English and German. The titles and descriptions of the
 * rows are plain English instead, and their German is found under the English sentence itself.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { duelMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { bounties } from './sample/templates.ts';
import { BOUNTY_MAP } from './scene.ts';

const { PAYTASK_MAP_ID } = StaticData;
const CANYON = 14;

const texts = defineTexts({
  en_us: {
    bounty_choose: 'Choose a task',
    bounty_left: 'Left today',
    bounty_name: '{}Name',
    bounty_published: 'On the board',
    bounty_scene: 'Help Wanted',
    bounty_search: 'Search',
    bounty_taken: 'Taken',
    bounty_to_publish: 'To publish today',
    bounty_won: 'Your reward waits at the board.',
    paytask_tips17: 'Somebody has already taken this bounty',
    paytask_tips18: 'Another bounty of this kind is still on the board',
  },
  de_de: {
    bounty_choose: 'Aufgabe wählen',
    bounty_left: 'Heute übrig',
    bounty_name: '{}Name',
    bounty_published: 'Hängt aus',
    bounty_scene: 'Hilfe gesucht',
    bounty_search: 'Suchen',
    bounty_taken: 'Vergeben',
    bounty_to_publish: 'Heute auszuschreiben',
    bounty_won: 'Deine Belohnung wartet an der Tafel.',
    paytask_tips17: 'Diesen Auftrag hat schon jemand angenommen',
    paytask_tips18: 'Ein anderer Auftrag dieser Art hängt noch aus',
  },
});

/**
 * Merges the keys of both languages' texts into the shared interface, so a key added above needs
 * no second declaration here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * A phrase key has to equal the English string in sample/templates.ts letter for letter, with its
 * {}; after a change on one side only, the German no longer belongs to any row. The map is made
 * with BOUNTY_MAP, the same constant under which feature.ts registers the duel.
 */
export default defineContent({
  templates: { bountyordertemp: bounties },
  maps: { [PAYTASK_MAP_ID]: duelMap(PAYTASK_MAP_ID, BOUNTY_MAP, CANYON) },
  phrases: {
    de_de: {
      'Boss Hunt': 'Bossjagd',
      'Bosses to be beaten: {}. Their whetstones are mine.':
        'Zu besiegende Bosse: {}. Ihre Wetzsteine gehören mir.',
      'Great Boss Hunt': 'Große Bossjagd',
      'Rebirth bosses to be beaten: {}. Their whetstones are mine.':
        'Bosse für Wiedergeborene: {}. Ihre Wetzsteine gehören mir.',
      Whetstones: 'Wetzsteine',
      'Whetstones wanted: {}': 'Gesuchte Wetzsteine: {}',
      'Pages of training notes wanted: {}': 'Gesuchte Seiten Übungsnotizen: {}',
      'Companion tea wanted: {}': 'Gesuchter Gefährtentee: {}',
      'Sword Blooms': 'Schwertblüten',
      'Sword spirit blooms wanted: {}': 'Gesuchte Schwertgeistblüten: {}',
      Duel: 'Zweikampf',
      'Beat {} in a duel.': 'Besiege {} im Zweikampf.',
    },
  },
  texts,
});
