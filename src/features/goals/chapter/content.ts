/*
 * Supplies the data and words behind the chapter road: which feature opens at which chapter, which
 * skills are shown in advance, the pictures of the lands, the tasks and the texts in two
 * languages. Small tables at the top are turned into the shapes the game reads, mostly objects
 * keyed by chapter or path, and the default export hands them over together. A row in such a table
 * can feed several outputs, as a feature gives both its preview and its German phrase.
 */
import { taskNodes } from '#content/config/values';
import { defineContent, defineTexts, type KeysOf, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { BEASTS_FROM } from '../../beasts/animals/sample.ts';
import { HALLOWS_FROM } from '../../beasts/hallows/sample.ts';
import { GODS_CHAPTER } from '../../gods/core/sample/gods.ts';
import { chapterGoal } from './goal.ts';

/** What opens on the road. */
const features: readonly (readonly [chapter: number, name: string, german: string, curl: string])[] = [
  [StaticData.SKILL_CH, 'Skill Book', 'Buch der Künste', 'skill'],
  [StaticData.TURNUP_CH, 'Cultivation', 'Kultivierung', 'turnup'],
  [StaticData.IMM_PET_CH, 'Companions', 'Gefährten', 'pet'],
  [StaticData.IMM_FERE_CH, 'Partners', 'Gefährtinnen', 'fere'],
  // It asks for a sect.
  [Math.max(StaticData.ARENA_CH, StaticData.MARTIALART_CH), 'Arena', 'Arena', 'arena'],
  [StaticData.GEM_CH, 'Gems', 'Edelsteine', 'gem'],
  [StaticData.TENDONS_CH, 'Meridians', 'Meridiane', 'tendons'],
  [StaticData.PINION_CH, 'Wings', 'Flügel', 'pinion'],
  [StaticData.KNIGHT_CH, 'Knights', 'Ritter', 'knight'],
  [StaticData.GODSUIT_CH, 'God Suit', 'Göttertracht', 'godsuit'],
  [BEASTS_FROM, 'Divine Beasts', 'Göttliche Bestien', 'beasts'],
  [GODS_CHAPTER, 'Gods', 'Götter', 'gods'],
  [HALLOWS_FROM, 'Hallows', 'Heiltümer', 'hallows'],
];
/**
 * Keyed by chapter, so two features that open at the same chapter would share a key and the later
 * row would win. Check this when a constant moves.
 */
const functions = Object.fromEntries(features.map(([chapter, name, , curl]) => [chapter, { name, curl }]));

/** Skills that are worth the way, and where the road brings a player to their level. */
const skills = [
  { place: 5, checkpoint: 7, desc: 'Falling Petals' },
  { place: 7, checkpoint: 11, desc: 'Moon Cutter' },
  { place: 9, checkpoint: 18, desc: 'Rain of Swords' },
  { place: 11, checkpoint: 25, desc: 'Firebird Rising' },
  { place: 12, checkpoint: 29, desc: 'Dance of Nine Dragons' },
].map(({ place, ...preview }) => ({ ...preview, sid: upgradeId(MasterType.ACTIVE_SKILL, place, 1) }));

/** The lands of the map, each with a road through its chapters. A painted land is 472 × 640, one of the map 436 × 660. */
const lands = ['peach', 'bamboo', 'maple'];
/**
 * Scales the nodes from the map's measure to that of the painting, so that the painted road runs
 * under them. A node at 218, 330 becomes 236.320. A dot parts x from y because the dash already
 * parts one stop from the next.
 */
const stops = taskNodes.map(([x, y]) => `${Math.round((x * 472) / 436)}.${Math.round((y * 640) / 660)}`);
/**
 * Pictures are numbered from 1, so peach belongs to map_1.png. The stops are part of the file
 * name, and moving a node therefore asks for differently named pictures for all three lands.
 */
const landPictures = Object.fromEntries(
  lands.map((land, index) => [
    `icons/worldmap/map_${index + 1}.png`,
    `scene/road_${land}-${stops.join('-')}.jpg`,
  ]),
);

/**
 * Both languages hold the same keys, with the placeholders in the same order: in chapter_opens the
 * name comes first and the chapter second. A translation that needs them the other way round has
 * to be reworded.
 */
const texts = defineTexts({
  en_us: {
    chapter_boss: 'Boss',
    chapter_fairy: 'Fairy',
    chapter_map: 'Map',
    chapter_ranks: 'Ranking',
    chapter_road: 'Clear the Way',
    chapter_opens: '{}: from chapter {}',
    chapter_roll: 'Roll Ahead',
    chapter_roll_from: 'From chapter {} on you can roll ahead',
    chapter_roll_power: 'Power {} leads beyond.',
    chapter_roll_rule:
      'Each roll carries you one to six chapters further, as far as your power allows. They bring the coins, gear and chest of their masters, but nothing from the way there.',
    chapter_rolled: 'Chapters +{}',
    chapter_rolled_more: 'and {} more',
    chapter_vacant: 'Vacant',
  },
  de_de: {
    chapter_boss: 'Boss',
    chapter_fairy: 'Fee',
    chapter_map: 'Karte',
    chapter_ranks: 'Rangliste',
    chapter_road: 'Weg freikämpfen',
    chapter_opens: '{} ab Kapitel {}',
    chapter_roll: 'Vorauswürfeln',
    chapter_roll_from: 'Vorauswürfeln kannst du ab Kapitel {}',
    chapter_roll_power: 'Mit Kampfkraft {} geht es weiter.',
    chapter_roll_rule:
      'Jeder Wurf bringt dich ein bis sechs Kapitel weiter, so weit deine Kampfkraft reicht. Sie bringen Münzen, Ausrüstung und Truhe ihrer Meister, aber nichts vom Weg dorthin.',
    chapter_rolled: '+{} Kapitel',
    chapter_rolled_more: 'und {} weitere',
    chapter_vacant: 'Frei',
  },
});

/**
 * Adds the keys above to the shared list of text keys, so that other code can use them with type
 * checking. It exists for the compiler alone and leaves nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Skills are keyed by checkpoint, so the one for place 5 is found under 7. The German phrases use
 * the English name as their key. Both come from the same row, so renaming a feature there keeps
 * them together.
 */
export default defineContent({
  templates: {
    // Each boss leaves gear, and a spirit stone and a chest of some kind.
    previewtemp: { '34_1': '300100001,1|500100001,1' },
    tasktemp: chapterGoal.tasks,
  },
  json: {
    chapter_preview_json: {
      functions,
      skills: Object.fromEntries(skills.map((preview) => [preview.checkpoint, preview])),
    },
  },
  pictures: landPictures,
  phrases: { de_de: Object.fromEntries(features.map(([, name, german]) => [name, german])) },
  texts,
});
