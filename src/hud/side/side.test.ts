/*
 * Drives both side columns inside a started game, through server messages, dispatched events, taps
 * and the passing of time. Each test gets a fresh game and a fresh `funny` object that stands for
 * the timed events; it turns offers on by setting fields, then calls enter() to come onto the map.
 * Setting a field tells nobody, so a later change is followed by an event or by time that passes.
 * What a test provides on App is removed after it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { TaskHelp } from '#core/tasks/TaskHelp';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Offer } from './activities.ts';
import { LeftToolBar } from './LeftToolBar.ts';
import { RightToolsBar } from './RightToolsBar.ts';

const { dispatch } = DispatcherManager;
const SWITCHES = 80;
const ACHIEVEMENTS = 867;
const DAY = 86_400;

let game: TestGame;
let funny: Record<string, unknown>;

const now = () => App.clock.serverSecond;
/**
 * Sends one message with a record for each switch, so several can be opened in a single call.
 */
const open = (...switches: number[]) =>
  game.receive(SWITCHES, Object.fromEntries(switches.map((id) => [id, { grade: 0, start: 0, end: 0 }])));
/**
 * Day 1 is today, so day 2 puts the opening 86,400 seconds back. The clock counts seconds and
 * openServerTime milliseconds, hence the factor.
 */
const onDay = (day: number) =>
  Object.assign(App.playerVo, { openServerTime: (now() - (day - 1) * DAY) * 1000 });
/**
 * A button has to exist and be on the stage. One that was never made gives false as well.
 */
const shows = (type: string) => !!LeftToolBar.instance.getBtnByType(type)?.stage;

/**
 * Unfolds the top bar too, and the left column follows it. A test that needs the column folded has
 * to set displayState after this call.
 */
function enter(): void {
  App.scene.$enter({ data: { ...chapterMap(100_002), nodes: {} } as unknown as MapData });
  App.topToolsBar.displayState = true;
}

beforeEach(async () => {
  game = await startGame();
  App.scene.watched = false;
  Object.assign(App.playerVo, { chapter: 12, newbie: 1 });
  funny = {
    advanceDict: {},
    funnyList: [],
    flashSaleList: [],
    getToDayFunnyListVo: () => undefined,
    findCurrSoaringFunny: () => undefined,
    freeGiftInfo: { firstTime: 0 },
    isLit: () => false,
    isShowRechargeBtn: () => false,
    running: () => [],
  };
  // What the first chapters promise was taken.
  App.np.awakeData.a_1 = 1;
  // The same object is handed out throughout a test, so fields changed later are seen without
  // providing it again.
  provide({ funny: () => funny });
  for (const popup of ['DiscountGifView', 'FunnyAlertPopUi']) App.uiset.addPopUI(popup, BaseUI as never);
});

// Provided services stay on App beyond a test. A test that provides another name has to add it to
// this list, or the next test inherits it; names that were not set do no harm.
afterEach(() => {
  vi.restoreAllMocks();
  for (const name of ['funny', 'privilege', 'recharGift', 'hjackAndFCharge', 'calendar', 'shura', 'campaign'])
    Reflect.deleteProperty(App, name);
});

