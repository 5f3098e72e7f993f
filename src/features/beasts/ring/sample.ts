/*
 * Holds the cloaks, their sets and what they eat, and turns them into the rows that the game
 * reads: templates, attributes, goods, drops and German phrases. All of it grows out of one list
 * of sets, which is numbered once; the builders below take their ids from that numbering, so a
 * template, its goods and its attributes find each other. A new set or cloak is therefore added in
 * the list, and its place there decides its number.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth, wholeWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { LORD_OF_RING, LORD_OF_RING_PART, LORD_OF_RING_TOTAL } = MasterType;

/**
 * The English text goes into the rows and is also the key under which the German one is found.
 */
type Words = readonly [english: string, german: string];

interface Set {
  name: Words;
  /**
   * Handed on to each cloak of the set, to its goods and to the grades of the set.
   */
  qua: number;
  /** The chapter whose bosses begin to leave its cloaks. */
  from: number;
  /** Each with the name of its picture, and what is told of it. */
  cloaks: readonly (readonly [name: Words, art: string, desc: Words])[];
}

/**
 * Also the chapter from which bosses leave polish and moths, so these do not come before the first
 * cloaks.
 */
export const CLOAKS_FROM = 80;
/**
 * Highest grades of the ring and of a single cloak, written into their templates as maxgrade.
 */
const [RING_LEVELS, STARS] = [40, 5];
/** Cloaks that the grades of a set ask for. */
const NEEDS = [2, 3, 4];

const sets: readonly Set[] = [
  {
    name: ['Night Shift', 'Nachtschicht'],
    qua: 4,
    from: CLOAKS_FROM,
    cloaks: [
      [
        ['Watchman’s Cloak', 'Umhang des Wächters'],
        'watchman',
        ['One pocket for keys, one for soup.', 'Eine Tasche für Schlüssel, eine für Suppe.'],
      ],
      [
        ['Baker’s Cloak', 'Umhang des Bäckers'],
        'baker',
        ['Warm before anybody is up.', 'Warm, bevor jemand wach ist.'],
      ],
      [
        ['Lamplighter’s Cloak', 'Umhang des Anzünders'],
        'lamplighter',
        ['Singed, but only at the hem.', 'Angesengt, aber nur am Saum.'],
      ],
      [
        ['Owl Counter’s Cloak', 'Umhang des Eulenzählers'],
        'owls',
        ['Eleven so far. One counted back.', 'Bisher elf. Eine hat zurückgezählt.'],
      ],
    ],
  },
  {
    name: ['Foul Weather', 'Sauwetter'],
    qua: 5,
    from: 130,
    cloaks: [
      [
        ['Ferryman’s Oilskin', 'Umhang des Fährmanns'],
        'ferryman',
        ['Dry inside. The lake is outside.', 'Innen trocken. Der See bleibt draußen.'],
      ],
      [
        ['Coat of Fog', 'Umhang aus Nebel'],
        'fog',
        ['Hang it up, or you will not find it.', 'Aufhängen, sonst findest du ihn nicht.'],
      ],
      [
        ['Storm Lining', 'Sturmfutter'],
        'storm',
        ['Rumbles when you sit down.', 'Grollt, wenn du dich setzt.'],
      ],
      [
        ['Snow Post Cloak', 'Umhang der Schneepost'],
        'snow',
        ['There is still a letter in it.', 'Es steckt noch ein Brief darin.'],
      ],
    ],
  },
  {
    name: ['At Court', 'Bei Hofe'],
    qua: 6,
    from: 200,
    cloaks: [
      [
        ['Herald’s Cloak', 'Umhang des Herolds'],
        'herald',
        ['Announces you, even at night.', 'Kündigt dich an, auch nachts.'],
      ],
      [
        ['Second Prince’s Cloak', 'Umhang des zweiten Prinzen'],
        'prince',
        ['The first one’s is longer.', 'Der des ersten ist länger.'],
      ],
      [
        ['Dowager’s Garden Cloak', 'Gartenumhang der Kaiserinmutter'],
        'dowager',
        ['Nobody may say that it has mud on it.', 'Niemand darf sagen, dass Erde daran ist.'],
      ],
      [
        ['The Emperor’s New Cloak', 'Des Kaisers neuer Umhang'],
        'emperor',
        ['Only clever people see it. You do, do you not?', 'Nur Kluge sehen ihn. Du doch auch, oder?'],
      ],
    ],
  },
];

/** What the ring is polished with, and what cloaks eat. */
export const POLISH = 389_740_001;
export const MOTHS = 389_740_002;
/**
 * Goods id of cloak 1. The others follow in order, so the baker's cloak, number 2, is 389741002.
 */
const CLOAKS = 389_741_001;

/**
 * Numbers sets and cloaks from 1. Both follow from the order of the list, so something put in the
 * middle shifts all that come after it, and with them what players' records mean.
 */
