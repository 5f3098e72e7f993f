/*
 * Holds the content of the magic practice: templates, attributes, the pill, configuration,
 * pictures and German phrases. The written tables of stages and passive skills are flattened into
 * one list of layers, each with its own numbers, and the exports are mostly derived from that
 * list. Rows refer to each other by these numbers, so a change to the numbering has to reach
 * templates, attributes, configuration and pictures alike.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

const {
  MAGIC_PRACTICE_STAGE: STAGES,
  MAGIC_PRACTICE_LAYER: LAYERS,
  MAGIC_PRACTICE_LAYER_SKILL: LAYER_SKILLS,
  MAGIC_PRACTICE_PASSIVE_SKILL: PASSIVES,
} = MasterType;

export const REIKI = StaticData.TID_GOODS_101901601;
export const PILL = 310002501;

/** What the practising wear from stage to stage. Models of people end with their sex. */
const ROBES = [200011, 200021, 200031, 200041, 200051, 200061, 200071];

/**
 * The order matters: such a pair goes as it is into the phrases, where the English text is the key
 * and the German one the value.
 */
type Words = readonly [english: string, german: string];

/**
 * Templates take the English half of the texts. The German half is used by the phrases at the end.
 */
interface Layer {
  name: Words;
  /** The picture of the skill that it brings. */
  sign: string;
  skill: Words;
  desc: Words;
}

/** The branch stages: on each of them the layers bring finer ones of a kind, which then keep the player company. */
const ways: readonly { stage: number; beast: string; layers: readonly Layer[] }[] = [
  {
    stage: 4,
    beast: 'flame',
    layers: [
      {
        name: ['Candle Flame', 'Kerzenflamme'],
        sign: 'hand',
        skill: ['Warm Hands', 'Warme Hände'],
        desc: ['A small light that no wind puts out.', 'Ein kleines Licht, das kein Wind löscht.'],
      },
      {
        name: ['Hearth Flame', 'Herdflamme'],
        sign: 'campfire',
        skill: ['Long Evening', 'Langer Abend'],
        desc: ['It keeps watch while others sleep.', 'Sie wacht, während andere schlafen.'],
      },
      {
        name: ['Beacon Flame', 'Leuchtfeuer'],
        sign: 'lighthouse',
        skill: ['Far Sight', 'Weitsicht'],
        desc: ['Seen from the next mountain, and the one behind.', 'Man sieht es vom übernächsten Berg.'],
      },
      {
        name: ['Comet Flame', 'Kometenflamme'],
        sign: 'falling-star',
        skill: ['Falling Star', 'Sternschnuppe'],
        desc: ['It came down once, and stayed for you.', 'Einmal kam sie herab, und blieb deinetwegen.'],
      },
    ],
  },
  {
    stage: 5,
    beast: 'koi',
    layers: [
      {
        name: ['Brook Koi', 'Bachkoi'],
        sign: 'waves',
        skill: ['Against the Stream', 'Gegen den Strom'],
        desc: ['It has never swum downhill.', 'Er ist noch nie bergab geschwommen.'],
      },
      {
        name: ['Lake Koi', 'Seekoi'],
        sign: 'droplets',
        skill: ['Still Water', 'Stilles Wasser'],
        desc: ['Where it rests, the lake is a mirror.', 'Wo er ruht, wird der See zum Spiegel.'],
      },
      {
        name: ['River Koi', 'Stromkoi'],
        sign: 'dragon-spiral',
        skill: ['Dragon Gate', 'Drachentor'],
        desc: ['One more leap, and it will have wings.', 'Noch ein Sprung, und er hat Flügel.'],
      },
      {
        name: ['Cloud Koi', 'Wolkenkoi'],
        sign: 'raining',
        skill: ['Swimming Sky', 'Schwimmender Himmel'],
        desc: ['Rain is only its way home.', 'Regen ist bloß sein Heimweg.'],
      },
    ],
  },
  {
    stage: 6,
    beast: 'moonmoth',
    layers: [
      {
        name: ['Dusk Moth', 'Abendfalter'],
        sign: 'night-sky',
        skill: ['First Shadow', 'Erster Schatten'],
        desc: ['It brings the evening on its wings.', 'Er trägt den Abend auf den Flügeln.'],
      },
      {
        name: ['Moon Moth', 'Mondfalter'],
        sign: 'moon',
        skill: ['Silver Dust', 'Silberstaub'],
        desc: ['It mistook the moon for a lantern, and was right.', 'Er hielt den Mond für eine Laterne.'],
      },
      {
        name: ['Star Moth', 'Sternfalter'],
        sign: 'moon-orbit',
        skill: ['Quiet Orbit', 'Stille Bahn'],
        desc: ['It circles, and the stars follow.', 'Er zieht Kreise, und die Sterne folgen.'],
      },
      {
        name: ['Dream Moth', 'Traumfalter'],
        sign: 'dream-catcher',
        skill: ['Waking Dream', 'Wachtraum'],
        desc: ['Nobody knows who dreams whom.', 'Niemand weiß, wer hier wen träumt.'],
      },
    ],
  },
  {
    stage: 7,
    beast: 'lotusling',
    layers: [
      {
        name: ['Pond Lotus', 'Teichlotus'],
        sign: 'tree-roots',
        skill: ['Clean Root', 'Reine Wurzel'],
        desc: ['It grew out of mud, and never told.', 'Er wuchs aus Schlamm und verrät es nicht.'],
      },
      {
        name: ['Jade Lotus', 'Jadelotus'],
        sign: 'three-leaves',
        skill: ['Cool Leaf', 'Kühles Blatt'],
        desc: ['A hundred summers have not faded it.', 'Hundert Sommer haben ihn nicht gebleicht.'],
      },
      {
        name: ['Snow Lotus', 'Schneelotus'],
        sign: 'snowflake-1',
        skill: ['White Silence', 'Weiße Stille'],
        desc: ['It blooms when nobody looks.', 'Er blüht, wenn niemand hinsieht.'],
      },
      {
        name: ['Sun Lotus', 'Sonnenlotus'],
        sign: 'sunrise',
        skill: ['Open Heart', 'Offenes Herz'],
        desc: ['Its last petal is the morning.', 'Sein letztes Blatt ist der Morgen.'],
      },
    ],
  },
];

