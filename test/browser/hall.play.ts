import type { Player } from '#server/Player';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=chapter:60,vip:3,day:2';

const codes = (player: Player) => player.slice('giftCodes', () => ({ codes: [] as string[] }));

type Tab = [button: string, act?: (visit: Visit) => Promise<void>];

/**
 * The tabs in their order, with what their dots promise. The others only sell something, or give it later. Those that are
 * the way to another hall are left out.
 */
const TABS: readonly Tab[] = [
  ['rewardBtn1', take],
  ['OnlinePacksViewBtn'],
  ['rewardBtn2', invest],
  ['RewardHallCheckInViewBtn', take],
  ['LandingSevenViewBtn', take],
  ['RewardHallWeeklyCardViewBtn'],
  ['SupremesViewBtn'],
  ['tenprivilegeBtn'],
  ['WealthStoneViewBtn', take],
  ['RewardHallActivationCodeViewBtn', redeem],
  ['SentTreasureViewBtn', take],
  ['SecureViewBtn', answer],
  ['FuLiGuanViewBtn', take],
];

/** Every tab of the hall is opened, and what it promises is taken: it stays taken. */
export default async function hall(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.reward_hall');
  for (const [tab, act] of TABS) {
    await visit.openTab(tab);
    await act?.(visit);
  }

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.reward_hall');
  await visit.gone('SecureViewBtn');
  for (const [tab, act] of TABS) {
    if (act !== take && act !== invest) continue;
    await visit.openTab(tab);
    await visit.gone('currView.getBtn');
  }
  await visit.checkBooks();
}

async function take(visit: Visit): Promise<void> {
  await visit.tap('currView.getBtn');
  await visit.gone('currView.getBtn');
}

async function invest(visit: Visit): Promise<void> {
  await visit.tap('currView.buyBtn');
  await visit.tap('yesBtn');
  await visit.gone('currView.buyBtn');
  // Two days have passed already.
  await visit.tap('currView.getBtn');
  await visit.read('sceneView.valueLab', /^1/);
  await take(visit);
}

async function redeem(visit: Visit): Promise<void> {
  const [player] = visit.world.game.players.online();
  await visit.type('redemption_codeTxt', 'CLOUD');
  await visit.tap('submitBtn');
  await until(() => codes(player).codes.length === 1, 'the gift of the code');
}

async function answer(visit: Visit): Promise<void> {
  await visit.tap('currView.getBtn');
  for (const place of [2, 0, 1]) {
    await visit.read('wordLab', /^$/);
    await visit.tap(`answerBtn_${place}`);
  }
  await visit.gone('wordLab');
  await visit.read('currView.numLab', /100/);
  await take(visit);
}
