/*
 * Collects the fixed content of the family boss: its templates, its map, the help page and all
 * wording in English and German. The records come from sample.ts, and the map's keys from
 * scene.ts, which the proxy and the feature use too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { bosses, letters, previews } from './sample.ts';
import { GHOST_MAP, GHOST_MAP_ID } from './scene.ts';

/**
 * Each {} takes a value: ghost_bonus with 12.5 reads "Damage +12.5%". Both languages need the same
 * keys and the same slots.
 */
const texts = defineTexts({
  en_us: {
    ghost_points: 'Call points of the family',
    ghost_part: 'For every fight',
    ghost_family: 'For all who struck it, once it falls',
    ghost_quiet: 'All is quiet. Gifts to the family wake the next one.',
    ghost_strikers: 'Strikers',
    ghost_families: 'Families',
    ghost_beaten: '{} beaten',
    ghost_bonus: 'Damage +{}%',
  },
  de_de: {
    ghost_points: 'Rufpunkte der Familie',
    ghost_part: 'Für jeden Kampf',
    ghost_family: 'Für alle, die ihn trafen, sobald er fällt',
    ghost_quiet: 'Alles ist still. Gaben an die Familie wecken den nächsten.',
    ghost_strikers: 'Kämpfer',
    ghost_families: 'Familien',
    ghost_beaten: '{} besiegt',
    ghost_bonus: 'Schaden +{}%',
  },
});

/**
 * Adds the keys above to the known text keys, so one that is removed there is no longer known here
 * either.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The help page states three fights a day as plain text, while the view reads its number of
 * attacks from the config; if the config changes, both languages of the page have to follow. The
 * phrases are keyed by the English wording itself. Whoever changes a boss's name or a sentence of
 * a letter must change the key here as well, or the German text is no longer found. Slots such as
 * {0} have to stay in the translation.
 */
export default defineContent({
  templates: { familyghostboss: bosses, previewtemp: previews, noticetemp: letters },
  maps: { [GHOST_MAP_ID]: arenaMap(GHOST_MAP_ID, GHOST_MAP, 7) },
  json: {
    desc_json: {
      [HelpType.FAMILYGHOST_BOSS]:
        'A ghost haunts the house of your family. Each member may fight it three times a day, for a minute each; what it loses stays lost until it falls.\nEvery fight is rewarded. Once the ghost falls, all who have struck it share what it guarded: the more stars, the more.\nThe more relatives take part, the harder all of you strike. The drum inspires everybody for the whole fight.\nWhat members give to the family wakes the next ghost.',
    },
    'desc_json@de_de': {
      [HelpType.FAMILYGHOST_BOSS]:
        'Ein Geist spukt im Haus deiner Familie. Jedes Mitglied darf ihn dreimal am Tag je eine Minute lang bekämpfen; was er verliert, bleibt verloren, bis er fällt.\nJeder Kampf wird belohnt. Fällt der Geist, teilen alle, die ihn getroffen haben, was er bewachte: je mehr Sterne, desto mehr.\nJe mehr Verwandte mitmachen, desto härter schlagt ihr alle zu. Die Trommel feuert jeden für den ganzen Kampf an.\nWas Mitglieder der Familie geben, weckt den nächsten Geist.',
    },
  },
  phrases: {
    de_de: {
      'Weeping Lantern': 'Weinende Laterne',
      'Drowned Bride': 'Ertrunkene Braut',
      'Pale Magistrate': 'Bleicher Magistrat',
      'Marsh Empress': 'Kaiserin des Moors',
      'King of Nobody': 'König von Niemand',
      'The ghost is gone': 'Der Geist ist fort',
      'Your family has beaten {0}. This is your share.':
        'Deine Familie hat {0} besiegt. Das ist dein Anteil.',
      '{} haunts the family. Come and help us!': '{} sucht die Familie heim. Komm und hilf uns!',
    },
  },
  texts,
});
