import { type Row, reserveIds } from '#content/define';
import { FAIRY, slotsOf } from '../merging.ts';

/** Fairies leave their things behind from here on. */
export const FAIRY_CHAPTER = 30;

interface Thing {
  name: string;
  german: string;
  icon: string;
}

interface Tier {
  quality: number;
  /** The chapter whose foes begin to leave them. */
  from: number;
  /** What they are worth without their random attributes. */
  power: number;
  desc: string;
  german: string;
  things: readonly Thing[];
}

const things = (...rows: readonly (readonly [name: string, german: string, icon: string])[]): Thing[] =>
  rows.map(([name, german, icon]) => ({ name, german, icon }));

const TIERS: readonly Tier[] = [
  {
    quality: 2,
    from: FAIRY_CHAPTER,
    power: 65,
    desc: 'Some fairy is looking for it under every leaf.',
    german: 'Eine Fee sucht es gerade unter jedem Blatt.',
    things: things(
      ['Clover Pin', 'Kleeblattnadel', 'clover'],
      ['Wren Feather', 'Zaunkönigfeder', 'feather'],
      ['Cherry Earrings', 'Kirschohrringe', 'cherry'],
      ['Dewdrop', 'Tautropfen', 'drop'],
      ['Acorn Drum', 'Eicheltrommel', 'drum'],
      ['Honey Jar', 'Honigtöpfchen', 'honey-jar'],
      ['Leaf Kite', 'Blattdrachen', 'kite'],
      ['Thimble Teapot', 'Fingerhutkanne', 'tea'],
      ['Silk Bow', 'Seidenschleife', 'ribbon'],
    ),
  },
  {
    quality: 4,
    from: 60,
    power: 190,
    desc: 'It hums very softly when the moon comes out.',
    german: 'Es summt ganz leise, sobald der Mond aufgeht.',
    things: things(
      ['Moth Lantern', 'Mottenlaterne', 'lantern'],
      ['Reed Flute', 'Schilfflöte', 'flute'],
      ['Petal Fan', 'Blütenfächer', 'fan'],
      ['Rose Brooch', 'Rosenbrosche', 'rose'],
      ['Butterfly Comb', 'Schmetterlingskamm', 'butterfly'],
      ['Bluebell Chime', 'Glockenblumenspiel', 'bell'],
      ['Toadstool Umbrella', 'Pilzschirm', 'umbrella'],
      ['Fern Whistle', 'Farnpfeife', 'whistle'],
    ),
  },
  {
    quality: 6,
    from: 150,
    power: 300,
    desc: 'Whoever holds it hears laughter from far away.',
    german: 'Wer es hält, hört von fern ein Lachen.',
    things: things(
      ['Pond Mirror', 'Teichspiegel', 'mirror'],
      ['Lotus Cradle', 'Lotuswiege', 'lotus'],
      ['Spider Loom', 'Spinnenwebstuhl', 'loom'],
      ['Dream Phial', 'Traumphiole', 'magic-potion'],
      ['Dusk Hourglass', 'Dämmerungsuhr', 'hourglass'],
      ['Cloud Bracelet', 'Wolkenreif', 'cloud-ring'],
      ['Frost Prism', 'Frostprisma', 'crystal-shine'],
    ),
  },
  {
    quality: 8,
    from: 280,
    power: 600,
    desc: 'There is only one, and the queen of the fairies wants it back.',
    german: 'Es gibt nur eines, und die Feenkönigin will es zurück.',
    things: things(
      ["Queen's Crown", 'Krone der Feenkönigin', 'jewel-crown'],
      ["Queen's Wings", 'Flügel der Feenkönigin', 'wings'],
      ['Captured Moon', 'Gefangener Mond', 'moon'],
      ['Net of Stars', 'Sternennetz', 'star-formation'],
      ['First Egg', 'Das erste Ei', 'egg'],
      ['Orb of Spring', 'Frühlingskugel', 'orb'],
    ),
  },
];

/** Fighting power as elsewhere: what a point of each attribute is worth. */
const WORTH = {
  hp: 0.25,
  atkmax: 2,
  def: 3,
  redef: 3,
  hit: 3,
  dodge: 3,
  crit: 3,
  recr: 3,
  // A tenth of a percent
  crdamrate: 4,
};
const KEYS = Object.keys(WORTH) as (keyof typeof WORTH)[];
/** What a random attribute is worth, by its quality from 1 on. */
const ROLL_POWER = [6, 11, 18, 30, 48, 74, 108, 150] as const;

