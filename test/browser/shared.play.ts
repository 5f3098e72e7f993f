import { HelpType } from '#core/tables/HelpType';
import { StaticData } from '#core/tables/StaticData';
import { give, held } from '#server/core/bag';
import type { Visit } from './Visit.ts';

/** So precious that they lie first in the bag, but for boxes that wait to be opened. */
const STONES = 300_100_014;
const CHEST = 500_100_001;

/** What all screens share: the bag and what it tells of goods, cards that slide in, rules, questions and payments. */
export default async function shared(visit: Visit): Promise<void> {
  await visit.arrive(`?startAs=chapter:32,level:20,goods:${STONES}x30`);
  await visit.agree();
  await visit.read('headItem', /^/);
  // Notices pass too quickly for a machine that is busy.
  await visit.hurry(1);

  await sell(visit);
  await openChests(visit);
  await visit.page.evaluate((topic) => window.eyes.popup('HelpDescFrame', topic), HelpType.ARCHERY_INFO);
  await visit.read('descTxt', /Golden and red ones/);
  await visit.tap('closeBtn');
  await buy(visit);
}

async function sell(visit: Visit): Promise<void> {
  await visit.tap('bagBtn');
  await visit.tap('ItemBagViewBtn');
  await visit.read('countLab', /500 cells/);
  // The road may have added some.
  let cell = 0;
  while (!/^3\d$/.test(await visit.read(`itemList.${cell}.item.numTxt`, /^/))) cell++;
  await visit.tap(`itemList.${cell}`);
  await visit.read('ownedLab', /3\d/);
  await visit.tap('maxBtn');
  await visit.tap('delBtn');
  await visit.tap('sellBtn');
  // Precious goods are not sold by a slip of the finger.
  await visit.tap('yesBtn');
  await visit.read('ownedLab', /2\d/);
  await visit.tap('closeBtn');
  await visit.gone('ownedLab');
  await visit.tap('closeBtn');
}

/** Found goods propose themselves, one after the other; gear that fights have brought comes first. */
async function openChests(visit: Visit): Promise<void> {
  const [player] = visit.world.game.players.online();
  player.game.turns.run('a find', () => give(player, [{ tid: CHEST, count: 2 }]));
  for (let proposal = ''; !proposal.startsWith('Use'); ) {
    proposal = await visit.read('confirmBtn');
    await visit.tap('confirmBtn');
    await visit.gone('confirmBtn');
  }
}

/** The platform asks before it takes money. Whoever thinks better of it pays nothing. */
async function buy(visit: Visit): Promise<void> {
  const [player] = visit.world.game.players.online();
  const jade = () => held(player, StaticData.TID_JADE_ID);
  const before = jade();
  for (const [button, notice, won] of [
    ['Cancel', /cancelled/, 0],
    ['Pretend to pay', /successful/, 300],
  ] as const) {
    await visit.page.evaluate(() => window.eyes.order(30));
    await visit.page.getByRole('button', { name: button }).click({ force: true });
    await visit.read('contentGroup.parent.msgTxt', notice);
    if (jade() !== before + won) throw new Error(`${button}: ${jade() - before} jade came`);
  }
}
