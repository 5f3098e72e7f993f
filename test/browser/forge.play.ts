import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import { give, held, stacksOf } from '#server/core/bag';
import { forge } from '../../src/features/forge/core/sample/forge.ts';
import { STAR_IRON } from '../../src/features/forge/strengthen/sample.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const GEM = 400_100_020;
/** Swords: those that golden ones are made of, the golden one, and plain ones, which nobody needs. */
const [HEROIC, GOLDEN, PLAIN] = [200_121_060, 200_121_111, 200_101_010];
const BAG = [
  [StaticData.TID_GOODS_2, 500],
  [HEROIC, 3],
  [STAR_IRON, 3000],
  [GEM, 3],
  [StaticData.LANG_HUN, 5],
  [StaticData.EUQIP_EVO, 100],
];
const ROLE = `?startAs=chapter:60,level:200,rebirth:8,goods:${BAG.map((goods) => goods.join('x')).join('|')}`;
const total = (grades: Record<string, number>) =>
  Object.values(grades).reduce((sum, grade) => sum + grade, 0);

/** All ways of the forge, one after the other, and the furnace, with more gear than a bag holds. */
export default async function smith(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  const own = () => forge(player);
  const has = (tid: number) => held(player, tid) > 0;
  const raise = (button: string, count: () => number) => {
    const before = count();
    return visit.press(button, () => count() > before);
  };

  await visit.tap('storeBtn');
  await raise('onekeyIntensifyBtn', () => total(own().intensifyInfo));

  await visit.openTab('gemBtn');
  await visit.tap('oneKeyMergeBtn');
  // Some of them could go into the gear as they are.
  await visit.tap('yesBtn');
  await until(() => has(GEM + 1), 'the merged gem');
  await visit.tap('oneKeyInsertBtn');
  await until(() => stacksOf(player, Bag.GEMS).some(({ tid }) => tid === GEM + 1), 'the gem in its place');

  await visit.openTab('upstarBtn');
  await visit.tap('currView.oneKeyBtn');
  await visit.tap('currView.confirmBtn');
  await until(() => has(GOLDEN), 'the golden sword');
  await visit.picture('golden');

  await visit.openTab('castingSoulBtn');
  await raise('currView.buildBtn', () => total(own().soulInfo));
  await visit.openTab('evoBtn');
  await raise('currView.upBtn', () => total(own().evoInfo));

  await visit.openTab('casetBtn');
  await tryStars(visit);
  // The slot that has none yet is all that their master waits for.
  while (!own().upstarInfo[2010]) await raise('currView.oneKeyBtn', () => total(own().upstarInfo));
  await visit.tap('masterItem');
  await raise('activationBtn', () => own().upstarMasterphase);
  await visit.picture('master');
  await visit.tap('closeBtn');

  // More than there is room for: the rest comes as soon as there is.
  player.game.turns.run('a rich prey', () => give(player, { tid: PLAIN, count: 60 }));
  const spare = () => stacksOf(player, Bag.MAIN).filter(({ tid }) => tid === PLAIN);
  const first = new Set(spare().map(({ id }) => id));
  await visit.tap('furnaceBtn');
  await visit.tap('smeltBtn');
  await visit.read('moneyLab', /[1-9]/);
  await until(() => !spare().some(({ id }) => first.has(id)), 'the end of the full bag');
  await visit.picture('smelted');

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.checkBooks();
}

/** Until one star has come, and one has not. */
async function tryStars(visit: Visit): Promise<void> {
  const [player] = visit.world.game.players.online();
  const stars = () => total(forge(player).upstarInfo);
  const seen = new Set<boolean>();
  while (seen.size < 2) {
    const [before, iron] = [stars(), held(player, STAR_IRON)];
    await visit.press('currView.upstarBtn', () => held(player, STAR_IRON) < iron);
    seen.add(stars() > before);
  }
}
