/*
 * Makes the sample data of five suits from one table: templates, bonuses by grade, pictures, needs
 * and rewards. The place in the table fixes the suit's number, its ids and its reward, so
 * reordering the entries changes them all.
 */
import { type Row, reserveIds, sequence, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { gear } from '../goods/sample/gear.ts';

/**
 * Has to equal TOP in collection.ts, as the bonus of a complete suit is looked up at attrid plus
 * TOP.
 */
const GRADES = 5;

/** Each asks for gear from a level or, for the reborn, from a turn of rebirths on. */
const suits = [
  { name: 'Bamboo', icon: 'bamboo', need: 10, gear: 'Gear from level 10 on', worth: 7, model: 20_009 },
  {
    name: 'First Dawn',
    icon: 'sunrise',
    need: 1,
    gear: 'Gear of the first rebirth',
    worth: 21,
    model: 20_005,
  },
  {
    name: 'Second Sky',
    icon: 'cloud-ring',
    need: 2,
    gear: 'Gear of the second rebirth',
    worth: 34,
    model: 20_010,
  },
  {
    name: 'Lotus',
    icon: 'lotus-flower',
    need: 3,
    gear: 'Gear of the third rebirth',
    worth: 50,
    model: 20_004,
  },
  {
    name: 'Frost',
    icon: 'snowflake-1',
    need: 4,
    gear: 'Gear of the fourth rebirth',
    worth: 75,
    model: 20_008,
  },
] as const;

const attributes = reserveIds('attrtemp', 'collection suits');
/**
 * Each suit has 20 ids to itself. The bonus of grade g lies at this id plus g, so suit 2 at grade
 * 3 is the reserved start plus 23; the id itself stays without a row, for grade 0.
 */
const firstOf = (index: number) => attributes + 20 * index;
const tidOf = (index: number) => upgradeId(MasterType.FASHION_COLLECTION_SUIT, index + 1, 1);

export const collectionTemplates: Row[] = suits.map(({ name, gear: desc, model }, index) => ({
  tid: tidOf(index),
  name,
  desc,
  qua: 3 + index,
  maxgrade: GRADES,
  attrid: firstOf(index),
  p6: model,
}));

export const collectionAttributes: Row[] = suits.flatMap(({ name, worth }, index) =>
  sequence(firstOf(index) + 1, GRADES, (step) => {
    // The step counts from 0, so Bamboo with a worth of 7 goes from strength 7 to 35. Its top
    // grade gives 350 HP and 35 attack.
    const strength = worth * (step + 1);
    const [hp, atk] = [10 * strength, strength];
    // Just the top grade gets a description, since the overview shows no other.
    const bonus =
      step + 1 === GRADES ? { desc: `${name}：Attack +${atk}, HP +${hp.toLocaleString('en')}` } : {};
    return { hp, atk, atkmax: Math.ceil(1.2 * atk), p1: 7 * strength, ...bonus };
  }),
);

export const collectionPictures = Object.fromEntries(
  suits.map(({ icon }, index) => [`icons/gather/${tidOf(index)}.png`, `icons/gather/${icon}.png`]),
);

/**
 * Gives 10, 1, 2, 3, 4: a level for the first suit and turns of rebirth for the rest, as countsFor
 * reads them.
 */
export const gearNeeds = suits.map(({ need }) => need);
/**
 * The counts are 5, 10, 15, 20 and 25.
 */
export const collectionRewards = suits.map((_, index) => [StaticData.TID_FASHION_ID, 5 + 5 * index] as const);

/** The chapters whose bosses leave the gear of a turn of rebirths. */
export const rebornGear = suits.slice(1).map(({ need }) => ({
  goods: gear.filter(({ step, qua }) => step === 3 * need - 2 && qua === 6).map(({ tid }) => Number(tid)),
  from: 45 * need,
  to: 45 * (need + 1) - 1 + (need === 4 ? 1000 : 0),
  boss: 25,
}));
