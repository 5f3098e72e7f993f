/*
 * Gathers what the ark adds to the game as data: texts in two languages, calendar entries,
 * templates, maps and German phrases. The hours come from the config and the map ids from
 * StaticData, so neither is repeated here. The texts are declared first because both the type
 * declaration and the export build on them.
 */
import { daysOf } from '#content/calendar';
import config from '#content/config/values';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap, warMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';
import { TOWERS } from '../fairyland/scene.ts';
import { ARK_MAP } from './rules.ts';
import { demons, letters, previews } from './sample.ts';

/**
 * Both languages hold the same keys, and an addition to one belongs in the other. Empty braces
 * take the arguments of the call in order: ark_wave with 7 reads "Wave 7". The keys ark_day_1 to
 * ark_day_7 are put together in InvadeStageItem from the number of the weekday, so a search for
 * the full key won't find that use. The stage names double as labels in the skins.
 */
const texts = defineTexts({
  en_us: {
    ark_title: 'The Ark',
    ark_entry: 'Ark',
    ark_name: 'The ark between ice and fire',
    ark_siege: 'Siege',
    ark_supports: 'Supports',
    ark_war: 'Camp War',
    ark_worship: 'Heroes',
    ark_day_1: 'Mon',
    ark_day_2: 'Tue',
    ark_day_3: 'Wed',
    ark_day_4: 'Thu',
    ark_day_5: 'Fri',
    ark_day_6: 'Sat',
    ark_day_7: 'Sun',
    ark_weekend: 'Sat to Thu',
    ark_quiet: 'No demon is in sight. They come on {4@20:00} at {20:00}.',
    ark_held: 'Your family has held against {} {wave|waves} this week.',
    ark_wave: 'Wave {}',
    ark_rewards: 'Wave Rewards',
    ark_families: 'Families at the Ark',
    ark_fighters: 'Who Goes to War',
    ark_points: '{} {point|points}',
    ark_inspired: 'No drum beats louder.',
    ark_next: 'Next beat: +{}%',
    ark_greater: 'A herald comes!',
    ark_hero: 'Hero',
    ark_heroes: 'They won the last war',
    ark_worships: 'Worships left: {}',
    ark_bow: 'Worship',
    ark_go: 'To the Ark',
    ark_rules:
      '{4@20:00}, {20:00}: demons besiege the ark for an hour. Hold it with your family: each relative there makes all of you stronger, and every wave counts for the rewards.\nUntil {5@20:00}, {20:00}, everybody may back one of two camps. The weaker one pays more.\n{5@20:00}, {20:00}: the best defenders fight each other for the ark, red against blue.\nAt the weekend the realm worships the hero of the war.',
  },
  de_de: {
    ark_title: 'Die Arche',
    ark_entry: 'Arche',
    ark_name: 'Die Arche zwischen Eis und Feuer',
    ark_siege: 'Belagerung',
    ark_supports: 'Einsätze',
    ark_war: 'Lagerkrieg',
    ark_worship: 'Helden',
    ark_day_1: 'Mo',
    ark_day_2: 'Di',
    ark_day_3: 'Mi',
    ark_day_4: 'Do',
    ark_day_5: 'Fr',
    ark_day_6: 'Sa',
    ark_day_7: 'So',
    ark_weekend: 'Sa bis Do',
    ark_quiet: 'Kein Dämon in Sicht. Sie kommen am {4@20:00} um {20:00} Uhr.',
    ark_held: 'Deine Familie hat diese Woche {} {Welle|Wellen} standgehalten.',
    ark_wave: 'Welle {}',
    ark_rewards: 'Wellenpreise',
    ark_families: 'Familien an der Arche',
    ark_fighters: 'Wer in den Krieg zieht',
    ark_points: '{} {Punkt|Punkte}',
    ark_inspired: 'Keine Trommel schlägt lauter.',
    ark_next: 'Nächster Schlag: +{}%',
    ark_greater: 'Ein Herold kommt!',
    ark_hero: 'Held',
    ark_heroes: 'Sie siegten zuletzt',
    ark_worships: 'Verehrungen übrig: {}',
    ark_bow: 'Verehren',
    ark_go: 'Zur Arche',
    ark_rules:
      '{4@20:00}, {20:00} Uhr: Dämonen belagern die Arche eine Stunde lang. Halte sie mit deiner Familie: Jeder Verwandte dort macht euch alle stärker, und jede Welle zählt für die Preise.\nBis {5@20:00}, {20:00} Uhr, dürfen alle auf eines von zwei Lagern setzen. Das schwächere zahlt mehr.\n{5@20:00}, {20:00} Uhr: Die besten Verteidiger kämpfen um die Arche, Rot gegen Blau.\nAm Wochenende verehrt das Reich den Helden des Krieges.',
  },
});

/**
 * Merges the keys above into the shared TextKeys, so that a misspelt key fails in the type check
 * instead of on the screen.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Short names for the two map ids, which serve below both as keys of the maps and as arguments to
 * their builders.
 */
const { DEMONS_INVADE_MAP_ID: SIEGE, DEMONS_INVADE_PVP_MAP_ID: WAR } = StaticData;

/**
 * Read by position: start and end of the siege, then start and end of the war. Another order in
 * the config would swap the calendar entries without an error.
 */
const [siege, siegeEnd, war, warEnd] = config.ICE_FIRE_SONG_TIME;

/**
 * The German phrases are keyed by the English sentence itself, so a change to a name or a line in
 * the calendar has to be made in its key as well. The names of the demons are added from their own
 * table, each with its German form. In the war map, exit stands after the spread and therefore
 * wins over whatever warMap sets.
 */
export default defineContent({
  calendar: {
    ark_siege: {
      name: 'Siege of the Ark',
      brings: 'Every wave that your family holds counts',
      sign: 'fire-bowl',
      hours: daysOf(siege, siegeEnd),
    },
    ark_war: {
      name: 'War for the Ark',
      brings: 'The best defenders, red against blue',
      sign: 'shield',
      hours: daysOf(war, warEnd),
    },
  },
  templates: { previewtemp: previews, noticetemp: letters },
  // Snow first, then embers.
  maps: {
    [SIEGE]: arenaMap(SIEGE, ARK_MAP, 12),
    [WAR]: { ...warMap(WAR, SceneType.FAIRYLAND, TOWERS, 16), exit: true },
  },
  phrases: {
    de_de: {
      'Siege of the Ark': 'Belagerung der Arche',
      'Every wave that your family holds counts': 'Jede Welle zählt, die deine Familie hält',
      'War for the Ark': 'Krieg um die Arche',
      'The best defenders, red against blue': 'Die besten Verteidiger, Rot gegen Blau',
      ...Object.fromEntries(demons.map(({ name, german }) => [name, german])),
      'The camp war': 'Der Lagerkrieg',
      'The camp that you have backed holds the ark. This is your payout.':
        'Das Lager, auf das du gesetzt hast, hält die Arche. Das ist dein Gewinn.',
      'The camp that you have backed has lost the ark. Next week the odds are new.':
        'Das Lager, auf das du gesetzt hast, hat die Arche verloren. Nächste Woche sind die Quoten neu.',
    },
  },
  texts,
});
