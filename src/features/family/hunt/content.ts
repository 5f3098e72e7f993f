/*
 * Contributes the hunt's calendar entry, templates, map, pictures and wording to the game's
 * content. The hours are taken from FAMILYHUNT_OPEN_TIME in the config and turned into seconds for
 * the calendar, so changing them there moves the entry too. The beasts, previews and letters come
 * from sample.ts, the names of the map from scene.ts.
 */
import config from '#content/config/values';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { letters, previews, quarry } from './sample.ts';
import { HUNT_MAP, HUNT_MAP_ID, secondOf } from './scene.ts';

/**
 * hunt_open and hunt_opens are shown beside a running time, so they are worded to lead up to it.
 * The three rides in hunt_rules are plain words: they do not follow PAID_RIDES and have to be
 * changed along with it, in both languages.
 */
const texts = defineTexts({
  en_us: {
    hunt_title: 'Family Hunt',
    hunt_name: 'Red Thicket',
    hunt_open: 'On for',
    hunt_opens: 'Begins in',
    hunt_closed: 'Nobody hunts at this hour',
    hunt_counted: 'The ride counts for the ranking',
    hunt_over: 'The hunt is over for today',
    hunt_quarry: 'Each of them leaves something for everybody',
    hunt_rules: 'Three rides a day bring goods, all count for the ranking',
    hunt_go: 'Ride out',
    hunt_exit: 'Leave now? That ends this ride.',
  },
  de_de: {
    hunt_title: 'Familienjagd',
    hunt_name: 'Rotes Dickicht',
    hunt_open: 'Noch',
    hunt_opens: 'Beginnt in',
    hunt_closed: 'Um diese Zeit jagt niemand',
    hunt_counted: 'Der Ritt zählt für die Rangliste',
    hunt_over: 'Die Jagd ist für heute vorbei',
    hunt_quarry: 'Jedes von ihnen lässt etwas für alle zurück',
    hunt_rules: 'Drei Ritte am Tag bringen Güter, alle zählen für die Rangliste',
    hunt_go: 'Ausreiten',
    hunt_exit: 'Jetzt gehen? Damit endet dieser Ritt.',
  },
});

/**
 * Declaration merging adds the keys above to TextKeys. It concerns types alone and does nothing at
 * run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** What the themes favour, from the first one on. */
const SIGNS = ['fox-head', 'fairy', 'small-fire', 'sword-brandish'];

/** Only the first hours are the hunt's. */
const [[from, to]] = config.FAMILYHUNT_OPEN_TIME;

/**
 * Pictures are numbered from 1, as the themes are: 'fox-head' serves as fo_damage_1 and
 * 'sword-brandish' as fo_damage_4, so the order of SIGNS matters. The German phrases have the
 * English wording as their key; whoever changes the name or the line in the calendar must change
 * the key as well.
 */
export default defineContent({
  calendar: {
    hunt: {
      name: 'Family Hunt',
      brings: 'Three rides bring goods, all count for your family',
      sign: 'bow',
      hours: [[secondOf(from), secondOf(to)]],
    },
  },
  templates: { othercamp: quarry, previewtemp: previews, noticetemp: letters },
  maps: { [HUNT_MAP_ID]: arenaMap(HUNT_MAP_ID, HUNT_MAP, 6) },
  // A hunt is short.
  config: { FamilyHUNT_REBIRTH: 12 },
  pictures: Object.fromEntries(
    SIGNS.map((sign, index) => [`icons/familyhunt/fo_damage_${index + 1}.png`, `icons/skill/${sign}.png`]),
  ),
  phrases: {
    de_de: {
      'Family Hunt': 'Familienjagd',
      'Three rides bring goods, all count for your family':
        'Drei Ritte bringen Güter, alle zählen für deine Familie',
      Bristleback: 'Borstenrücken',
      'Moss Bear': 'Moosbär',
      'Ember Tiger': 'Gluttiger',
      'The hunt': 'Die Jagd',
      'This week your family has hunted its way to place {0}.':
        'Diese Woche hat sich deine Familie auf Platz {0} gejagt.',
    },
  },
  texts,
});
