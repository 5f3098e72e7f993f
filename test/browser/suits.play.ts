/*
 * Plays the forge and suit pages in a browser, and after most deeds waits until the server's own
 * records show the change. The small readers for the sword, its step, the casting and the evolving
 * look at the player anew on each call, so that a wait can see progress. Order matters: the old
 * sword is discarded before another is composed, the composed one is then raised, and each later
 * page is reached from the one before it. At the end the role arrives once more and the books are
 * checked.
 */
import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import { discard, goodsTemplate, held, stacksOf } from '#server/core/bag';
import { forge } from '../../src/features/forge/core/sample/forge.ts';
import { suits } from '../../src/features/suits/core/sample/suits.ts';
import { DEVIL_BLOOD } from '../../src/features/suits/devil/sample.ts';
import { GOD_METAL } from '../../src/features/suits/god/sample.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const { TID_GOD_FRAGMENT, ENCHANT_STONE } = StaticData;
const BAG = [
  [TID_GOD_FRAGMENT, 100],
  [GOD_METAL, 300],
  [DEVIL_BLOOD, 60],
  [ENCHANT_STONE, 100],
];
/**
 * Pairs are written as tid, x and count, with a bar between them, so that the metal's entry ends
 * in x300.
 */
const ROLE = `?startAs=chapter:60,level:200,rebirth:8,climb:10,goods:${BAG.map((goods) => goods.join('x')).join('|')}`;
const SWORD = 2011;
/**
 * Drops the last five digits: 201_100_001 gives 2011, which is SWORD.
 */
const slotOf = (tid: number) => Math.floor(tid / 100_000);
const total = (grades: Record<string, number>) =>
  Object.values(grades).reduce((sum, grade) => sum + grade, 0);

/** Makes a piece of the god suit anew and casts the suit, evolves the devil suit, and enchants the immortal one. */
export default async function dressUp(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  const sword = () => stacksOf(player, Bag.COLOR_EQUIPMENT).filter(({ tid }) => slotOf(tid) === SWORD);
  const step = () => goodsTemplate(sword()[0]?.tid)?.step ?? 0;
  const cast = () => total(forge(player).godSuitCast);
  const evolved = () => total(suits(player).devilEvoGradeInfo);
  // Whoever has come so far has a whole suit already.
  player.game.turns.run('a sword that is lost', () => discard(player, sword()));

  await visit.tap('storeBtn');
  await visit.openTab('forgeBtn');
  await visit.tap('composeBtn');
  await until(() => step() === 1, 'the sword of the gods');
  await visit.picture('made');
  await visit.tap('suitBtn');
  await visit.tap('raiseBtn');
  await until(() => step() === 2, 'the next sword');
  await visit.tap('btn2');
  // The sum is taken before the press. Taken afterwards it might contain the casting already, and
  // the wait for a greater one would fail.
  const before = cast();
  await visit.tap('allBtn');
  await until(() => cast() > before, 'the casting');
  await visit.picture('cast');

  await visit.openTab('devilBtn');
  await visit.tap('btn2');
  const grades = evolved();
  await visit.tap('allBtn');
  await until(() => evolved() > grades, 'the evolved suit');
  await visit.picture('devil');

  await visit.openTab('immortalBtn');
  await visit.tap('btn3');
  await visit.tap('enchantBtn');
  await visit.tap('quaList.4');
  await visit.tap('countList.1');
  await visit.tap('oneKeyBtn');
  // This 100 is the count of stones in BAG, and must change together with it.
  await until(() => held(player, ENCHANT_STONE) < 100, 'the rolls');
  // A press shows the rest of them at once.
  await visit.tap('oneKeyBtn');
  await visit.read('oneKeyBtn', /Enchant/);
  await visit.picture('enchanted');

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.checkBooks();
}
