/*
 * Builds the seven kinds of bounty that the board offers: two boss hunts, four errands for goods
 * and a duel. The helpers work out price, reward, amounts and time limit from a few numbers, and
 * row turns each result into a table row.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Kind, Work } from '../bounties.ts';

const { TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2, IMM_41, IMM_43 } = StaticData;
export const JADE = 101201601;
const HOUR = 3600;
const first = reserveIds('bountyordertemp', 'bounties');

interface Errand {
  title: string;
  desc: string;
  /** For each unit: the price, and of it what the taker gets besides coins. */
  fj: number;
  jade: number;
  coins: number;
  minc: number;
  maxc: number;
}

/**
 * Jade and coins are taken out of the errand, so they reach the row only inside the reward string
 * a. What is in more comes last and would override equal fields.
 */
const row = (index: number, { jade, coins, ...errand }: Errand, more: Row): Row => ({
  tid: first + index,
  ...errand,
  a: `${TID_GOLD_ID},${coins}|${JADE},${jade}`,
  ...more,
});

/**
 * With pay 2, each boss costs 30 jade, of which the taker gets 20, along with 4000 coins.
 */
const hunt = (index: number, title: string, desc: string, rebirth: number, pay: number): Row =>
  row(
    index,
    { title, desc, fj: 15 * pay, jade: 10 * pay, coins: 2000 * pay, minc: 1, maxc: 5 },
    { mt: Kind.ACT, p4: Work.TALES, p2: rebirth, exp: 2 * HOUR },
  );

/**
 * With fj 7 and few 2, the taker gets 4 jade (4.9 rounded down) and 700 coins per piece, and 2 to
 * 20 pieces may be asked for.
 */
const errand = (index: number, title: string, desc: string, iid: number, fj: number, few: number): Row =>
  row(
    index,
    { title, desc, fj, jade: Math.floor(0.7 * fj), coins: 100 * fj, minc: few, maxc: 10 * few },
    { mt: Kind.COLLECT, iid, exp: 4 * HOUR },
  );

/**
 * The index is part of the tid, so renumbering a row would point bounties already on a board at
 * another template.
 */
export const bounties: Row[] = [
  hunt(0, 'Boss Hunt', 'Bosses to be beaten: {}. Their whetstones are mine.', 0, 1),
  hunt(1, 'Great Boss Hunt', 'Rebirth bosses to be beaten: {}. Their whetstones are mine.', 4, 2),
  errand(2, 'Whetstones', 'Whetstones wanted: {}', TID_GOODS_2, 3, 5),
  errand(3, 'Training Notes', 'Pages of training notes wanted: {}', TID_GOODS_1, 7, 2),
  errand(4, 'Companion Tea', 'Companion tea wanted: {}', IMM_43, 20, 1),
  errand(5, 'Sword Blooms', 'Sword spirit blooms wanted: {}', IMM_41, 25, 1),
  row(
    6,
    {
      title: 'Duel',
      desc: 'Beat {} in a duel.',
      fj: 60,
      jade: 40,
      coins: 8000,
      minc: 1,
      maxc: 1,
    },
    { mt: Kind.FIGHT, exp: HOUR },
  ),
];
