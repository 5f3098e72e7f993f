/*
 * Plays the hall of fame from both ends. The first group runs against the sample world: it
 * recharges, taps and moves the clock, then compares the player's bag and mail on the server with
 * what the page shows. The second group feeds hand-made records to the client, to pin down how it
 * reads them. All tests share `game`, which is set before each one and replaced within some; the
 * helpers read it when called, so they follow the replacement.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { BagRecord } from '#activities/records';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { role, tellAttributes } from '#server/core/records';
import { lastOrder, makeOrder, payOut } from '#server/platform/orders';
import { findPart } from '#test/eyes';
import { isLeft } from '#test/leftGoods';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { disciple } from '../../sect/state/sample/sects.ts';
import { celebrity, celebrityRank, investGrow } from './activities.ts';
import type { CelebrityFrame } from './CelebrityFrame.ts';
import type { CelebrityInvestView } from './CelebrityInvestView.ts';
import { CelebrityPlayerPopUi } from './CelebrityPlayerPopUi.ts';
import type { CelebrityRankView } from './CelebrityRankView.ts';
import type { CelebrityView } from './CelebrityView.ts';

const JADE = StaticData.TID_JADE_ID;
const SWITCHES = 80;

let game: TestGame;
/**
 * Counts what the server holds, not what the client believes, so a claim shows here only once the
 * server has paid it.
 */
const jade = () => held(game.player, JADE);
const isShown = (part: string) => !!findPart(game.stage, part);
/**
 * Lets deeds and messages get through to the other side; without it an expectation may still read
 * the old state.
 */
const settle = () => game.advance(300);

/**
 * The cast is unchecked: the type that the caller names has to fit the tab.
 */
async function show<View>(tab: string): Promise<View> {
  const frame = await game.open<CelebrityFrame>(tab);
  await settle();
  return frame.currView as View;
}

/**
 * Notes the deed on the server without an order. Amounts add up over the event, so a second call
 * raises the total.
 */
async function recharge(amount: number): Promise<void> {
  deed(game.player, Deed.CHARGE, amount);
  await settle();
}

/**
 * Moving the clock alone runs nothing; the time after it lets the new day begin on both sides.
 */
const pass = async (days: number) => {
  game.world.game.moveBy(days * DAY_SECONDS * 1000);
  await game.advance(500);
};

