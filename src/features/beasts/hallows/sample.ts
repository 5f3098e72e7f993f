/*
 * Holds the content of the hallows and turns it into the rows, goods, pictures and translations
 * the game reads. Everything starts from the list `all`, which is written by hand and has no
 * numbers. `numbered` derives those from the order of the list, and the exports below are built
 * from it, so that a light has the same number and goods id in each of them. Templates and
 * attributes are tied together by ids reckoned from one reserved base.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { HALLOW, PART_HALLOW, HALLOW_SKILL } = MasterType;

type Words = readonly [english: string, german: string];

interface Hallow {
  /**
   * The English text goes into the rows and goods. The German one leaves this module only through
   * `hallowPhrases`.
   */
  name: Words;
  /** The thing itself. */
  art: string;
  /**
   * One quality for the hallow, its skill, its four lights and the goods that light them.
   */
  qua: number;
  /** The chapter whose bosses begin to leave its lights. */
  from: number;
  /**
   * `gives` is put into the attribute row of the skill as it stands, and `sign` is the file name
   * of a picture among the skill icons.
   */
  skill: { name: Words; desc: Words; sign: string; gives: Row };
  /** From above, below, left and right, with what is told of each. */
  lights: readonly (readonly [name: Words, icon: string, desc: Words])[];
}

/**
 * Also the chapter from which bosses leave incense, so that the first hallow and its food turn up
 * together.
 */
export const HALLOWS_FROM = 72;
/**
 * The second number is the highest grade of the skills as well as of the lights.
 */
const [LEVELS, LIGHT_LEVELS] = [20, 10];

