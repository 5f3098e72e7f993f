import { type Row, reserveIds, upgradeId } from '#content/define';
import { instead, worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { WEAPON_SKIN, WING_SKIN, MOUNT } = MasterType;

/** The best of the dark ones multiply the blows of their art, once they have all their stars. */
type Great = readonly [name: string, quality: number, model: number, icon: string, multiplies?: string];

const immortals: readonly Great[] = [
  ['Thunder Oath', 5, 10_502, 'lightning-trio'],
  ['Lotus Verdict', 6, 10_503, 'lotus'],
  ['River of Stars', 7, 10_504, 'star-swirl'],
  ['Ninth Silence', 6, 10_510, 'moon-claws'],
  ['Sun Eater', 7, 10_511, 'eclipse-flare'],
  ['Unnamed Heaven', 7, 10_518, 'sword-spin'],
];
const knives: readonly Great[] = [
  ['Grinning Edge', 5, 10_526, 'saber-slash'],
  ['Ember Fang', 6, 10_527, 'flaming-claw'],
  ['Hollow Moon', 7, 10_528, 'crescent-blade', 'sscritdam'],
  ["Widow's Needle", 6, 10_534, 'stiletto'],
  ['Night Butcher', 7, 10_535, 'meat-cleaver', 'ssdamup'],
  ['Last Breath', 7, 10_542, 'death-zone'],
];
const evil: readonly Great[] = [
  ['Gallows Crow', 5, 30_509, 'crow-dive'],
  ['Bone Kite', 6, 30_503, 'bat-wing'],
  ['Eclipse', 7, 30_518, 'evil-wings', 'dwcritdam'],
  ['Ash Moth', 6, 30_524, 'butterfly'],
  ['Storm Wyvern', 7, 30_539, 'dragon-spiral', 'dwdamup'],
  ['Abyss', 7, 30_560, 'vortex'],
];
const steeds: readonly Great[] = [
  ['Temple Guardian', 5, 40_516, 'lion'],
  ['Comet Mare', 6, 40_510, 'horse-head'],
  ['Aurora Stag', 7, 40_511, 'deer'],
  ['Thunder Tiger', 6, 40_503, 'tiger'],
  ['Nine-Star Qilin', 7, 40_525, 'unicorn'],
  ['Cloud of Heaven', 7, 40_504, 'fluffy-cloud'],
];

interface GreatEntry {
  part: number;
  /** The goods that activate and raise it. */
  token: number;
  /** The chapter whose bosses begin to leave them. */
  from: number;
}

interface Line {
  master: number;
  /** The part before the first. */
  after: number;
  greats: readonly Great[];
  /** The first digits of the goods whose details show the look. */
  shown: number;
  from: number;
  title: string;
  /** What each grade gives beside life and attack. */
  more: Row;
}

const lines: readonly Line[] = [
  {
    master: WEAPON_SKIN,
    after: 500,
    greats: immortals,
    shown: 210_001,
    from: 20,
    title: 'Seal: {}',
    more: { def: 3, hit: 1 },
  },
  {
    master: WEAPON_SKIN,
    after: 600,
    greats: knives,
    shown: 210_001,
    from: 24,
    title: 'Hilt: {}',
    more: { def: 2, crit: 1, hit: 1, crdamrate: 1 },
  },
  {
    master: WING_SKIN,
    after: 500,
    greats: evil,
    shown: 210_003,
    from: 28,
    title: 'Feather: {}',
    more: { def: 2, dodge: 1, recr: 1, decrate: 1 },
  },
  {
    master: MOUNT,
    after: 500,
    greats: steeds,
    shown: 210_004,
    from: 22,
    title: 'Reins: {}',
    more: { def: 3, recr: 1 },
  },
];

/** Bosses leave another one after so many chapters. */
const APART = 30;
const GRADES = 10;
/** Rounded as everything that grows, this is nothing before the last grade, and then 1. */
const AT_LAST = 0.5 / GRADES;
/** What it takes the place of: the page shows six things. */
const ELSEWHERE = { hit: 0, recr: 0 };
const BY_GOODS = -2;
/** One kind of goods, told by its first digits, for the tokens of all lines. */
export const TOKENS = 3979;

const attributes = reserveIds('attrtemp', 'great looks');

const entries = lines.flatMap(({ greats, master, after, from, ...line }, place) =>
  greats.map(([name, quality, model, icon, multiplies], index) => ({
    ...line,
    place,
    master,
    name,
    quality,
    model,
    icon,
    multiplies,
    part: after + index + 1,
    from: from + APART * index,
    attrid: attributes + 30 * place + 2 * index,
    // The last one is still to come.
    hide: index === greats.length - 1 ? 1 : 0,
    token: TOKENS * 100_000 + 100 * place + index + 1,
    // Later ones are worth more.
    units: 12 + 4.3 * index,
  })),
);

/** Those that can be had, by line: nine immortals, demon knives, evil wings, ten mounts. */
export const trails: readonly (readonly GreatEntry[])[] = lines.map((_, line) =>
  entries
    .filter(({ hide, place }) => !hide && place === line)
    .map(({ part, token, from }) => ({ part, token, from })),
);

const sourceOf = (from: number) => `Bosses from chapter ${from} on`;

export const greatTemplates: Row[] = entries.map(
  ({ master, part, name, quality, model, attrid, token, hide, from }, index) => ({
    tid: upgradeId(master, part, 1),
    name,
    qua: quality,
    star: quality,
    sort: index + 1,
    maxgrade: GRADES,
    needgp: BY_GOODS,
    attrid,
    hide,
    cost: String(token),
    desc: sourceOf(from),
    // Mounts are named by their model alone; in the other templates it is the third field.
    p5: master === MOUNT ? model : `||${model}`,
  }),
);

export const greatAttributes: Row[] = entries.map(({ attrid, units, more, multiplies }) => ({
  tid: attrid + 1,
  ...instead(worth(units, more), multiplies ? { [multiplies]: AT_LAST, ...ELSEWHERE } : undefined),
}));

export const greatGoods: Row[] = entries.map(
  ({ master, part, name, quality, model, icon, token, shown, title, from }) => ({
    tid: token,
    name: title.replace('{}', name),
    icon,
    qua: quality,
    outsrc: sourceOf(from),
    desc: 'Gods look up when it is drawn.',
    utid: upgradeId(master, part, 1),
    p7: `${shown},${model}`,
    p8: 2,
  }),
);