const numbered = sets.map((set, index) => ({
  ...set,
  id: index + 1,
  cloaks: set.cloaks.map(([[name, german], art, desc], place) => {
    // Counts on through the sets, which works as long as all of them have the same number of
    // cloaks: the Snow Post Cloak is 4 * 1 + 3 + 1 = 8. With sets of unequal length numbers would
    // meet or leave gaps.
    const cloak = set.cloaks.length * index + place + 1;
    return { cloak, name, german, art, desc, tid: CLOAKS + cloak - 1 };
  }),
}));

const attributes = reserveIds('attrtemp', 'cloak ring');
/**
 * Each kind gets a hundred ids of its own. Sets use 10 * id + grade within theirs, so the third
 * grade of set 2 lies at 300 + 23, and a set can have no more than nine grades.
 */
const [OF_STARS, OF_MEALS, OF_SETS] = [attributes + 100, attributes + 200, attributes + 300];

/**
 * One row for the ring, one for each cloak and one for each grade of a set. A cloak costs its own
 * goods and carries its meals in p3 and p4 and its look in p5. For a set, p1 is the number of
 * cloaks asked for, and p5, on the first grade only, lists its cloaks: '5,6,7,8' for set 2.
 */
export const ringTemplates: Row[] = [
  {
    tid: upgradeId(LORD_OF_RING, 1, 1),
    name: 'Cloak Ring',
    qua: 5,
    maxgrade: RING_LEVELS,
    attrid: attributes,
    cost: String(POLISH),
    p1: 3,
  },
  ...numbered.flatMap(({ id, name: [english], qua, cloaks }) => [
    ...cloaks.map(({ cloak, name, art, desc, tid }) => ({
      tid: upgradeId(LORD_OF_RING_PART, cloak, 1),
      name,
      desc: desc[0],
      qua,
      maxgrade: STARS,
      cost: String(tid),
      attrid: OF_STARS + id,
      p3: OF_MEALS + id,
      p4: MOTHS,
      p5: `cape_${art}`,
    })),
    ...grades([LORD_OF_RING_TOTAL, id], 1, NEEDS.length, (grade) => ({
      name: english,
      qua,
      attrid: OF_SETS + 10 * id + grade,
      p1: NEEDS[grade - 1],
      ...(grade === 1 && { p5: cloaks.map(({ cloak }) => cloak).join(',') }),
    })),
  ]),
];

/**
 * These ids have to be built just as the attrid of the templates above. Stars are worth the same
 * in all sets, meals rise from 0.4 to 0.8, and a set gives 18 * id * grade: 108 for the third
 * grade of set 2.
 */
export const ringAttributes: Row[] = [
  { tid: attributes, ...evenWorth(5.8) },
  ...numbered.flatMap(({ id }) => [
    { tid: OF_STARS + id, ...evenWorth(54) },
    { tid: OF_MEALS + id, ...evenWorth(0.2 + 0.2 * id) },
    ...NEEDS.map((_, index) => ({
      tid: OF_SETS + 10 * id + index + 1,
      ...wholeWorth(18 * id * (index + 1)),
    })),
  ]),
];

/**
 * The tid of a cloak's goods is the same one that its template names as cost.
 */
export const ringGoods: Row[] = [
  {
    tid: POLISH,
    name: 'Silver Polish',
    icon: 'soap',
    qua: 4,
    desc: 'The ring is vain. A little every day keeps it kind.',
  },
  {
    tid: MOTHS,
    name: 'Jar of Moths',
    icon: 'covered-jar',
    qua: 4,
    desc: 'Moths eat cloaks. These cloaks eat moths.',
  },
  ...numbered.flatMap(({ qua, cloaks }) =>
    cloaks.map(({ tid, name, art, desc }) => ({ tid, name, icon: `cape-${art}`, qua, desc: desc[0] })),
  ),
];

/** What bosses leave, with the chapter from which on they do. */
export const cloakTrail = numbered.flatMap(({ from, cloaks }) => cloaks.map(({ tid }) => ({ tid, from })));

/**
 * Pairs of English and German. A name or description is such a pair already and goes in as it
 * stands, while a cloak's name is put together again because the numbering took it apart.
 */
export const ringPhrases: Record<string, string> = Object.fromEntries([
  ['Cloak Ring', 'Mantelring'],
  ['Silver Polish', 'Silberpolitur'],
  [
    'The ring is vain. A little every day keeps it kind.',
    'Der Ring ist eitel. Täglich ein wenig, und er bleibt freundlich.',
  ],
  ['Jar of Moths', 'Glas voller Motten'],
  ['Moths eat cloaks. These cloaks eat moths.', 'Motten fressen Umhänge. Diese Umhänge fressen Motten.'],
  ...numbered.flatMap(({ name, cloaks }) => [
    name,
    ...cloaks.flatMap((cloak) => [[cloak.name, cloak.german], cloak.desc]),
  ]),
]);