/** Treasures that fell asleep in the dark. Each wants its own four lights. */
const all: readonly Hallow[] = [
  {
    name: ['Patient Bell', 'Geduldige Glocke'],
    art: 'bell',
    qua: 4,
    from: HALLOWS_FROM,
    skill: {
      name: ['Early Warning', 'Frühe Warnung'],
      sign: 'ringing-bell',
      gives: { dodge: 6 },
      desc: [
        'It rings before you are hit. You duck by habit.',
        'Sie läutet vor dem Treffer. Du duckst dich schon aus Gewohnheit.',
      ],
    },
    lights: [
      [
        ['Birthday Candle', 'Geburtstagskerze'],
        'candle-light',
        ['There is one wish left in it.', 'Ein Wunsch ist noch drin.'],
      ],
      [
        ['Kitchen Ember', 'Küchenglut'],
        'burning-embers',
        ['Smells of yesterday’s onions.', 'Riecht nach den Zwiebeln von gestern.'],
      ],
      [
        ['Last Match', 'Letztes Streichholz'],
        'matchbox',
        ['It has waited for a good reason.', 'Es hat auf einen guten Grund gewartet.'],
      ],
      [
        ['Tired Torch', 'Müde Fackel'],
        'primitive-torch',
        ['Has carried three heroes home.', 'Hat schon drei Helden heimgeleuchtet.'],
      ],
    ],
  },
  {
    name: ['Honest Mirror', 'Ehrlicher Spiegel'],
    art: 'mirror',
    qua: 5,
    from: 110,
    skill: {
      name: ['Weak Spot', 'Wunder Punkt'],
      sign: 'magnifying-glass',
      gives: { crit: 8 },
      desc: [
        'It shows foes as they are. They hate that.',
        'Er zeigt Gegner, wie sie sind. Das mögen sie nicht.',
      ],
    },
    lights: [
      [
        ['Street Lantern', 'Straßenlaterne'],
        'old-lantern',
        ['Moths greet it by name.', 'Motten grüßen sie mit Namen.'],
      ],
      [
        ['Festival Lantern', 'Festlaterne'],
        'paper-lantern',
        ['The festival is over. Nobody told it.', 'Das Fest ist vorbei. Niemand hat es ihr gesagt.'],
      ],
      [
        ['First Spark', 'Erster Funke'],
        'flint-spark',
        ['Two stones and a lot of luck.', 'Zwei Steine und viel Glück.'],
      ],
      [
        ['Cat’s Eye', 'Katzenauge'],
        'beast-eye',
        ['The cat wants it back by morning.', 'Die Katze will es morgen früh zurück.'],
      ],
    ],
  },
  {
    name: ['Polite Drum', 'Höfliche Trommel'],
    art: 'drum',
    qua: 6,
    from: 170,
    skill: {
      name: ['Good Timing', 'Gutes Taktgefühl'],
      sign: 'drum',
      gives: { hit: 10 },
      desc: ['It asks foes to hold still, and they do.', 'Sie bittet Gegner, stillzuhalten, und sie tun es.'],
    },
    lights: [
      [
        ['Late Rocket', 'Verspätete Rakete'],
        'firework-rocket',
        ['Missed New Year by a week.', 'Hat Neujahr um eine Woche verpasst.'],
      ],
      [
        ['Campfire with a Story', 'Lagerfeuer mit Geschichte'],
        'campfire',
        ['It was a dark night, it begins.', 'Es war eine dunkle Nacht, fängt sie an.'],
      ],
      [
        ['Grinning Pumpkin', 'Grinsender Kürbis'],
        'pumpkin-lantern',
        ['Nobody knows what is so funny.', 'Niemand weiß, was so lustig ist.'],
      ],
      [
        ['Bottled Lightning', 'Blitz aus der Flasche'],
        'lightning-trio',
        ['Open it away from your face.', 'Nicht zum Gesicht hin öffnen.'],
      ],
    ],
  },
  {
    name: ['Generous Cauldron', 'Großzügiger Kessel'],
    art: 'cauldron',
    qua: 7,
    from: 240,
    skill: {
      name: ['Second Helping', 'Zweiter Teller'],
      sign: 'camp-cooking-pot',
      gives: { recr: 12 },
      desc: [
        'Whoever has eaten well is hard to impress.',
        'Wer gut gegessen hat, ist schwer zu beeindrucken.',
      ],
    },
    lights: [
      [
        ['First Sunbeam', 'Erster Sonnenstrahl'],
        'sunrise',
        ['Picked at five in the morning.', 'Gepflückt um fünf Uhr früh.'],
      ],
      [
        ['Deep-Sea Lamp', 'Tiefseelampe'],
        'angler-fish',
        ['Do not ask who carries it.', 'Frag nicht, wer sie trägt.'],
      ],
      [
        ['Borrowed Moon', 'Geliehener Mond'],
        'moon',
        ['Due back at the next full one.', 'Zum nächsten Vollmond zurückzugeben.'],
      ],
      [
        ['Fallen Star', 'Gefallener Stern'],
        'falling-star',
        ['Still a little dizzy.', 'Noch etwas schwindlig.'],
      ],
    ],
  },
];

/** What wakeful hallows are given. */
export const INCENSE = 389_720_001;
/**
 * The goods of the lights count up from here without gaps: sixteen lights take the ids 389721001
 * to 389721016.
 */
const LIGHTS = 389_721_001;

/**
 * Numbers come from the place in the list, and the players' records are kept under them. A hallow
 * put in anywhere but at the end would shift the numbers of those after it, and their lights with
 * them.
 */
const numbered = all.map((hallow, index) => ({
  ...hallow,
  id: index + 1,
  lights: hallow.lights.map(([[name, german], icon, desc], place) => {
    // The second light of the third hallow is 4 * 2 + 1 + 1 = 10, with the goods id 389721010.
    // This needs the same count of lights in every hallow, or numbers would meet. Because they run
    // without gaps, `hallowTrail[light - 1]` finds the goods of a light.
    const light = hallow.lights.length * index + place + 1;
    return { light, name, german, icon, desc, tid: LIGHTS + light - 1 };
  }),
}));

/**
 * Hallow 2 takes its attributes from this base + 2, its four lights share base + 102, and its
 * skill has base + 202.
 */
const attributes = reserveIds('attrtemp', 'hallows');
/**
 * The steps of 100 keep the three kinds apart as long as there are fewer than a hundred hallows.
 */
const [OF_LIGHTS, OF_SKILLS] = [attributes + 100, attributes + 200];