/** A layer teaches a passive skill at this grade. Those of a place share their names. */
const passives: readonly { name: Words; need: number; sign: string }[] = [
  { name: ['Still Breath', 'Stiller Atem'], need: 5, sign: 'wind-hole' },
  { name: ['Even Pulse', 'Ruhiger Puls'], need: 8, sign: 'heart-beats' },
  { name: ['Clear Eye', 'Klares Auge'], need: 10, sign: 'third-eye' },
  { name: ['Quiet Mind', 'Ruhiger Geist'], need: 12, sign: 'meditation' },
];

/**
 * Must not fall below the highest `need` of the passive skills, 12, or that skill could never be
 * learnt.
 */
const LAYER_TOP = 20;
/**
 * Serves both as the number of passive skills and as the width of a stage's block of numbers. Each
 * stage therefore needs as many layers as there are passives: a fifth layer would have no passive
 * and would take the number of the next stage's first.
 */
const PLACES = passives.length;
/**
 * Quality of a stage's first layer. Each further one is a step finer, so four layers run from 4 to
 * 7.
 */
const GOOD = 4;

/**
 * One reserved block is shared by all attribute rows below, so the offsets have to stay within it.
 */
const attributes = reserveIds('attrtemp', 'magic practice');
/**
 * The three later ranges are added to a layer's number, which runs from 1 to 16. That fills 21 to
 * 36, 41 to 56 and 61 to 76 from the start of the block, so the ranges do not touch while there
 * are fewer than twenty layers.
 */
const [MAIN, PILL_GIVES, GRADES, SKILLS, LEARNT] = [
  attributes,
  attributes + 1,
  ...[attributes + 20, attributes + 40, attributes + 60],
];

/** All layers, with a number of their own from 1 on. */
const layers = ways.flatMap(({ stage, beast, layers: own }) =>
  own.map((layer, index) => ({
    ...layer,
    stage,
    beast,
    layer: index + 1,
    qua: GOOD + index,
    number: PLACES * (stage - ways[0].stage) + index + 1,
    // Skills of both kinds share a folder of pictures.
    lesson: PLACES * (stage - ways[0].stage + ways.length) + index + 1,
    passive: passives[index],
  })),
);