describe('in the sample world', () => {
  beforeEach(async () => {
    game = await startGame({ startAs: { day: 2, vip: 1 } });
  });

  // 30 reaches the grades that ask for 6 and 30, but not the third, which asks for 68.
  it('gives each grade that was reached once, and leads to the others', async () => {
    await recharge(30);
    expect(RedPointUtils.checkCelebrityAllRedPoint()).toBe(true);
    const view = await show<CelebrityView>('CelebrityView');
    expect([view.currIndex, isShown('preGradeBtn'), isShown('receiveBtn')]).toEqual([0, false, true]);
    const before = jade();
    // The second tap comes before any answer to the first, so the 60 jade below also prove that
    // asking twice pays once.
    for (let taps = 0; taps < 2; taps++) if (isShown('receiveBtn')) game.tap('receiveBtn');
    await settle();
    expect([jade() - before, isShown('receivedImg'), isShown('receiveBtn')]).toEqual([60, true, false]);
    game.tap('nextGradeBtn');
    expect(isShown('receiveBtn')).toBe(true);
    game.tap('nextGradeBtn');
    expect([isShown('receiveBtn'), isShown('receivedImg'), isShown('goPayBtn')]).toEqual([
      false,
      false,
      true,
    ]);
    game.tap('privilegeBtn');
    expect(findPart(game.stage, 'descTxt')).toBeTruthy();
  });

  // Grade 3 is the first with the investment privilege and asks for 68, so the same button is
  // refused before that recharge and works after it.
  it('invests once, for those who may, and pays back what is due', async () => {
    const notice = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
    const view = await show<CelebrityInvestView>('CelebrityInvestView');
    game.tap(view.buyBtn);
    expect(notice.mock.lastCall?.[0]).toBe('Reach grade 3 to invest');
    await recharge(68);
    give(game.player, `${JADE},1000`);
    await settle();
    const before = jade();
    game.tap(view.buyBtn);
    game.tap('yesBtn');
    await settle();
    expect([before - jade(), isShown('hasBuyImg'), isShown('buyBtn')]).toEqual([300, true, false]);
    expect(RedPointUtils.checkCelebrityAllRedPoint()).toBe(true);
    game.tap('payoutList.0.actionBtn');
    await settle();
    // The first payout asks for one day with a log-in, which today already is: 300 paid less 60
    // back makes 240.
    expect(before - jade()).toBe(240);

    // The new day counts at midnight or at the log-in after it, but not twice, so the days go from
    // 1 to 2. With that the first payout is claimed (2), the second due (1), and the others, from
    // three days on, are still open (0).
    await pass(1);
    game = await startGame({ reload: game });
    const { investLoginVo } = App.funny;
    expect([App.celebrity.days, investLoginVo?.bagList.map(({ status }) => status)]).toEqual([
      2,
      [2, 1, 0, 0, 0, 0, 0],
    ]);
  });

  // Level 49 is one short of the first payout, and VIP grade 2 is just what this investment asks
  // for.
  it('lights a payout as soon as its level is reached, though no page is open', async () => {
    game = await startGame({ startAs: { day: 2, vip: 2, level: 49 } });
    await recharge(68);
    give(game.player, `${JADE},1000`);
    const [first] = App.funny.investGrowVo!.bagList;
    // An investment is named by the id of its first payout; the server turns down the id of a
    // later one.
    App.socket.sendArgs(Outgoing.CelebrityMsgProxy.sendInvest, 0, first.id, 0);
    await settle();
    // Reads the record anew at each call, as the status is worked out again when the level
    // changes.
    const status = () => App.funny.investGrowVo?.bagList[0].status;
    const before = status();
    role.change(game.player, { grade: 50 });
    tellAttributes(game.player);
    await settle();
    expect([before, status()]).toEqual([0, 1]);
  });

  // On this late day little can still be reached. Reckoning with 20 feats and 5 levels a day, one
  // day more gives 20 of the 30 feats and level 35 of the 50 that the first payouts ask for, so
  // neither price comes back.
  it('sends a payout that was reached after the last look, and invites nobody to lose by it', async () => {
    const LAST = 15;
    game = await startGame({ startAs: { day: LAST, vip: 3, level: 30 } });
    await recharge(68);
    give(game.player, `${JADE},2000`);
    const view = await show<CelebrityInvestView>('CelebrityInvestView');
    const invites = [view.featBtn, view.growBtn].map((button) => {
      game.tap(button);
      return view.buyBtn.icon;
    });
    expect(invites).toEqual([null, null]);
    const [{ id }] = App.funny.investFeatVo!.bagList;
    App.socket.sendArgs(Outgoing.CelebrityMsgProxy.sendInvest, 0, id, 0);
    await settle();
    // Set on the server behind the client's back: the payouts for 30 and 70 feats, 100 and 140
    // jade, have to be found when the event ends.
    disciple(game.player).feats = 70;
    await pass(2);
    expect(isLeft(game.player, { tid: JADE, count: 100 + 140 })).toBe(true);
  });

  // The recharge reaches grade 3 and the jade covers either price, so that only the VIP grade, 1
  // here, can be why both investments are refused.
  it('refuses what a page would not ask for', async () => {
    await recharge(68);
    const [first] = App.funny.investLoginVo!.bagList;
    const [feat] = App.funny.investFeatVo!.bagList;
    const [growth] = App.funny.investGrowVo!.bagList;
    give(game.player, `${JADE},1000`);
    const before = jade();
    const { sendInvest } = Outgoing.CelebrityMsgProxy;
    // Below the VIP grades, and a payout of what was never bought.
    App.socket.sendArgs(sendInvest, 0, feat.id, 0);
    App.socket.sendArgs(sendInvest, 0, growth.id, 0);
    App.socket.sendArgs(Outgoing.FunnyMsgProxy.sendReceiveReward, first.id);
    await settle();
    expect([jade() - before, App.funny.investGrowVo?.p1]).toEqual([0, 0]);
  });

  // Places have a least amount: 648 for the first, 328 up to the third, 68 up to the tenth. With
  // 100 the player stands fourth though nobody else has paid.
  it('ranks who has paid enough for a place, shows what it brings, and pays it when all is over', async () => {
    const LAST = 15;
    game = await startGame({ startAs: { day: LAST } });
    await recharge(100);
    const view = await show<CelebrityRankView>('CelebrityRankView');
    // Nobody else has paid anything, and the first three places ask for more.
    expect([0, 1, 2].map((place) => game.textOf(`topList.${place}.nameLab`))).toEqual(
      Array(3).fill('Vacant'),
    );
    expect([view.myRankLab.text, view.pageLab.text]).toEqual(['My rank: 4', '1/1']);
    // The list starts behind the podium, so its first row is place 4.
    game.tap('placeList.0.nameLab');
    expect([game.textOf('rankLab'), game.textOf('needLab')]).toEqual([
      'Ranked 4',
      'For whoever has recharged ¥68 or more',
    ]);
    game.tap('closeBtn');
    // A payment counts at once, though the page is open.
    makeOrder(game.player, ChargeSubject.JADE, 328, 32_800);
    payOut(game.world.game, lastOrder(game.player) ?? '');
    await game.advance(2500);
    expect([view.myRankLab.text, game.textOf('topList.1.nameLab')]).toEqual(['My rank: 2', game.player.name]);

    // A thousand jade is what places 2 and 3 bring, so this counts only the prize for the right
    // place.
    const prizes = () =>
      mailBook(game.player).mails.filter(({ goods }) =>
        goods.some(({ tid, count }) => tid === JADE && count === 1000),
      ).length;
    // The hall stays open a day longer, and the prize waits until that is over as well.
    await pass(1);
    expect([prizes(), App.ui.existUI]).toEqual([0, true]);
    await pass(1);
    // The prize is there, and the frame has closed with the event.
    expect([prizes(), App.ui.existUI]).toEqual([1, false]);
    // One more day must not send the prize again.
    await pass(1);
    expect(prizes()).toBe(1);
  });
});