describe('at the left', () => {
  // The same dot is looked at in both states: unfolded, the switch has no icon, as the button
  // shows the dot itself; folded, the switch carries it in its place.
  it('folds with the top bar, and its switch tells that something waits', async () => {
    enter();
    const bar = LeftToolBar.instance;
    const { turnupBtn } = bar;
    if (!turnupBtn) throw new Error('There is no way to the realms.');
    turnupBtn.showRedPoint = true;
    expect([bar.swithBtn.selected, bar.swithBtn.icon]).toEqual([true, null]);
    game.tap(bar.swithBtn);
    // Folding is a movement, so its end position can only be compared after some time has passed.
    await game.advance(500);
    expect([App.topToolsBar.displayState, bar.mainGroup.visible, bar.mainGroup.x]).toEqual([
      false,
      false,
      -620,
    ]);
    expect([bar.swithBtn.selected, bar.swithBtn.icon]).toEqual([false, StaticData.RED_POINT_PNG]);
    turnupBtn.showRedPoint = false;
    // Clearing the dot reaches the switch at once, with no event and no time in between.
    expect(bar.swithBtn.icon).toBeNull();
    App.topToolsBar.displayState = true;
    await game.advance(500);
    expect([bar.displayState, bar.mainGroup.x]).toEqual([true, 29]);
  });

  // Whatever edge is asked for, the last child may start at 486 at most, since 486 + 62 = 548. The
  // edge of 900 lies below that limit, so the column has to move up instead of following it.
  it('ends above the buttons of the task, wherever the top bar lets it begin', () => {
    enter();
    const bar = LeftToolBar.instance;
    for (let i = 0; i < 4; i++) bar.mainGroup.addChild(Object.assign(new BaseUI(), { height: 62 }));
    for (const edge of [0, 310, 900]) {
      bar.makeRoom(edge);
      // The positions are read on the next line, so the layout can't wait for a later frame.
      bar.layoutNow();
      const lowest = Math.max(...bar.mainGroup.children.map((entry) => entry.y));
      expect(Number(bar.top) + lowest + 62).toBeLessThanOrEqual(548);
    }
  });

  it('takes a button with a dot while it is folded', async () => {
    App.playerVo.chapter = 1;
    enter();
    const bar = LeftToolBar.instance;
    App.topToolsBar.displayState = false;
    await game.advance(500);
    // The cause of the dot arrives while the chapter is still 1. The button that comes with
    // chapter 12 has to pick up a dot that was already due, and pass it on to the folded switch.
    game.receive(ACHIEVEMENTS, { g: 1 });
    App.playerVo.chapter = 12;
    dispatch(GEvent.CHAPTER_CHANGE);
    expect([bar.turnupBtn?.showRedPoint, bar.swithBtn.icon]).toEqual([true, StaticData.RED_POINT_PNG]);
    expect(game.warnings).toEqual([]);
  });

  it('sells the god card in the first days: the hall opens once by itself, as the player leaves the market', async () => {
    const openHall = vi.spyOn(SwitchHelps, 'openPrivilege').mockReturnValue();
    provide({ privilege: () => ({ checkPrivilege: () => true }) });
    // Day 2 lies within the first three days that isEarly() allows.
    onDay(2);
    // An hour is far longer than the 63 seconds this test lets pass, so the card can't run out by
    // itself.
    const card = { isExist: true, endTime: now() + 3600 };
    funny.godCardBuyVo = card;
    enter();
    await game.advance(2000);
    const hall = LeftToolBar.instance.getBtnByType(Type.PRIVILEGE_HALL);
    expect([openHall.mock.calls.length, hall?.timeTxt.text !== '']).toEqual([0, true]);
    vi.spyOn(App.vip, 'hasFirstCharge', 'get').mockReturnValue(true);
    await game.advance(60_000);
    // Closing any other screen is no visit to the market: afterShopping() answers to UIConst.SHOP
    // alone.
    dispatch(GEvent.CLOSE_FRAME_DESTORY, UIConst.ROLE);
    expect(openHall).not.toHaveBeenCalled();
    // Two visits, one opening: the second must not bring the hall up again.
    for (let visit = 0; visit < 2; visit++) dispatch(GEvent.CLOSE_FRAME_DESTORY, UIConst.SHOP);
    expect(openHall).toHaveBeenCalledTimes(1);
    // Once the card is bought, the time below the icon has to go, although the event itself still
    // runs.
    funny.isGetGodCardBuy = () => true;
    await game.advance(1000);
    expect(hall?.timeTxt.text).toBe('');
  });

  it('gives recharge gifts until every gear and pack is taken', () => {
    TemplateManager.setConfigValue(ConfigConst.RECHARGEGIFT_PREVIEW, '1,1|2,1|3,1');
    TemplateManager.setConfigValue(ConfigConst.VALUE_PACK_PREVIEW, '5,6');
    game.receive(SWITCHES, { 1057: { grade: 1, start: 0, end: 0 } });
    App.uiset.addFrame('RechargeGiftFrame', BaseUI as never);
    onDay(2);
    // The later step from 3 to 7 is 0b011 to 0b111: it sets the third bit, for the last of the
    // three gears in the preview, and with it the button has to leave.
    const gift = { rechargeGetState: 1, rechargeState: 3, packState: 2 };
    provide({ recharGift: () => gift });
    enter();
    expect(shows('recharge_gift')).toBe(true);
    gift.rechargeState = 7;
    dispatch(GEvent.RECHARGE_GIFT_UPDATE);
    expect(shows('recharge_gift')).toBe(false);
  });

  it('opens each triggered box once, and keeps it for its time', async () => {
    const openBox = vi.spyOn(SwitchHelps, 'openTriggerBox').mockReturnValue();
    // The end is actData.p1 + p3, so this box has one second left (600 - 599), while the next one
    // ended a second ago (600 - 601). Only this one may open, and three seconds later it is gone
    // as well.
    const box = { id: 1, p1: 1, p3: 600, actData: { p1: now() - 599, p2: 1 } };
    const over = { id: 2, p1: 1, p3: 600, actData: { p1: now() - 601, p2: 1 } };
    funny.triggerBoxVo = [over, box];
    enter();
    // Folding leaves the buttons on the stage, so shows() still finds the box below.
    App.topToolsBar.displayState = false;
    dispatch(GEvent.FUNNY_USER_UPDATE);
    expect([shows('trigger_box'), openBox.mock.calls]).toEqual([true, [[0]]]);
    // Nobody tells of its end.
    await game.advance(3000);
    expect(shows('trigger_box')).toBe(false);

    const popup = vi.spyOn(App.ui, 'popupByName').mockResolvedValue(null);
    const offer = { id: 3, p1: 1, actData: { p2: 1 } };
    Object.assign(funny, { directTriggerVo: [offer], checkDirectBuy: () => true });
    // Two updates with the same offer may lead to one popup only.
    for (let times = 0; times < 2; times++) dispatch(GEvent.FUNNY_USER_UPDATE);
    expect(popup.mock.calls).toEqual([[null, 'DirectBuyPopUi', offer]]);
  });

  it('keeps an offer that was triggered elsewhere until the player is back on the road', async () => {
    enter();
    App.topToolsBar.displayState = false;
    const popup = vi.spyOn(App.ui, 'popupByName').mockResolvedValue(null);
    // While this is false the offer has to wait. No second event is sent after it turns true, so
    // the bar must come back to the offer by itself.
    const isOnRoad = vi.spyOn(App.player, 'isShowMap').mockReturnValue(false);
    const offer = { id: 3, p1: 1, actData: { p2: 1 } };
    Object.assign(funny, { directTriggerVo: [offer], checkDirectBuy: () => true });
    dispatch(GEvent.FUNNY_USER_UPDATE);
    await game.advance(2000);
    expect(popup).not.toHaveBeenCalled();
    isOnRoad.mockReturnValue(true);
    await game.advance(2000);
    expect(popup.mock.calls).toEqual([[null, 'DirectBuyPopUi', offer]]);
  });

  it('offers the spirit root until its time is over', async () => {
    // The limit counts from startTime, which is now: it holds on entering and has passed after
    // five seconds.
    TemplateManager.setConfigValue(ConfigConst.SPIRIT_ROOT_TIME_LIMIT, '3');
    // The row asks whether its screen is registered, so without this frame the button would stay
    // away whatever lgInfo says.
    App.uiset.addFrame('LingGenFrame', BaseUI as never);
    App.playerVo.chapter = StaticData.LINGGEN_ALERT_CHAPTER;
    App.playerVo.lgInfo = { isOpen: true, hasPrivilege: false, startTime: now() };
    open(1168);
    enter();
    expect(shows('spirit_root')).toBe(true);
    await game.advance(5000);
    expect(shows('spirit_root')).toBe(false);
  });

  it('leads to the hijacking while there is something to buy for it', () => {
    // The provider reads the variable at each call, so changing it later is enough, together with
    // an event.
    let isReached = true;
    provide({ hjackAndFCharge: () => ({ show: () => isReached }) });
    App.uiset.addFrame(UIConst.HIJACKING, BaseUI as never);
    const openMain = vi.spyOn(App.ui, 'openMain').mockReturnValue(true);
    // One object serves as both the event and its bag. It meets isFightPurchase(): it runs, and a
    // status of 0 is not the 2 that means sold out. The chapter set below is the lowest that
    // passes.
    const offer = { id: 1, isExist: true, bagList: [{ status: 0 }] };
    Object.assign(funny, { findFightPurchaseFunny: () => offer, findFightPurchaseBagFunny: () => offer });
    App.playerVo.chapter = StaticData.ONE_YUAN_GIFT;
    enter();
    const { hijackingBar } = LeftToolBar.instance;
    game.tap(hijackingBar.clickBtn);
    expect(openMain.mock.calls).toEqual([[UIConst.HIJACKING]]);
    isReached = false;
    dispatch(GEvent.FUNNY_USER_UPDATE);
    // The bar is taken out of its parent, not just made invisible.
    expect(hijackingBar.parent).toBeNull();
  });

  it('offers the first purchase from a chapter on, and then leads to its gifts until the last one is taken', () => {
    App.uiset.addPopUI('FirstChargePopUi', BaseUI as never);
    App.playerVo.chapter = StaticData.FIRSTCHARGE_CH - 1;
    enter();
    const { firstChargeBar } = LeftToolBar.instance;
    // The event comes first, as new values in playerVo or vip don't make the bar ask again by
    // themselves.
    const isThere = () => {
      dispatch(GEvent.CHAPTER_CHANGE);
      return firstChargeBar.stage !== null;
    };
    expect(isThere()).toBe(false);
    App.playerVo.chapter++;
    expect(isThere()).toBe(true);
    // Without a purchase, this grade is enough to end the offer.
    App.playerVo.vipGrade = StaticData.FIRST_CHARGE_HIDE_LV;
    expect(isThere()).toBe(false);
    App.vip.hasFirstCharge = true;
    // One of the three bits is still unset, so a gift is left to take. That outweighs the grade,
    // which is still the one that hid the bar a moment ago.
    App.vip.firsrtChargeState = 0b011;
    expect(isThere()).toBe(true);
    App.vip.firsrtChargeState = 0b111;
    App.playerVo.vipGrade = 1;
    // Not through isThere() this time: the bar has to answer to this event too, without a change
    // of chapter.
    dispatch(GEvent.FIRST_CHARGE_INFO);
    expect(firstChargeBar.stage).toBeNull();
  });

  it('has a button for each flash sale, once the sale before it is over', () => {
    /** As records do, it reckons whether it runs. */
    class Sale implements Offer {
      isOver = false;
      constructor(
        readonly id: number,
        readonly p4?: string,
      ) {}
      /**
       * A getter, so setting isOver ends the sale for the next runs() that asks.
       */
      get isExist(): boolean {
        return !this.isOver;
      }
    }
    const first = new Sale(1);
    // p4 names the sale before it: sale 2 waits for sale 1.
    const second = new Sale(2, '1');
    // Kept as strings, since p4 is a string while the ids here are numbers; '1' and 1 then mean
    // the same sale.
    const done = new Set<string>();
    Object.assign(funny, {
      discountGifDic: [first, second],
      // Ids begin at 1 and the array at 0.
      findFunnyVoById: (id: number) => [first, second][id - 1],
      determineSeckillFunnyBuy: (id: number | string) => done.has(String(id)),
    });
    enter();
    const bar = LeftToolBar.instance;
    // Reads the keys of the map that holds the sale buttons, which are the ids of the sales now on
    // show. Reflect.get gets at flashSales without the type check.
    const sales = () => [...(Reflect.get(bar, 'flashSales').seckillBtnDic as Map<number, unknown>).keys()];
    expect([sales(), bar.checkSwithBtnRed()]).toEqual([[1], true]);
    // Where the way to the realms stands in this group, sales must not push it from the first
    // place. If it is missing or elsewhere, the check is passed over.
    if (bar.turnupBtn?.parent === bar.mainGroup) expect(bar.mainGroup.getChildIndex(bar.turnupBtn)).toBe(0);
    done.add('1');
    dispatch(GEvent.FUNNY_USER_UPDATE);
    // Sale 1 is sold out, which removes its button and lets sale 2 follow in the same update.
    expect(sales()).toEqual([2]);
    second.isOver = true;
    dispatch(GEvent.FUNNY_USER_UPDATE);
    expect(sales()).toEqual([]);
  });
});

