/*
 * Contributes the texts, settings, templates and maps of the season boss. The beasts, their prizes
 * and their maps are built in sample.ts, while the wording and the damage stages stand here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { beastMaps, beastPrizes, beasts } from './sample.ts';

/**
 * Both languages carry the same keys. The {} in season_boss_time takes the formatted time that
 * SeasonBossView passes in, so a translation must keep it.
 */
const texts = defineTexts({
  en_us: {
    season_boss_time: 'Comes in {}',
    season_boss_best: 'Best hunters so far',
    season_boss_help:
      'Once a day, between its hours, the beast of the season comes to its map. Everybody fights it together, and the damage that you do counts for the throne.\n\nA team makes your blows stronger. When the beast has fallen it sleeps for a while, and comes back.',
    season_boss_left: 'Stays for',
    season_boss_stages: 'Damage',
    season_boss_prizes: 'Prizes',
    season_boss_tries: 'Challenges',
    season_trade: 'Claws',
    season_trade_text: 'What the beast left',
  },
  de_de: {
    season_boss_time: 'Kommt in {}',
    season_boss_best: 'Bisher beste Jäger',
    season_boss_help:
      'Jeden Tag kommt die Bestie der Saison zu ihrer Stunde auf ihre Karte. Alle kämpfen gemeinsam gegen sie, und dein Schaden zählt für den Thron.\n\nEine Gruppe macht deine Schläge stärker. Ist die Bestie gefallen, schläft sie eine Weile und kommt dann wieder.',
    season_boss_left: 'Bleibt noch',
    season_boss_stages: 'Schaden',
    season_boss_prizes: 'Preise',
    season_boss_tries: 'Versuche',
    season_trade: 'Krallen',
    season_trade_text: 'Was von ihr blieb',
  },
});

/**
 * Adds the keys above to the known text keys, for type checks only.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * In stages.ts the first 30 becomes a target of 300000 damage. A stage's position picks its prize,
 * 1209_1 to 1209_5, and the bit that marks it claimed, so a sixth stage needs a sixth prize, and
 * one put in between shifts those behind it.
 */
export default defineContent({
  // In units of ten thousand: a player of the first season gets half of the way in one fight.
  config: { SEASON_BOSS_CONFIG_STAGE_DAMAGE: [30, 80, 150, 400, 900] },
  templates: { seasonbosstemp: beasts, previewtemp: beastPrizes },
  maps: beastMaps,
  phrases: {
    de_de: {
      'Thunder Tiger': 'Donnertiger',
      'Noon Phoenix': 'Mittagsphönix',
      'River Qilin': 'Flussqilin',
      'Longnight Dragon': 'Drache der langen Nacht',
    },
  },
  texts,
});
