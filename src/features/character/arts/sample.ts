/*
 * Builds the sample data of the arts: templates for cultivation, orbs and stars, the attributes
 * these point to, the goods that pay for them, and the pictures. The rows refer to each other by
 * number, so the ids are worked out once at the top and reused below. Scrolls, orbs and passives
 * are matched by their place in the lists, which makes the order of those lists part of the data.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { instead, worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { PATH } from '#core/tables/PATH';
import { StaticData } from '#core/tables/StaticData';
import { bigSkillScrolls, greaterTemplates } from '../skills/sample/greater.ts';

type Gives = Record<string, number>;

/** Of heaven, earth and soul: the goods that raise them, and what each level adds. */
const orbs: readonly { name: string; icon: string; desc: string; gives: Row }[] = [
  { name: 'Heaven Shard', icon: 'sun', desc: 'Still warm from above.', gives: { atk: 1, atkmax: 2 } },
  { name: 'Earth Shard', icon: 'mountaintop', desc: 'Heavier than it looks.', gives: worth(2) },
  { name: 'Soul Shard', icon: 'third-eye', desc: 'It looks back.', gives: worth(2.5, { crit: 1 }) },
];
const SHARD = 398_300_000;
/**
 * In the order of the orbs, from 398300001 to 398300003.
 */
export const shards = orbs.map((_, index) => SHARD + index + 1);
/** What cultivates the great arts. */
export const ESSENCE = 398_200_001;

const MOST_STARS = 30;
const MOST_CULTIVATED = 20;
/** Each big skill gives more for good at these stars. */
const PASSIVES = [3, 8, 15, 25];
/** The last two make all great arts strike harder, too. */
const HARDER: Readonly<Record<number, Gives>> = { 2: { dzatkp: 10 }, 3: { dzdamp: 10 } };

const attributes = reserveIds('attrtemp', 'cultivated arts');
/**
 * Each group starts at its own distance from the reserved id. The orbs take places 0 to 2, the
 * passives 30 to 33 and the pills 90 and 91; a longer list must not run into the next group.
 */
const [ORBS, CULTIVATED, STARS, PASSIVE, PILLS] = [0, 10, 20, 30, 90].map((place) => attributes + place);

/** The sub types of a big skill's orbs. */
const orbsOf = (index: number) => orbs.map((_, orb) => 10 * (index + 1) + orb + 1);

/**
 * Gives five rows for each art: one for cultivation, three for its orbs and one for its stars.
 * Cultivation and orbs share a master type, so an art's number must differ from every orb's sub
 * type, which are 11 to 13 for the first art and 21 to 23 for the second.
 */
export const artTemplates: Row[] = bigSkillScrolls.flatMap(({ skill, name, tid }, index) => {
  const orbIds = orbsOf(index).map((orb) => upgradeId(MasterType.BIG_SKILL_BALL, orb, 1));
  // Found by place, so greaterTemplates has to keep the order of bigSkillScrolls.
  const perStar = Number(greaterTemplates[index].p3) / 10;
  return [
    {
      tid: upgradeId(MasterType.BIG_SKILL_BALL, skill, 1),
      name,
      cost: String(ESSENCE),
      maxgrade: MOST_CULTIVATED,
      attrid: CULTIVATED,
      p6: orbIds.join(),
    },
    ...orbIds.map((orb, kind) => ({
      tid: orb,
      name: orbs[kind].name,
      cost: String(shards[kind]),
      attrid: ORBS + kind,
      p1: skill,
    })),
    {
      tid: upgradeId(MasterType.BIG_SKILL_STAR, skill, 1),
      name: 'Damage',
      cost: String(tid),
      maxgrade: MOST_STARS,
      attrid: STARS,
      p1: perStar,
      p5: PASSIVES.map((star, place) => `${star},${PASSIVE + place}`).join('|'),
    },
  ];
});

/**
 * The ids here are those named by attrid and p5 above. Passives alternate: places 0 and 2 raise
 * the attack, by 5 and 15, and places 1 and 3 the hp, by 72 and 144.
 */
export const artAttributes: Row[] = [
  ...orbs.map(({ gives }, kind) => ({ tid: ORBS + kind, p1: 6, ...gives })),
  { tid: CULTIVATED, ...worth(6.5, { dzdam: 3000 }) },
  { tid: STARS, hp: 10, p1: 6 },
  ...PASSIVES.map((_, place) => ({
    tid: PASSIVE + place,
    ...instead(
      place % 2 ? { hp: 36 * (place + 1) } : { atk: 5 * (place + 1), atkmax: 6 * (place + 1) },
      HARDER[place],
    ),
    p1: 20 * (place + 1),
  })),
  { tid: PILLS, hp: 4, p1: 1 },
  { tid: PILLS + 1, atkmax: 1, p1: 3 },
];

/**
 * A scroll points through utid to the template of the art it activates. The two pills name in p1
 * the attribute template that is multiplied by the number eaten.
 */
export const artGoods: Row[] = [
  ...bigSkillScrolls.map(({ skill, tid, name, qua }) => ({
    tid,
    name: `Scroll: ${name}`,
    icon: 'scroll-unfurled',
    qua,
    desc: 'Read once, it is known. Read again, it shines.',
    utid: upgradeId(MasterType.BIG_SKILL, skill, 1),
  })),
  {
    tid: ESSENCE,
    name: 'Essence of the Arts',
    icon: 'drop',
    qua: 5,
    desc: 'What is left when all that is learnt is forgotten.',
  },
  ...orbs.map(({ name, icon, desc }, kind) => ({ tid: shards[kind], name, icon, qua: 5, desc })),
  { tid: StaticData.TID_GOODS_302801601, p1: PILLS },
  { tid: StaticData.TID_GOODS_302801602, p1: PILLS + 1 },
];

/** The pictures of the orbs, by their number and the place of the big skill. */
const ORB_MARKS = [4, 5, 6] as const;
/**
 * One row for each kind of orb, one picture in it for each art.
 */
const signs = [
  ['sun', 'sunrise', 'flame', 'polar-star', 'star-swirl'],
  ['mountaintop', 'tree-roots', 'stone-wall', 'earth-crack', 'lotus-flower'],
  ['third-eye', 'moon', 'aura', 'yin-yang', 'infinity'],
];
/**
 * Leads each orb picture to an icon of the skills: the mark 4_1 shows the sun, and 6_5 shows
 * infinity.
 */
export const artPictures = Object.fromEntries(
  ORB_MARKS.flatMap((mark, kind) =>
    signs[kind].map((sign, place) => [
      `${PATH.bigskill}bigskill_mark_${mark}_${place + 1}.png`,
      `${PATH.skill_icon}${sign}.png`,
    ]),
  ),
);