// A hallow and its skill have the same number.
export const hallowTemplates: Row[] = numbered.flatMap(({ id, name, qua, skill, lights }) => [
  {
    tid: upgradeId(HALLOW, id, 1),
    name: name[0],
    qua,
    sort: id,
    maxgrade: LEVELS,
    attrid: attributes + id,
    cost: String(INCENSE),
    p1: 2 + 2 * id,
    p2: id,
  },
  {
    tid: upgradeId(HALLOW_SKILL, id, 1),
    name: skill.name[0],
    desc: skill.desc[0],
    qua,
    maxgrade: LIGHT_LEVELS,
    attrid: OF_SKILLS + id,
    p5: lights.map(({ light }) => light).join(','),
  },
  ...lights.map(({ light, name: called, desc, tid }) => ({
    tid: upgradeId(PART_HALLOW, light, 1),
    name: called,
    desc: desc[0],
    qua,
    maxgrade: LIGHT_LEVELS,
    attrid: OF_LIGHTS + id,
    cost: String(tid),
  })),
]);

/**
 * The ids must be reckoned just as `attrid` is in the templates, or a row loses its attributes.
 * Worth climbs slowly with the number: the first hallow gets 7.8 + 0.2 = 8 and each of its lights
 * 47.6 + 0.4 = 48, the fourth hallow 8.6 and its lights 49.2.
 */
export const hallowAttributes: Row[] = numbered.flatMap(({ id, skill }) => [
  { tid: attributes + id, ...evenWorth(7.8 + 0.2 * id) },
  { tid: OF_LIGHTS + id, ...evenWorth(47.6 + 0.4 * id) },
  { tid: OF_SKILLS + id, ...skill.gives },
]);

/**
 * A light's goods carry the id that its template names as `cost`, so holding one is what lets the
 * light be raised.
 */
export const hallowGoods: Row[] = [
  {
    tid: INCENSE,
    name: 'Temple Incense',
    icon: 'incense',
    qua: 4,
    desc: 'Treasures like it. So does your coat, for days.',
  },
  ...numbered.flatMap(({ qua, lights }) =>
    lights.map(({ tid, name, icon, desc }) => ({ tid, name, icon, qua, desc: desc[0] })),
  ),
];

/** What bosses leave, with the chapter from which on they do. */
export const hallowTrail = numbered.flatMap(({ from, lights }) => lights.map(({ tid }) => ({ tid, from })));

/**
 * Hallow, skill and light each get a path made from the id of their first grade. A word may stand
 * for two pictures: the Polite Drum has `drum` both as its art, from `relic`, and as the sign of
 * its skill, from the skill icons.
 */
export const hallowPictures: Record<string, string> = Object.fromEntries(
  numbered.flatMap(({ id, art, skill, lights }) => [
    [`icons/hallow/${upgradeId(HALLOW, id, 1)}.png`, `relic/${art}.png`],
    [`icons/hallow/${upgradeId(HALLOW_SKILL, id, 1)}.png`, `icons/skill/${skill.sign}.png`],
    ...lights.map(({ light, icon }) => [
      `icons/hallow/${upgradeId(PART_HALLOW, light, 1)}.png`,
      `relic/${icon}.png`,
    ]),
  ]),
);

/**
 * From English to German. Names and descriptions are such pairs already and serve as entries
 * unchanged, while a light's name was split up in `numbered` and is joined again. The English side
 * is the key, so it must match the text in the goods to the letter: the two incense texts stand in
 * both places and have to be changed together. Of two equal English texts the later translation
 * wins.
 */
export const hallowPhrases: Record<string, string> = Object.fromEntries([
  ['Temple Incense', 'Tempelweihrauch'],
  ['Treasures like it. So does your coat, for days.', 'Schätze mögen ihn. Dein Mantel auch, noch tagelang.'],
  ...numbered.flatMap(({ name, skill, lights }) => [
    name,
    skill.name,
    skill.desc,
    ...lights.flatMap((light) => [[light.name, light.german], light.desc]),
  ]),
]);
