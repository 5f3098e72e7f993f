/*
 * Collects what the mines add to the content: texts in two languages, table rows, settings, the
 * map for the fights, pictures and translated phrases. The rows of artifacts and mines come ready
 * made from the two sample modules and are only joined here, while the ways to get goods and the
 * paths of the signs are worked out on the spot. Texts with a key go through defineTexts, and
 * names inside table rows are translated by their English wording under phrases. Both routes have
 * to be served when something new is to appear in German.
 */
import config from '#content/config/values';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { duelMap } from '#content/maps';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import {
  artifactAttributes,
  artifactGoods,
  artifactPhrases,
  artifactPictures,
  artifactTemplates,
} from './artifacts/sample.ts';
import { ATTACKS } from './rules.ts';
import { mineLetters, minePhrases, minePreviews, mineTemplates } from './sample/templates.ts';

/**
 * Both languages carry the same keys, and the braces in a sentence stand in the same order in
 * both. The line mines_log_2, for example, takes a name, a floor and another name; a translation
 * that swapped them would show the floor where a name belongs. The colour markup around the names
 * has to be kept as well. The rules are plain sentences that spell out numbers such as the six
 * attacks and the two hours, so they do not follow when a setting changes, and both languages then
 * need editing by hand.
 */
const texts = defineTexts({
  en_us: {
    artifact_all: 'Feed All',
    artifact_apart: 'Find all its pieces first',
    artifact_attributes: 'Attributes',
    artifact_behind: 'All its pieces must stand higher first',
    artifact_done: 'Good as new',
    artifact_feed: 'Feed',
    artifact_level: 'Level {}',
    artifact_own: 'For You',
    artifact_piece: 'A Piece',
    artifact_pieces: 'Pieces {}/{}',
    artifact_raise: 'Raise Its Skill',
    artifact_shared: 'For Companions',
    artifact_whole: 'Put Together',
    mines_artifacts: 'Artifacts',
    mines_best: 'Best of the week',
    mines_last_week: 'Best of last week',
    mines_called: 'They have only just heard you',
    mines_changed: 'Somebody else has been faster. Look again!',
    mines_closed: 'The mines are closed',
    mines_family: 'Family',
    mines_find: 'Find a Mine',
    mines_taken: '{} has driven you out of your mine',
    mines_kin: 'Your own family digs here',
    mines_leave_ask: 'Give up this mine? What it has brought so far is yours.',
    mines_late: 'The mine has changed hands meanwhile. Your attack is yours again.',
    mines_log: 'Log',
    mines_log_1: "<font color='#E8C27A'>{}</font> has taken a mine on floor {}",
    mines_log_2:
      "<font color='#E8C27A'>{}</font> has lost a mine on floor {} to <font color='#E8C27A'>{}</font>",
    mines_log_3:
      "<font color='#E8C27A'>{}</font> has held the mine on floor {} against <font color='#E8C27A'>{}</font>",
    mines_log_4: "<font color='#E8C27A'>{}</font> has come home from floor {}",
    mines_log_5: "<font color='#E8C27A'>{}</font> has raided a mine on floor {}",
    mines_log_6: "<font color='#E8C27A'>{}</font> was raided on floor {} by <font color='#E8C27A'>{}</font>",
    mines_log_family: 'My Family',
    mines_log_none: 'All quiet underground',
    mines_log_own: 'Myself',
    mines_mine: 'My Mine',
    mines_none: 'Nobody weaker holds a better mine',
    mines_nowhere: 'Your family holds no mine',
    mines_opens: 'The gates open in {}',
    mines_place: '{}, floor {}',
    mines_prize: 'Prize',
    mines_ranking: 'Miners',
    mines_protect: 'Choose a Protection',
    mines_protected: 'Your mine is protected as well already',
    mines_raided: 'You carry off half an hour’s income',
    mines_ranks: 'Rewards',
    mines_rules:
      'The mines are open from {12:00} to {22:00}. Take a free one, or beat its holder. A first cart stands ready, and the mine is yours for two hours, if nobody is stronger. What it brings is yours as you leave it.<br><br>Each relative on the same floor adds 3% to the income of all. Protect your mine, and whoever comes will find you stronger.<br><br>You have six attacks a day. With a mine of your own you can change it for a better one, or only carry off what somebody else has dug.<br><br>Dragon veins open for the last two hours.',
    mines_summon: 'Attic',
    mines_summon_hint: 'Brings pieces of the artifacts, and dragon essence',
    mines_summon_name: 'The Dragon’s Attic',
    mines_summon_note: 'Who knows what is up there',
    mines_summon_jade: 'Look for Jade',
    mines_summon_one: 'Look',
    mines_summon_quick: 'Skip animation',
    mines_summon_ten: 'Look 10 Times',
    mines_tab: 'Mines',
    mines_title: 'Dragon Mines',
    mines_to_artifacts: 'To the Artifacts',
    mines_to_win: 'What the mines bring',
  },
  de_de: {
    artifact_all: 'Alles geben',
    artifact_apart: 'Finde erst alle Teile',
    artifact_attributes: 'Werte',
    artifact_behind: 'Erst müssen alle Teile höher stehen',
    artifact_done: 'So gut wie neu',
    artifact_feed: 'Nähren',
    artifact_level: 'Stufe {}',
    artifact_own: 'Für dich',
    artifact_piece: 'Ein Teil',
    artifact_pieces: 'Teile {}/{}',
    artifact_raise: 'Kunst aufwerten',
    artifact_shared: 'Für Gefährten',
    artifact_whole: 'Zusammensetzen',
    mines_artifacts: 'Artefakte',
    mines_best: 'Bester der Woche',
    mines_last_week: 'Beste der letzten Woche',
    mines_called: 'Sie haben dich eben erst gehört',
    mines_changed: 'Da war jemand schneller. Schau noch einmal!',
    mines_closed: 'Die Minen sind geschlossen',
    mines_family: 'Familie',
    mines_find: 'Mine suchen',
    mines_taken: '{} hat dich aus deiner Mine vertrieben',
    mines_kin: 'Hier gräbt deine eigene Familie',
    mines_leave_ask: 'Diese Mine aufgeben? Was sie bis jetzt gebracht hat, bekommst du.',
    mines_late: 'Die Mine gehört inzwischen jemand anderem. Du bekommst deinen Angriff zurück.',
    mines_log: 'Chronik',
    mines_log_1: "<font color='#E8C27A'>{}</font> hat eine Mine auf Etage {} besetzt",
    mines_log_2:
      "<font color='#E8C27A'>{}</font> hat eine Mine auf Etage {} an <font color='#E8C27A'>{}</font> verloren",
    mines_log_3:
      "<font color='#E8C27A'>{}</font> hat die Mine auf Etage {} gegen <font color='#E8C27A'>{}</font> gehalten",
    mines_log_4: "<font color='#E8C27A'>{}</font> ist von Etage {} heimgekommen",
    mines_log_5: "<font color='#E8C27A'>{}</font> hat eine Mine auf Etage {} geplündert",
    mines_log_6:
      "<font color='#E8C27A'>{}</font> wurde auf Etage {} von <font color='#E8C27A'>{}</font> geplündert",
    mines_log_family: 'Meine Familie',
    mines_log_none: 'Unter Tage ist alles ruhig',
    mines_log_own: 'Ich selbst',
    mines_mine: 'Mine',
    mines_none: 'Niemand Schwächeres hat eine bessere Mine',
    mines_nowhere: 'Deine Familie hat keine Mine',
    mines_opens: 'Die Tore öffnen in {}',
    mines_place: '{}, Etage {}',
    mines_prize: 'Preis',
    mines_ranking: 'Schürfer',
    mines_protect: 'Schutz wählen',
    mines_protected: 'Deine Mine ist schon so gut geschützt',
    mines_raided: 'Du nimmst den Ertrag einer halben Stunde mit',
    mines_ranks: 'Preise',
    mines_rules:
      'Die Minen sind von {12:00} bis {22:00} Uhr offen. Nimm eine freie, oder besiege ihren Besitzer. Ein erster Karren steht schon bereit, und die Mine gehört dir zwei Stunden, wenn niemand stärker ist. Was sie bringt, bekommst du, wenn du gehst.<br><br>Jeder Verwandte auf derselben Etage bringt allen 3% mehr Ertrag. Schütze deine Mine, dann trifft jeder Angreifer dich stärker an.<br><br>Du hast sechs Angriffe am Tag. Mit einer eigenen Mine kannst du in eine bessere umziehen oder nur mitnehmen, was andere geschürft haben.<br><br>Drachenadern öffnen in den letzten zwei Stunden.',
    mines_summon: 'Speicher',
    mines_summon_hint: 'Bringt Teile der Artefakte und Drachenessenz',
    mines_summon_name: 'Drachenspeicher',
    mines_summon_note: 'Wer weiß, was da oben liegt',
    mines_summon_jade: 'Für Jade',
    mines_summon_one: 'Nachsehen',
    mines_summon_quick: 'Animation überspringen',
    mines_summon_ten: 'Zehnmal',
    mines_tab: 'Minen',
    mines_title: 'Drachenminen',
    mines_to_artifacts: 'Zu den Artefakten',
    mines_to_win: 'Was die Minen bringen',
  },
});

