/*
 * Turns the rows of the sample into the content of the camp: templates, the chapter that opens it,
 * its map, its pictures and its words in two languages. Nothing is worked out while playing; the
 * object is built once, on loading. Much of it hangs on the order of `beasts`, whose index becomes
 * part of the names of pictures and frames, and on English sentences that serve as keys for the
 * German ones.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { CAMP_MONEY } from '#core/goods/money';
import { CAMP_FRAME, CAMP_MAP, CAMP_MAP_ID } from './rules.ts';
import { beasts, bosses, DRUMSTICK, letters, previews } from './sample.ts';

/**
 * Both languages need the same keys. The empty braces carry no number, so a translation has to
 * keep the order of the values: in `camp_log_help` the two for the striker come first, then the
 * boss, then the damage. A pair such as `{point|points}` holds the singular and the plural.
 */
const texts = defineTexts({
  en_us: {
    camp_title: 'Hunting Camp',
    camp_entry: 'Hunt',
    camp_posters: 'Wanted',
    camp_help: 'Help',
    camp_hunters: 'Hunters',
    camp_shop: 'Trader',
    camp_calls: 'Calls today: {}/{}',
    camp_points: '{} {point|points}',
    camp_quiet: 'Nobody needs help now. Call a boss yourself!',
    camp_detail: 'Beat the drum, and they will come.',
    camp_log: 'Log',
    camp_log_call: '{} {} has called {}.',
    camp_log_help: '{} {} strikes {} for {}.',
    camp_log_fell: '{} {} has brought down {}!',
    camp_rules:
      'Drumsticks call the bosses of the posters, up to three a day. One stays for two hours and keeps its wounds.\nEach fight takes a challenge and lasts a minute. A challenge comes back every hour.\nToo strong? Call your family: the first three of those who strike it are rewarded, and whoever called it opens its box.\nAll fights bring the camp’s own money, and points for its ranking.',
  },
  de_de: {
    camp_title: 'Jagdlager',
    camp_entry: 'Jagd',
    camp_posters: 'Gesucht',
    camp_help: 'Hilfe',
    camp_hunters: 'Jäger',
    camp_shop: 'Händler',
    camp_calls: 'Rufe heute: {}/{}',
    camp_points: '{} {Punkt|Punkte}',
    camp_quiet: 'Gerade braucht niemand Hilfe. Ruf selbst einen Boss!',
    camp_detail: 'Schlag die Trommel, und sie kommen.',
    camp_log: 'Chronik',
    camp_log_call: '{} {} hat {} gerufen.',
    camp_log_help: '{} {} trifft {} für {}.',
    camp_log_fell: '{} {} hat {} erlegt!',
    camp_rules:
      'Trommelstöcke rufen die Bosse von den Plakaten, bis zu drei am Tag. Einer bleibt zwei Stunden und behält seine Wunden.\nJeder Kampf kostet eine Herausforderung und dauert eine Minute. Jede Stunde kommt eine zurück.\nZu stark? Ruf deine Familie: Die ersten drei, die ihn treffen, werden belohnt, und wer ihn gerufen hat, öffnet seine Kiste.\nAlle Kämpfe bringen das Geld des Lagers und Punkte für seine Rangliste.',
  },
});

/**
 * Adds the keys above to the known text keys, for the type checker alone. A key added to `texts`
 * is known everywhere without another entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The chapter from which players can beat the first of them. */
const CHAPTER = 40;

/**
 * Several numbers here must agree with other files. The tabs under `way` count from 0 in the order
 * of the feature's tabs, so 3 is the trader and 1 the help. Frames use `index + 2`, which is the
 * grade of the boss, and pictures use `index + 1`, which is its `tid`: Bell Eater has `ac_inner2`
 * and `1.png`, Last Winter `ac_inner5` and `4.png`. The keys of `phrases` repeat names,
 * descriptions and letters word for word, so whoever changes an English sentence must change its
 * key too. Their `{0}` and `{1}` are numbered, so a translation may swap them.
 */
export default defineContent({
  templates: {
    allattackboss: bosses,
    previewtemp: previews,
    noticetemp: letters,
    itemtemp: [
      {
        tid: DRUMSTICK,
        name: 'Drumstick',
        icon: 'drum',
        qua: 5,
        desc: 'One beat, and something large lifts its head.',
        outsrc: 'The hunting camp',
      },
      {
        tid: CAMP_MONEY,
        name: 'Camp Token',
        icon: 'token',
        qua: 4,
        desc: 'Carved from what the last hunt left over.',
        outsrc: 'The hunting camp',
      },
    ],
  },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [CAMP_FRAME]: CHAPTER } } },
  json: {
    output_json: {
      [DRUMSTICK]: { way: [{ name: 'Camp trader', frame: CAMP_FRAME, tab: 3 }] },
      [CAMP_MONEY]: { way: [{ name: 'Help in the hunting camp', frame: CAMP_FRAME, tab: 1 }] },
    },
  },
  maps: { [CAMP_MAP_ID]: arenaMap(CAMP_MAP_ID, CAMP_MAP, 11) },
  frames: [
    ...beasts.flatMap((_, index) => [
      `activecamp_json.ac_inner${index + 2}_png`,
      `activecamp_json.ac_outer${index + 2}_png`,
    ]),
    ...['activecamp_json.ac_split1_png', 'activecamp_json.ac_split2_png'],
    `game_json.${CAMP_MONEY}_png`,
  ],
  pictures: Object.fromEntries(
    beasts.map(({ land }, index) => [`icons/acboss/${index + 1}.png`, `scene/${land}-wanted.jpg`]),
  ),
  phrases: {
    de_de: {
      ...Object.fromEntries(beasts.map(({ name, german }) => [name, german])),
      Drumstick: 'Trommelstock',
      'Camp Token': 'Lagermarke',
      'One beat, and something large lifts its head.': 'Ein Schlag, und etwas Großes hebt den Kopf.',
      'Carved from what the last hunt left over.': 'Geschnitzt aus dem, was die letzte Jagd übrig ließ.',
      'The hunting camp': 'Das Jagdlager',
      'Camp trader': 'Händler im Lager',
      'Help in the hunting camp': 'Hilfe im Jagdlager',
      'The camp thanks you': 'Das Lager dankt dir',
      '{0} has fallen, and you were number {1} of those who struck it.':
        '{0} ist gefallen, und du warst Nummer {1} derer, die zuschlugen.',
      'The hunt is over': 'Die Jagd ist vorbei',
      'The camp is taken down. You hold place {0} of its hunters.':
        'Das Lager ist abgebaut. Du hältst Platz {0} seiner Jäger.',
      '{} stands before our camp. Help me!': '{} steht vor unserem Lager. Helft mir!',
    },
  },
  texts,
});