describe('at the right', () => {
  it('tells of the calendar: one alert, and a tip that leaves by itself or leads there', async () => {
    const calendar = { isShow: false, running: [] };
    const popup = vi.spyOn(App.ui, 'popupByName').mockResolvedValue(null);
    const skip = vi.spyOn(TaskHelp, 'skip').mockReturnValue();
    provide({ calendar: () => calendar });
    open(6011, 1177);
    enter();
    const bar = RightToolsBar.instance;
    bar.showCalensarTip('The arena opens', '3_1', 41);
    // Comes while the first tip still stands, and changes nothing: the text stays, there is no
    // second popup, and the tap below still leads to 41.
    bar.showCalensarTip('The boss is here', '3_2', 42);
    expect(popup.mock.calls).toEqual([[null, 'FunnyAlertPopUi', '3_1', 41]]);
    expect([bar.copyTipGroup.visible, bar.copyTipLable.text]).toEqual([true, 'The arena opens']);
    game.tap(bar.copyTipGroup);
    expect([bar.copyTipGroup.visible, skip.mock.calls]).toEqual([false, [[41]]]);
    // The tap has cleared the first tip, so this one can show. Nobody touches it, and within six
    // seconds it has to leave.
    bar.showCalensarTip('The boss is here', '3_2', 42);
    await game.advance(6000);
    expect(bar.copyTipGroup.visible).toBe(false);
  });

  it('tells of bosses that are back, if they concern the player', () => {
    // Makes a boss whose condition is conval. The player's revolveLifeInfo.grade is 4: with 9 the
    // boss is never told of, with 5 it is, once playerVo.grade has reached SHURA_CH.
    const sub = (conval: number) => ({ tid: 5, type: 4, templateInfo: { con: 4, conval } });
    let boss: object | null = null;
    let isDead = false;
    App.player.revolveLifeInfo.grade = 4;
    App.playerVo.chapter = App.player.getQipaoChapter();
    App.playerVo.grade = StaticData.SHURA_CH - 1;
    enter();
    provide({
      shura: () => ({ getSubBossByTid: () => boss }),
      campaign: () => ({
        turnupBossList: [{ tid: 9, type: 6 }],
        turnupBossInfo: { getBossInfoById: () => ({ die: Number(isDead) }) },
      }),
    });
    const bar = RightToolsBar.instance;
    // Gives both tips, so that each step also shows what became of the other one.
    const told = (tid: number) => {
      bar.boss_relivehandler(tid);
      return [bar.shuraBossTipGroup.visible, bar.turnupBossTipGroup.visible];
    };
    expect(told(5)).toEqual([false, false]);
    boss = sub(9);
    expect(told(5)).toEqual([false, false]);
    boss = sub(5);
    expect(told(5)).toEqual([false, false]);
    App.playerVo.grade++;
    expect(told(5)).toEqual([true, false]);
    // With no shura boss to find, tid 9 is looked up in turnupBossList, whose type 6 ends up in
    // bossType. The earlier tip stays beside the new one.
    boss = null;
    expect([told(9), bar.bossType]).toEqual([[true, true], 6]);
    // Others were faster.
    isDead = true;
    // The record now says that the boss is dead, and only the tip for that boss may go.
    DispatcherManager.dispatch(GEvent.TURNUP_BOSS_INFO);
    expect([bar.shuraBossTipGroup.visible, bar.turnupBossTipGroup.visible]).toEqual([true, false]);
    App.playerVo.chapter--;
    // One chapter below getQipaoChapter() neither tip is left, not even the shura one that was
    // still up.
    expect(told(9)).toEqual([false, false]);
  });

  it('asks to share early on, and never again after that', () => {
    // Sharing is possible throughout, so the chapter alone decides below.
    vi.spyOn(App.tavrelSDK, 'isWXShare', 'get').mockReturnValue(true);
    App.playerVo.chapter = StaticData.WX_FIRST_SHARE_CHARTER - 1;
    enter();
    const shared = () => {
      dispatch(GEvent.CHAPTER_CHANGE);
      return !!RightToolsBar.instance.getBtnByType('share');
    };
    expect(shared()).toBe(true);
    App.playerVo.chapter++;
    expect(shared()).toBe(false);
    // Back in a chapter that had the button before, and still there is none: passing the limit
    // once has ended the offer for good.
    App.playerVo.chapter--;
    expect(shared()).toBe(false);
  });

  it('has one button for the own client in the middle of the screen, while that is offered', () => {
    const privilege = { isOpenDownLoadMicro: true, clientStatus: 0, rewardState: 0 };
    provide({ privilege: () => privilege });
    enter();
    // Counted on the UI layer itself, since this button belongs to neither column.
    const buttons = () =>
      App.layer.uiLayer.children.filter(
        (view) => (view as { btnType?: string }).btnType === Type.MINI_CLIENT,
      );
    // Each event makes the bar ask again; three of them must not leave three buttons.
    for (let i = 0; i < 3; i++) dispatch(GEvent.CHAPTER_CHANGE);
    expect(buttons()).toHaveLength(1);
    // The download is still on offer, so it is the reward state alone that removes the button.
    privilege.rewardState = 8;
    dispatch(GEvent.PRIVILEGE_REWARD_UPDATE);
    expect(buttons()).toHaveLength(0);
  });
});