/**
 * Adds the keys from above to the known text keys, for the type checker alone; nothing of it
 * remains at run time. Since the keys are derived from the object, a new text needs no second
 * entry here, and a key that is removed turns its typed uses into errors.
 */
declare module '#core/text/textKeys' {
  // It has to be an interface, because interfaces of the same name merge across modules and a type
  // alias would clash. The body stays empty since all members come from KeysOf.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Two goods with different roles: INGOTS pay for a look into the attic, as the lottery setting
 * below shows, and ESSENCE is what the artifacts are fed with. The chapter is the same constant
 * that the jump from the calendar checks, so the frame and the jump open together.
 */
const { DRAGON_DOOR_ID, DRAGON_GSYB: INGOTS, DRAGON_YGJH: ESSENCE, CROSS_CRAFT_OPEN_CHAPTER } = StaticData;
const EMBER_CAVES = 16;

/**
 * Describes one way to get some goods: a name, and the tab of the mines' frame to open. The tab
 * has to match the index given to it in the feature definition, where 0 is the mines and 2 the
 * attic; renumbering the tabs there would send players to the wrong one. The name is English and
 * doubles as the key of its translation under phrases, so the two must agree letter for letter,
 * down to the curved apostrophe.
 */
const from = (name: string, tab: number): Output => ({ way: [{ name, frame: UIConst.DRAGON_CRAFT, tab }] });

/**
 * The outer key is a folder under icons, the inner one the name of the file asked for, and the
 * value an existing picture among the skills. So icons/dragonstep/2.png shows dragon-head. The
 * rows of floors ask for exactly the kinds 1 and 2 of dragonstep. The spelling of the folders is
 * part of the path and must stay as it is. A further folder or kind needs only an entry here, as
 * the pictures below are built by walking through this object.
 */
const SIGNS = {
  dragonstep: { 1: 'mine-wagon', 2: 'dragon-head' },
  // Whoever guards a mine: a rope, a wall, a dragon.
  protced: { 1: 'checked-shield', 2: 'stone-wall', 3: 'dragon-shield' },
  proiconk: { 2: 'stone-wall', 3: 'dragon-shield' },
  proiconm: { 1: 'checked-shield', 2: 'stone-wall', 3: 'dragon-shield' },
};

/**
 * The calendar takes its hours from the setting, so a change there moves the entry by itself. The
 * hours written out in the rules text do not move with it.
 */
const [begins, ends] = config.BATTLE_ACTIVITY_TIME;

/**
 * Several parts here are joined by spreading, where a later entry replaces an earlier one with the
 * same key. That matters for pictures, where the signs come after those of the artifacts, and for
 * phrases, where the ones written out here come last. The ways to get goods hold one entry for
 * each piece: 389750001 and its followers all lead to the attic, while essence and ingots lead to
 * the mines. Goods added to the artifact list therefore get their way without a change here.
 */
export default defineContent({
  calendar: {
    mines: {
      name: 'Dragon Mines',
      brings: 'Take a mine, and carry off what it brings',
      sign: 'minerals',
      hours: [[begins, ends]],
    },
  },
  texts,
  config: {
    [ATTACKS]: [6, 5, 30, 130],
    [ConfigConst.ARTIFACT_LOTTERY_COST]: [INGOTS, 5],
  },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.DRAGON_CRAFT]: CROSS_CRAFT_OPEN_CHAPTER } } },
  templates: {
    upgradetemp: [...mineTemplates, ...artifactTemplates],
    attrtemp: artifactAttributes,
    itemtemp: artifactGoods,
    previewtemp: minePreviews,
    noticetemp: mineLetters,
  },
  maps: { [DRAGON_DOOR_ID]: duelMap(DRAGON_DOOR_ID, DRAGON_DOOR_ID, EMBER_CAVES) },
  json: {
    output_json: {
      [ESSENCE]: from('Dragon Mines', 0),
      [INGOTS]: from('Dragon Mines', 0),
      ...Object.fromEntries(artifactGoods.map(({ tid }) => [tid, from('The Dragon’s Attic', 2)])),
    },
  },
  pictures: {
    ...artifactPictures,
    ...Object.fromEntries(
      Object.entries(SIGNS).flatMap(([folder, signs]) =>
        Object.entries(signs).map(([kind, sign]) => [
          `icons/${folder}/${kind}.png`,
          `icons/skill/${sign}.png`,
        ]),
      ),
    ),
  },
  phrases: {
    de_de: {
      ...minePhrases,
      ...artifactPhrases,
      'Dragon Mines': 'Drachenminen',
      'Take a mine, and carry off what it brings': 'Nimm dir eine Mine und trag davon, was sie bringt',
      'The Dragon’s Attic': 'Der Drachenspeicher',
      'Come to floor {} of the dragon mines!': 'Kommt auf Etage {} der Drachenminen!',
    },
  },
});