describe('with a server that only speaks', () => {
  // Makes one bag for each condition given, with a need of 0 unless it sets `value`.
  const bags = (...conditions: Partial<BagRecord['conditionList'][0]>[]) =>
    conditions.map((condition) => ({ conditionList: [{ value: 0, ...condition }] }));

  beforeEach(async () => {
    game = await startGame();
  });

  // The place of a bag is its grade: the one with `p1` 1 stands third and gives `investLv` 3, the
  // one with `p1` 2 stands second and gives `agateLv` 2. The reached grade comes as text once, and
  // must still compare as a number.
  it('opens privileges with the grades, and never takes them back', async () => {
    const bagList = bags({}, { p1: 2 }, { p1: 1 });
    const state = () => {
      const { investLv, isInvest, agateLv, isAgate } = App.celebrity;
      return [investLv, isInvest, agateLv, isAgate];
    };
    await runActivity(game, celebrity, { p2: '2', bagList });
    expect(state()).toEqual([3, false, 2, true]);
    await runActivity(game, celebrity, { p2: 3, bagList });
    // A record that falls back to grade 0 leaves both privileges open.
    await runActivity(game, celebrity, { p2: 0, bagList });
    expect(state()).toEqual([3, true, 2, true]);
  });

  // Place 2 lies between the bags for 1 and 3 and takes the latter; 50 lies behind all of them and
  // takes the last.
  it.each([
    [1, 1],
    [2, 3],
    [10, 10],
    [50, 10],
  ])('gives place %i what places up to %i get', async (place, count) => {
    expect(App.celebrity.getRankItem(place)).toEqual([]);
    // Each bag holds as many goods as its last place, so the count tells which bag was picked.
    const bagList = [1, 3, 10].map((last) => ({
      totalFinish: last,
      rewardList: [{ tempId: JADE, count: last }],
    }));
    await runActivity(game, celebrityRank, { bagList });
    expect(App.celebrity.getRankItem(place).map((goods) => goods.count)).toEqual([count]);
  });

  // `p2` has one bit for each payout: 1 marks the first as claimed, 3 the first two. At level 25
  // the third, which asks for 30, stays open, so in the last row nothing is lit.
  it('knows which payouts are due at a level', async () => {
    App.playerVo.grade = 25;
    const bagList = bags({ value: 10 }, { value: 20 }, { value: 30 });
    const lit = () => RedPointUtils.checkCelebrityInvestRedPoint(App.funny.investGrowVo!, 25);
    for (const [p1, p2, states, isLit] of [
      [0, 0, [0, 0, 0], false],
      [1, 1, [2, 1, 0], true],
      [1, 3, [2, 2, 0], false],
    ] as const) {
      const record = await runActivity(game, investGrow, { p1, p2, bagList });
      expect([record.bagList.map(({ status }) => status), lit()]).toEqual([states, isLit]);
    }
  });

  it('shows growth once that is open, and leads those with a low VIP grade to where it rises', async () => {
    // The only grade has the investment privilege and is reached, which leaves the VIP grade as
    // the reason not to buy.
    await runActivity(game, celebrity, { id: 1, p2: 1, bagList: bags({ p1: 1 }) });
    await runActivity(game, investGrow, { id: 2, p3: 5, p4: `${JADE},10|${JADE},50`, bagList: bags({}) });
    const recharge = vi.spyOn(SwitchHelps, 'openRecharge').mockReturnValue();
    const view = await show<CelebrityInvestView>('CelebrityInvestView');
    game.tap(view.growBtn);
    // While its switch is closed, a tap on growth leaves the log-in investment chosen.
    expect([view.loginBtn.selected, view.growBtn.selected]).toEqual([true, false]);
    // Opens switch 12, the one that `GROWTH_SWITCH` names.
    game.receive(SWITCHES, { 12: { grade: 0, start: 0, end: 0 } });
    game.tap(view.growBtn);
    game.tap(view.buyBtn);
    expect([recharge.mock.calls.length, game.sent]).toEqual([1, []]);
  });

  // Without a player the popup is gone within 200; with one it outlasts that, and closes by itself
  // within the next 4000.
  it('tells of a player for a moment, and of nobody not at all', async () => {
    const told = (notice: object) => App.ui.popup(null, CelebrityPlayerPopUi, notice);
    const [empty, full] = [told({ text: 'Hello' }), told({ text: 'Hello', uid: 7, name: 'Ash', vip: 3 })];
    await game.advance(200);
    expect([empty.disposed, full.disposed]).toEqual([true, false]);
    await game.advance(4000);
    expect(full.disposed).toBe(true);
  });
});
