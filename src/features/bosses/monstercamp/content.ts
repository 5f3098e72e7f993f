/*
 * Gathers what the camps need as data into one object for defineContent: texts, templates,
 * settings, maps, a calendar entry and help. Lairs and devils come as plain rows from sample.ts,
 * and mapsOf turns them into map entries. The hours of the hunt are written once and used twice,
 * for the calendar and for the config, so that the announced time and the configured one can't
 * drift apart.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { warMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { Camp } from './rules.ts';
import { config, devils, inner, mapOf, mapOfLair, outer, phrases, previews, templates } from './sample.ts';

/**
 * Both languages hold the same keys, so a new text belongs in both blocks. Skins, tabs and views
 * name these keys as strings, such as camps_inner for the label of a tab. The rules are plain
 * prose without placeholders: when, say, the number of lairs for fighting together changes, the
 * sentence has to be changed by hand in either language. A \n starts a new paragraph.
 */
const texts = defineTexts({
  en_us: {
    camps_title: 'Boss Camps',
    camps_inner: 'Mountains',
    camps_outer: 'Far Peaks',
    camps_devil: 'Devils',
    camps_exit: 'Leave this map now? Whoever isn’t here when a boss falls gets nothing of it.',
    camps_luck: 'Lucky finds today',
    camps_spoils: 'What lies there',
    camps_weak: 'You are not strong enough for this lair',
    camps_no_devil: 'No devil is here now',
    camps_for_all: 'For everybody who strikes it',
    camps_for_owner: 'For its owner',
    camps_last_owners: 'Took them last',
    camps_beaten: 'It has fallen. The next hunt brings it back.',
    camps_auction: 'Auction',
    camps_yours: 'It was yours!',
    camps_fallen: 'It has fallen',
    camps_over: 'The hunt is over',
    camps_lucky: 'A lucky boss has come',
    camps_lucky_note: 'It carries the find of the day.',
    camps_inner_rules:
      'In the first three lairs all fight together, and everybody who strikes a boss has his share. A team makes you stronger.\nHigher up a boss belongs to whoever strikes it first, until somebody lets him fall. The last owner wins the spoils.\nFallen bosses come back soon. Some of them are lucky: they carry the find of the day, too. You can win a few of these each day.',
    camps_outer_rules:
      'Beyond the pass everybody fights for himself and his family. A boss belongs to whoever strikes it first, until somebody lets him fall. The last owner wins the spoils.\nFallen bosses come back soon. Some of them are lucky: they carry the find of the day, too.\nNobody comes to the Bridge of Names without a god at his side.',
  },
  de_de: {
    camps_title: 'Bosslager',
    camps_inner: 'Berge',
    camps_outer: 'Ferne Gipfel',
    camps_devil: 'Teufel',
    camps_exit: 'Diese Karte jetzt verlassen? Wer fehlt, wenn ein Boss fällt, bekommt nichts davon.',
    camps_luck: 'Glücksfunde heute',
    camps_spoils: 'Was dort liegt',
    camps_weak: 'Für diese Höhle bist du noch nicht stark genug',
    camps_no_devil: 'Gerade ist kein Teufel hier',
    camps_for_all: 'Für alle, die ihn treffen',
    camps_for_owner: 'Für seinen Besitzer',
    camps_last_owners: 'Letzte Sieger',
    camps_beaten: 'Er ist gefallen. Zur nächsten Jagd kommt er wieder.',
    camps_auction: 'Auktion',
    camps_yours: 'Er war deiner!',
    camps_fallen: 'Er ist gefallen',
    camps_over: 'Die Jagd ist vorbei',
    camps_lucky: 'Ein Glücksboss ist da',
    camps_lucky_note: 'Er trägt den Fund des Tages bei sich.',
    camps_inner_rules:
      'In den ersten drei Höhlen kämpfen alle zusammen, und wer einen Boss trifft, hat seinen Anteil. Eine Gruppe macht dich stärker.\nWeiter oben gehört ein Boss dem, der ihn zuerst trifft, bis jemand diesen fällt. Der letzte Besitzer gewinnt die Beute.\nGefallene Bosse kommen bald wieder. Manche bringen Glück: Sie tragen auch den Fund des Tages bei sich. Ein paar davon kannst du jeden Tag gewinnen.',
    camps_outer_rules:
      'Hinter dem Pass kämpft jeder für sich und seine Familie. Ein Boss gehört dem, der ihn zuerst trifft, bis jemand diesen fällt. Der letzte Besitzer gewinnt die Beute.\nGefallene Bosse kommen bald wieder. Manche bringen Glück: Sie tragen auch den Fund des Tages bei sich.\nZur Namensbrücke kommt niemand ohne einen Gott an seiner Seite.',
  },
});

