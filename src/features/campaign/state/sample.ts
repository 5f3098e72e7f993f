/*
 * Makes up the sample bosses for two ladders, one opened by level and one by VIP level. Both
 * ladders share one set of attribute rows, so bosses at the same place in either are equally
 * strong.
 */
import { type Row, reserveIds, sequence } from '#content/define';

interface Ladder {
  first: number;
  names: readonly string[];
  /** What the n-th boss asks for, from 0: a kind of condition and its value. */
  con: number;
  conval: (index: number) => number;
}

const LEVEL = 1;
const VIP = 5;

const attributes = reserveIds('attrtemp', 'campaign bosses');
/** Each boss is half as strong again as the one before. */
const GROWTH = 1.5;

const ladders: Record<'oneboss' | 'vipboss', Ladder> = {
  oneboss: {
    first: 5001,
    names: ['Ash Wolf', 'Thorn Boar', 'Mire Serpent', 'Stone Ape', 'Frost Tiger', 'Night Heron', 'Red Ogre'],
    con: LEVEL,
    // The seven bosses ask for levels 30, 45 and so on up to 120.
    conval: (index) => 30 + 15 * index,
  },
  vipboss: {
    first: 5101,
    names: ['Gilded Toad', 'Pearl Carp', 'Amber Stag', 'Jade Phoenix'],
    con: VIP,
    // The four ask for VIP 2, 4, 6 and 8.
    conval: (index) => 2 + 2 * index,
  },
};

/**
 * The longer ladder sets the number of attribute rows, so that every attrid below finds one.
 */
const strongest = Math.max(...Object.values(ladders).map(({ names }) => names.length));

export const bossAttributes: Row[] = sequence(attributes, strongest, (index) => {
  // The third boss has 1.5 ** 2 = 2.25 times the first one's strength, thus 45,000 life.
  const strength = GROWTH ** index;
  return {
    hp: Math.round(20_000 * strength),
    atk: Math.round(300 * strength),
    atkmax: Math.round(380 * strength),
    def: Math.round(120 * strength),
    p1: Math.round(8000 * strength),
  };
});

/**
 * The boss with id 5003 gets map 50030 and the third attribute row.
 */
export const bosses = Object.fromEntries(
  Object.entries(ladders).map(([table, { first, names, con, conval }]) => [
    table,
    sequence(first, names.length, (index) => ({
      name: names[index],
      icon: names[index].toLowerCase().replaceAll(' ', '_'),
      mapid: (first + index) * 10,
      attrid: attributes + index,
      con,
      conval: conval(index),
    })),
  ]),
);