const pointsFor = (key: keyof typeof WORTH, power: number) => Math.max(1, Math.round(power / WORTH[key]));

const firstAttribute = reserveIds('attrtemp', 'fairy items');
const firstRoll = reserveIds('randomtemp', 'fairy items');

const rollId = (key: number, quality: number): number => firstRoll + 10 * key + quality;

export const fairyRolls: Row[] = KEYS.flatMap((key, index) =>
  ROLL_POWER.map((power, step) => ({
    tid: rollId(index, step + 1),
    qt: step + 1,
    t2: pointsFor(key, power),
    t3: key,
  })),
);

/** The same attribute, so many qualities higher. */
export const raiseRoll = (id: number, steps: number): number => id + steps;

/** The fighting power of a random attribute. */
export const rollPower = (id: number): number => ROLL_POWER[((id - firstRoll) % 10) - 1] ?? 0;

/** What the items of a tier give by themselves, in turn: for attack, for life, for both. */
const GIVES = [{ atkmax: 1 }, { hp: 1 }, { atkmax: 0.5, hp: 0.5 }] as const;

export const fairyAttributes: Row[] = TIERS.flatMap(({ power }, tier) =>
  GIVES.map((shares, kind) => ({
    tid: firstAttribute + 10 * tier + kind,
    ...Object.fromEntries(
      Object.entries(shares).map(([key, share]) => [
        key,
        pointsFor(key as keyof typeof WORTH, power * share),
      ]),
    ),
  })),
);

const goodsId = (quality: number, index: number): number =>
  (1000 * FAIRY + 1) * 100_000 + 100 * quality + index + 1;

export const fairyGoods = TIERS.flatMap(({ quality, power, desc, things: all }, tier) =>
  all.map(({ name, icon }, index) => ({
    tid: goodsId(quality, index),
    name,
    icon,
    qua: quality,
    desc,
    p1: firstAttribute + 10 * tier + (index % GIVES.length),
    p2: power,
    outsrc: 'Chapters and their bosses',
  })),
);

export const fairyPhrases: Record<string, string> = Object.fromEntries(
  TIERS.flatMap(({ desc, german, things: all }) => [
    [desc, german],
    ...all.map((thing) => [thing.name, thing.german]),
  ]),
);

/** The goods of a quality. */
export const ofQuality = (quality: number): number[] =>
  fairyGoods.filter(({ qua }) => qua === quality).map(({ tid }) => tid);

/** Where each quality is found, the plainest first. */
export const fairyTrail = TIERS.map(({ quality, from }) => ({ quality, from }));

/**
 * The random attributes of a new item, each of another kind. `pick` chooses one of so many. Those that are kept count as
 * the first ones.
 */
export function rollAttributes(
  quality: number,
  pick: (count: number) => number,
  kept: readonly number[] = [],
  count = slotsOf(quality),
): number[] {
  const rolled = [...kept];
  const kindOf = (id: number) => Math.floor((id - firstRoll) / 10);
  while (rolled.length < count) {
    const free = KEYS.map((_, kind) => kind).filter((kind) => !rolled.some((id) => kindOf(id) === kind));
    const kind = free[pick(free.length)];
    rolled.push(rollId(kind, quality - (pick(3) ? 1 : 0)));
  }
  return rolled;
}

const SIGNS: Record<keyof typeof WORTH, string> = {
  hp: 'glass-heart',
  atkmax: 'crossed-swords',
  def: 'shield',
  redef: 'spear-hook',
  hit: 'archery-target',
  dodge: 'dodging',
  crit: 'bolt-shield',
  recr: 'turtle-shell',
  crdamrate: 'saber-slash',
};

/** The signs of random attributes, and of one that nobody knows yet. */
export const fairySigns: Record<string, string> = Object.fromEntries([
  ...Object.entries(SIGNS).map(([key, sign]) => [`icons/ranattr/${key}.png`, `icons/sign/${sign}.png`]),
  ['icons/ranattr/.png', 'icons/sign/rolling-dices.png'],
]);
