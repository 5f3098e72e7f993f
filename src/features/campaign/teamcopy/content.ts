/*
 * Registers the sample copy, its prizes, its map and its texts in English and German. Numbers and
 * names come from scene.ts and sample.ts, so that the same ids are used throughout.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { teamCopy, teamMap, teamPrizes } from './sample.ts';
import { TEAM_COPY, TEAM_COPY_MAP } from './scene.ts';

/**
 * Both languages carry the same keys. The braces mark where a value goes: team_wave with 7 reads
 * “Wave 7”.
 */
const texts = defineTexts({
  en_us: {
    team_best: 'Furthest wave',
    team_match: 'Looking for company …',
    team_mvp: 'Best of all: {}',
    team_tab: 'Waves',
    team_together: 'Friends who tap “Enter” in the next ten seconds come with you.',
    team_wave: 'Wave {}',
    team_waves: 'Storm Pass',
  },
  de_de: {
    team_best: 'Weiteste Welle',
    team_match: 'Wer kommt mit? …',
    team_mvp: 'Am besten: {}',
    team_tab: 'Wellen',
    team_together: 'Freunde, die in den nächsten zehn Sekunden auf „Eintreten“ tippen, kommen mit.',
    team_wave: 'Welle {}',
    team_waves: 'Sturmpass',
  },
});

/**
 * Adds the keys above to those the text functions know by type.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The preview key becomes '22_1', matching the kind and the 1 that TeamCopyFrame asks for. The
 * phrases are keyed by the English wording itself, so a name changed in sample.ts needs the same
 * change here or loses its German form.
 */
export default defineContent({
  templates: { othercamp: [teamCopy], previewtemp: { [`${TEAM_COPY}_1`]: teamPrizes } },
  maps: { [teamMap]: arenaMap(teamMap, TEAM_COPY_MAP) },
  phrases: {
    de_de: {
      'Fight through waves with a team': 'Kämpfe mit anderen gegen die Wellen',
      'Storm Pass': 'Sturmpass',
      'Rain Runner': 'Regenläufer',
      'Thunder Hide': 'Donnerschwarte',
      'Hail Wing': 'Hagelflügel',
      'Gale Stripe': 'Böenstreif',
      'Flood Shell': 'Flutpanzer',
      'Eye of the Storm': 'Auge des Sturms',
    },
  },
  texts,
});