/**
 * Merges the keys of this feature into the shared TextKeys interface, so that code typed by that
 * interface knows them. It exists for the type checker and leaves nothing at run time.
 */
declare module '#core/text/textKeys' {
  // The keys are derived from the texts themselves. A text added above is known here at once, and
  // one taken away makes its typed uses fail to compile.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Turns rows into an object keyed by map number. Two rows with the same number would leave just
 * the later one, since Object.fromEntries overwrites, so the numbers must be distinct within a
 * call. The places are the number of bosses for a lair and 1 for a devil. The const on exit keeps
 * the literal type true, where a plain boolean would be too wide for a type that asks for true.
 */
const mapsOf = (rows: readonly (readonly [map: number, type: number, places: number, land: number])[]) =>
  Object.fromEntries(
    rows.map(([map, type, places, land]) => [
      map,
      { ...warMap(map, type, places, land), exit: true as const },
    ]),
  );

/** Beginning and length, in seconds. Not at noon, when so much else begins. */
const devilHours = [
  [46_800, 1800],
  [75_600, 1800],
] as const;

/**
 * The config takes the hours as beginning and length, the calendar as beginning and end: 46,800
 * and 1800 become 46,800 to 48,600, which is 13:00 to 13:30, and the second hunt runs from 21:00
 * to 21:30. Order matters where objects are spread: the hours come after the sample config and win
 * over a value there, and a devil's map would replace a lair's with the same number. Devils are
 * numbered from 1, hence index + 1.
 */
export default defineContent({
  calendar: {
    devils: {
      name: 'Devil Hunt',
      brings: 'Whoever strikes a devil has his share, its owner the best of it',
      sign: 'skull',
      hours: devilHours.map(([from, length]) => [from, from + length]),
    },
  },
  texts,
  templates: { ...templates, previewtemp: previews },
  config: {
    ...config,
    YS_MOUNTAIN_RANGE_OPEN_TIME: devilHours,
  },
  maps: {
    ...mapsOf(
      [...inner, ...outer].map((lair) => [mapOfLair(lair), lair.type, lair.bosses.length, lair.land]),
    ),
    ...mapsOf(devils.map(({ land }, index) => [mapOf(Camp.DEVIL, index + 1), Camp.DEVIL, 1, land])),
  },
  json: {
    desc_json: {
      [HelpType.MONSTER_DEVIL]:
        'Twice a day devils come to the mountains, and families hunt them. A devil belongs to whoever strikes it first, until somebody lets him fall. Once it has fallen, the last owner has the best of it, and everybody who has struck it has his share.\nGreater devils are for families of a higher grade. What families win together is sold at the auction.',
    },
    'desc_json@de_de': {
      [HelpType.MONSTER_DEVIL]:
        'Zweimal am Tag kommen Teufel in die Berge, und Familien jagen sie. Ein Teufel gehört dem, der ihn zuerst trifft, bis jemand diesen fällt. Ist er gefallen, bekommt der letzte Besitzer das Beste, und alle, die ihn getroffen haben, haben ihren Anteil.\nGrößere Teufel sind für Familien von höherem Grad. Was Familien gemeinsam gewinnen, wird bei der Auktion verkauft.',
    },
  },
  phrases: {
    de_de: {
      'Devil Hunt': 'Teufelsjagd',
      'Whoever strikes a devil has his share, its owner the best of it':
        'Wer einen Teufel trifft, hat seinen Anteil, sein Besitzer das Beste',
      ...phrases,
      'I could use a hand here: {}. Who comes?': 'Ich könnte hier Hilfe brauchen: {}. Wer kommt?',
    },
  },
});
