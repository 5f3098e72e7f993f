/*
 * Builds the sample tables for evolution, its master and the golden pieces. Templates and
 * attributes meet through reserved ids: a slot's template holds a base id, and the row of grade n
 * has that base plus n, the same sum that evolution.attributes makes. Golden pieces are derived
 * from the best plain gear, and item and attribute are made as a pair before being split into two
 * tables.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { gear, gearAttributes } from '../../character/goods/sample/gear.ts';
import { SLOTS, slotNumber } from '../core/slots.ts';

const GRADES = 2 * MaxLevel.EVOLUTION_NORMAL;
const ATTACK = 1;
/**
 * Counts from 1, so upTo(3) is 1, 2, 3; grade 0 gets no row.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/**
 * Called for the template and again for its rows, so the same name has to give the same id both
 * times.
 */
const firstAttribute = (slot: number) => reserveIds('attrtemp', `evolution ${slot}`);

/** A sign for ten grades each, and none for a slot that has yet to evolve. */
const names = ['', ...upTo(GRADES).map((grade) => '★'.repeat(Math.ceil(grade / 10)))].join();
/**
 * Gives 2, 3, 4 and so on. The first is paid at grade 0, so this list has one entry fewer than the
 * names, which also cover grade 0.
 */
const prices = upTo(GRADES)
  .map((grade) => 1 + grade)
  .join();

export const evolutionTemplates: Row[] = SLOTS.map((slot) => ({
  tid: upgradeId(MasterType.EQUIPMENT_EVOLUTION, slotNumber(slot), 1),
  name: 'Evolution',
  maxgrade: GRADES,
  attrid: firstAttribute(slot),
  p5: names,
  p6: prices,
}));

export const evolutionAttributes: Row[] = SLOTS.flatMap((slot) => {
  // Slot numbers start at 1 and the list at 0, hence the minus one.
  const attacks = GoodsSonList.ATTR_TYPE[slotNumber(slot) - 1] === ATTACK;
  // At grade 3 an attacking slot has atk 48, atkmax 54 and p1 255, another slot atkmax 18, hp 405
  // and p1 141.
  return upTo(GRADES).map((grade) => ({
    tid: firstAttribute(slot) + grade,
    ...(attacks ? { atk: 16 * grade, atkmax: 18 * grade } : { atkmax: 6 * grade, hp: 135 * grade }),
    p1: (attacks ? 85 : 47) * grade,
  }));
});

const masterAttribute = reserveIds('attrtemp', 'evolution master');

/**
 * Unlike a slot, which has one template for its whole growth, the master has one per phase, so
 * attrid already includes the phase. The numbers in desc have to match the attributes below.
 */
export const masterTemplates: Row[] = grades(MasterType.EQUIPMENT_EVOLUTION_MASTER, 1, GRADES, (phase) => ({
  name: 'Evolution Master',
  desc: `Attack +${15 * phase}, HP +${150 * phase}`,
  p5: phase,
  attrid: masterAttribute + phase,
}));

/**
 * Phase 2 gives 30 attack, 300 HP and a p1 of 180.
 */
export const masterAttributes: Row[] = upTo(GRADES).map((phase) => ({
  tid: masterAttribute + phase,
  atk: 15 * phase,
  atkmax: 15 * phase,
  hp: 150 * phase,
  p1: 90 * phase,
}));

const TURNS = 3;
const STARS = 5;
const [HEROIC, DIVINE, GOLDEN] = [6, 8, 11];
/** How much more each star gives than the best plain piece. */
const BETTER = 0.2;

/**
 * Slot 1, turn 2, quality 8 gives 122080. The last digit stays 0, which leaves room for a star.
 */
const gearId = (slot: number, turn: number, quality: number) =>
  slot * 100_000 + (20 + turn) * 1000 + 10 * quality;

/** What the first golden pieces of a rebirth turn are made of. */
export const heroicPieces = (turn: number): number[] => SLOTS.map((slot) => gearId(slot, turn, HEROIC));

/** The best plain piece of a slot for a rebirth turn. */
const plainPiece = (slot: number, turn: number) => {
  // The golden rows take their id and p2 from this piece, so the gear has to contain it for each
  // slot and turn used.
  const tid = gearId(slot, turn, DIVINE);
  return gear.find((piece) => piece.tid === tid) ?? {};
};

const golden = SLOTS.flatMap((slot) => {
  const attribute = reserveIds('attrtemp', `golden ${slot}`);
  return upTo(TURNS).flatMap((turn) => {
    const plain = plainPiece(slot, turn);
    // The p1 of a piece is the id of its attribute row.
    const given = gearAttributes.find(({ tid }) => tid === plain.p1) ?? {};
    return upTo(STARS).map((star) => {
      // Star 1 gives 1.2 times the plain values, star 5 twice as much.
      const share = 1 + BETTER * star;
      // Swaps the quality within the id and adds the star: 122080 becomes 122114 for star 4.
      const tid = Number(plain.tid) + 10 * (GOLDEN - DIVINE) + star;
      // Each turn has a block of ten ids, 11 to 15 for turn 1 and 21 to 25 for turn 2, so ten
      // stars or more would run into the next turn.
      const ownAttribute = attribute + 10 * turn + star;
      // The plain values are spread first, so the fields after them win. In the attribute this
      // also replaces the tid, which was scaled along with the other numbers.
      return {
        item: {
          ...plain,
          tid,
          name: String(plain.name).replace('Divine', 'Golden'),
          qua: GOLDEN,
          star,
          p1: ownAttribute,
          p2: Math.round(Number(plain.p2) * share),
          outsrc: 'Made in the forge',
        },
        attribute: {
          ...Object.fromEntries(
            Object.entries(given).map(([key, value]) => [key, Math.round(Number(value) * share)]),
          ),
          tid: ownAttribute,
        },
      };
    });
  });
});

export const goldenPieces: Row[] = golden.map(({ item }) => item);
export const goldenAttributes: Row[] = golden.map(({ attribute }) => attribute);