/**
 * For example, layer 2 of stage 4 has number 2 and lesson 18. Its quality is 5, its model flame_5,
 * and its passive row carries `4,2,8`: stage, layer and the grade it asks for. Each attrid has to
 * exist among the attribute rows below. Numbers go from 1 to 16 and lessons from 17 to 32, which
 * holds only while the stages in `ways` follow each other without a gap.
 */
export const practiceTemplates: Row[] = [
  ...ROBES.map((robe, index) => ({
    tid: upgradeId(STAGES, index + 1, 1),
    name: `Stage ${index + 1}`,
    attrid: MAIN,
    p6: robe,
  })),
  ...layers.flatMap(({ stage, layer, number, lesson, name, skill, desc, qua, beast, passive }) => [
    {
      tid: upgradeId(LAYERS, stage, layer),
      name: name[0],
      qua,
      maxgrade: LAYER_TOP,
      attrid: GRADES + number,
      p1: lesson,
      p5: String(number),
      p6: `${beast}_${qua}`,
    },
    {
      tid: upgradeId(LAYER_SKILLS, number, 1),
      name: skill[0],
      desc: desc[0],
      qua,
      attrid: SKILLS + number,
    },
    {
      tid: upgradeId(PASSIVES, lesson, 1),
      name: passive.name[0],
      qua,
      attrid: LEARNT + number,
      p5: `${stage},${layer},${passive.need}`,
    },
  ]),
];

/**
 * Worth depends on the layer and not on the stage, so the branch stages are equally strong. From
 * the first to the fourth layer the skill rises from 18 to 30 and the passive from 14 to 26.
 */
export const practiceAttributes: Row[] = [
  { tid: MAIN, ...worth(13) },
  { tid: PILL_GIVES, ...worth(3) },
  ...layers.flatMap(({ number, layer, skill, passive }) => [
    { tid: GRADES + number, ...worth(1.8 + 0.5 * layer) },
    { tid: SKILLS + number, ...worth(14 + 4 * layer), desc: skill[0] },
    { tid: LEARNT + number, ...worth(10 + 4 * layer), desc: passive.name[0] },
  ]),
];

/**
 * `p1` names the attribute row that says what the pill gives, so both must use the same id.
 */
export const practicePill: Row = {
  tid: PILL,
  name: 'Pill of Practice',
  icon: 'medicine-pills',
  qua: 5,
  desc: 'Bitter now, useful for ever.',
  p1: PILL_GIVES,
};

/**
 * Finds the passive skill by stage and layer: MAGIC_PASS_SKILL4_1 leads to the row of lesson 17.
 * The id is built just as in the templates, and the two must stay alike.
 */
export const practiceConfig = Object.fromEntries(
  layers.map(({ stage, layer, lesson }) => [
    `MAGIC_PASS_SKILL${stage}_${layer}`,
    upgradeId(PASSIVES, lesson, 1),
  ]),
);

/**
 * Lets the numbered paths point to pictures by name: icons/mpskill/1.png is the hand and
 * icons/mpskill/17.png the wind-hole. Layers of the same place share the picture of their passive,
 * though each has a path of its own.
 */
export const practicePictures: Record<string, string> = Object.fromEntries(
  layers.flatMap(({ number, lesson, sign, passive }) => [
    [`icons/mpskill/${number}.png`, `icons/${sign}.png`],
    [`icons/mpskill/${lesson}.png`, `icons/${passive.sign}.png`],
  ]),
);

/**
 * Keys must match the English texts of the templates letter for letter, including the `Stage 1`
 * built there. The passives are taken from their own table, so each pair is entered once although
 * four layers use it.
 */
export const practicePhrases: Record<string, string> = Object.fromEntries([
  ...ROBES.map((_, index) => [`Stage ${index + 1}`, `Etappe ${index + 1}`]),
  ...passives.map(({ name }) => name),
  ...layers.flatMap(({ name, skill, desc }) => [name, skill, desc]),
]);
