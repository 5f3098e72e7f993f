/*
 * Tests the script's board, tasks, rivers and manuals in a running test game. Some cases feed
 * server messages in by hand and check the state and the requests sent; the others let the sample
 * server answer and wait until the client has caught up. Each case starts its own game, and cases
 * that need the privilege replace App.privilege.checkTenPrivilege after the start. The helpers
 * rowsOf and show deal with what comes late: list rows and the view of a tab.
 */
import { describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import type { GodScriptFrame } from './GodScriptFrame.ts';
import type { GodScriptItem } from './GodScriptItem.ts';
import type { GodScriptTaskView } from './GodScriptTaskView.ts';
import { TOP_LEVEL } from './levels.ts';
import { isOpen, links, openingOf } from './links.ts';
import { ManualOtherView } from './ManualOtherView.ts';
import type { ManualPopItem } from './ManualPopItem.ts';
import { ManualPopUi } from './ManualPopUi.ts';
import type { RiverItem } from './RiverItem.ts';
import { RiverModPopUi } from './RiverModPopUi.ts';
import type { LinkButton, RiverModView } from './RiverModView.ts';
import { isManualDue } from './rules.ts';

const { GodScriptMsgProxy: Ask } = Outgoing;
/**
 * Message ids for game.receive: the first brings the script's levels, the second the manual's
 * state.
 */
const [LEVELS, MANUAL] = [994, 1040];
const { GODSCRIPT_OPEN_CHAPTER: OPENS } = StaticData;

const rowsOf = <Row>(game: TestGame, list: List) => {
  // The rows are made during layout, so it is forced before the children are read.
  game.stage.layoutNow();
  return list.children as unknown as Row[];
};

/** The frame with one of its tabs. */
async function show<View>(game: TestGame, tab: 'RiverModView' | 'GodScriptTaskView'): Promise<View> {
  // A frame that is already open is used again, so a case can go from one tab to the other.
  const frame = App.ui.getUIById(UIConst.GOD_SCRIPT) ?? (await game.open(UIConst.GOD_SCRIPT));
  game.tap(`${tab}Btn`);
  return game.until(() => {
    const { currView } = frame as unknown as GodScriptFrame;
    // Gives false until the tab's view has arrived and then the view itself, which until passes
    // on.
    return currView?.constructor.name === tab && (currView as unknown as View);
  }, tab);
}

describe('what the server tells', () => {
  it('keeps the highest active level', async () => {
    const game = await startGame();
    game.receive(LEVELS, { 1: 1 });
    // Level 4 comes with 0 and doesn't count, so the highest is 2. The next message names only
    // level 1 and must not lower it.
    game.receive(LEVELS, { 2: 1, 4: 0, use: 1 });
    game.receive(LEVELS, { 1: 1 });
    expect(App.godScript.godLv).toBe(2);
  });

  it('lists rewards of the manual that wait, then those to come, and claims them with the privilege', async () => {
    const game = await startGame();
    // The manual stands at 20 and the reward of 10 is taken. The entry sc_3 ends up in
    // taskOkNumDict under 3.
    game.receive(MANUAL, { g: 20, status_10: 1, sc_3: 7 });
    expect(App.godScript.taskOkNumDict).toEqual({ 3: 7 });
    const popup = App.ui.popup(null, ManualPopUi);
    const rows = rowsOf<ManualPopItem>(game, popup.itemList);
    // 20 is reached and waits, 30 and 50 are still to come, and 10 has gone behind them because it
    // is taken.
    expect(rows.map(({ data }) => data?.lv).slice(0, 3)).toEqual([20, 30, 50]);
    expect(RedPointUtils.checkManualRewardPoint()).toBe(false);

    // Emptied so that only requests from the following taps are counted.
    game.sent.length = 0;
    game.tap(rows[1].getBtn);
    // Row 1 is below its level and gives a tip; row 0 waits but lacks the privilege and opens the
    // question. Neither may send anything.
    game.tap(rows[0].getBtn);
    expect([game.sent, Alert.instance.contextLab.text]).toEqual([[], Language.getString('godscript_28')]);
    game.tap(Alert.instance.noBtn);
    App.privilege.checkTenPrivilege = () => true;
    expect(RedPointUtils.checkManualRewardPoint()).toBe(true);
    game.tap(rows[0].getBtn);
    expect(game.sent).toEqual([[Ask.sendManual, 1, 20]]);
    game.receive(MANUAL, { status_20: 1 });
    // Sorted afresh, 20 would now go to the end. It stays first because the popup sorts only when
    // it is filled.
    expect([rows[0].data?.lv, rows[0].getBtn.visible, rows[0].getImg.visible]).toEqual([20, false, true]);
  });
});

describe('with the sample world', () => {
  it('opens level by level: tasks, rewards, then the level, which lights its link', async () => {
    const game = await startGame({ startAs: { chapter: OPENS } });
    const isOpen = () => App.godScript.checkOpenBlastFurnace();
    const view = await show<GodScriptTaskView>(game, 'GodScriptTaskView');
    const tasks = () => rowsOf<GodScriptItem>(game, view.taskList);
    expect([App.godScript.godLv, isOpen(), tasks().length, view.actBtn.enabled]).toEqual([
      0,
      false,
      4,
      false,
    ]);

    role.change(game.player, { chapter: OPENS + 1 });
    deed(game.player, Deed.RISE);
    // One deed of 10,000 for the type of each task is meant to reach every goal at once; the wait
    // that follows proves that it did.
    for (const { data } of tasks()) deed(game.player, Number(data?.taskTemplate.type), 10_000);
    await game.until(() => tasks().every(({ canUpgrade }) => canUpgrade), 'all tasks');
    for (let place = 0; place < 4; place++) {
      // The rows are fetched again at each step, and the next reward is taken only after the
      // server has answered for this one.
      game.tap(tasks()[place].actionBtn);
      await game.until(() => !tasks()[place].canUpgrade, `reward ${place}`);
    }
    game.tap(view.actBtn);
    await game.until(() => App.godScript.godLv === 1, 'the level');
    // The four tasks counted here are those listed after the level has risen to 1.
    expect([isOpen(), tasks().length]).toEqual([true, 4]);
    const board = await show<RiverModView>(game, 'RiverModView');
    expect((board as unknown as Record<string, LinkButton>).blastFurnaceBtn.skinState).not.toBe('dark');
  });

  it('names all that a level opens', async () => {
    // Day and chapter stay fixed, so godLv is the only thing that differs between two calls of
    // openAt.
    await startGame({ startAs: { day: 40, chapter: 300 } });
    const openAt = (level: number) => {
      App.godScript.godLv = level;
      return links.filter(isOpen);
    };
    for (let level = 1; level <= TOP_LEVEL; level++) {
      const before = openAt(level - 1);
      const opened = openAt(level).filter((link) => !before.includes(link));
      // If a level opens no link, the join gives an empty string and openingOf must do the same.
      // RiverModView then announces a river instead.
      expect(openingOf(level)).toBe(opened.map(({ label }) => Language.getString(label)).join(', '));
    }
  });

  it('says of what isn’t there yet that it isn’t, and lights no dot that leads to a refusal', async () => {
    const game = await startGame({ startAs: { day: 10, chapter: 60 } });
    const board = await show<RiverModView>(game, 'RiverModView');
    const buttons = board as unknown as Record<string, LinkButton>;
    const notices = vi.spyOn(App.msgtip, 'show');
    // These links lead to screens that aren't registered; a tap must give the notice and leave the
    // button dark.
    const missing = links.filter(({ screen }) => !App.uiset.isRegistered(screen));
    for (const { button } of missing) {
      game.tap(buttons[button]);
      expect([notices.mock.lastCall?.[0], buttons[button].skinState]).toEqual([
        Language.getString('4'),
        'dark',
      ]);
    }
    const lit = links.filter(({ button }) => buttons[button].icon);
    // Without this check the loop below would pass even if no dot were lit.
    expect(lit.length).toBeGreaterThan(0);
    for (const { screen, way } of lit) {
      way();
      await game.until(() => App.ui.getUIById(screen), screen);
      App.ui.closeAll();
    }
    // The notices all came from the missing screens, so following the lit links added none.
    expect(notices).toHaveBeenCalledTimes(missing.length);
  });

  it('reminds of what has become possible elsewhere, as soon as it has', async () => {
    const game = await startGame({ startAs: { day: 10, chapter: 60 } });
    const { aSurnameBtn } = await show<Record<string, LinkButton>>(game, 'RiverModView');
    const rule = vi.spyOn(RedPointUtils, 'checkMPracticeRedPoint');
    // The dot is checked without and then with the reminder, so one that is always lit would fail
    // too.
    for (const isRed of [false, true]) {
      rule.mockReturnValue(isRed);
      DispatcherManager.dispatch(GEvent.MAGIC_PRACTICE_UPDATE);
      // The dot follows the event with a delay, so the clock has to move before it is read.
      await game.advance(100);
      expect(!!aSurnameBtn.icon).toBe(isRed);
    }
  });

  it('reminds of a food once it is ready', async () => {
    const game = await startGame({ startAs: { chapter: 60, furnace: 1 } });
    const { blastFurnaceBtn } = await show<Record<string, LinkButton>>(game, 'RiverModView');
    // Checked before the clock moves on, to show that the dot comes from the waiting time.
    expect(blastFurnaceBtn.icon).toBeFalsy();
    await game.advance(20_000);
    expect(blastFurnaceBtn.icon).toBeTruthy();
  });

  it('reminds of manual tasks that wait, but only with the privilege', async () => {
    const game = await startGame({ startAs: { chapter: 60 } });
    deed(game.player, Deed.SMELT, 10);
    await game.until(() => App.godScript.taskRedDict[2], 'the task');
    // The task is already waiting here; between the two checks only the privilege changes.
    expect(isManualDue()).toBe(false);
    App.privilege.checkTenPrivilege = () => true;
    expect(isManualDue()).toBe(true);
  });

  it('leaves a player where they read while their tasks go on', async () => {
    const game = await startGame({ startAs: { chapter: 60 } });
    const view = game.stage.addChild(GObj.create(ManualOtherView));
    const { scroller } = view;
    const [road, craft] = [1, 2].map((category) => App.task.manualCTaskDict[category]);
    view.preData(road);
    scroller.scrollV = 30;
    // An update for the same category must keep the scroll position at 30, while preData with
    // another category puts it back to 0.
    DispatcherManager.dispatch(GEvent.TASK_MANUAL_UPDATE);
    expect(scroller.scrollV).toBe(30);
    view.preData(craft);
    expect(scroller.scrollV).toBe(0);
  });

  it('keeps the chosen river and the level of the manual', async () => {
    const game = await startGame({ startAs: { chapter: 60, godScript: 5, manual: 25 } });
    const { riverList } = App.ui.popup(null, RiverModPopUi);
    // Row 1 is the river with id 1, and level 5 of the script is enough to have it open.
    game.tap(rowsOf<RiverItem>(game, riverList)[1]);
    await game.until(() => App.godScript.godUseId === 1, 'the river');
    // The second game is built from the first, so both values must have been stored to be found
    // again.
    const again = await startGame({ reload: game });
    expect([App.godScript.godUseId, App.godScript.manualInfo.g]).toEqual([1, 25]);
    expect(again.warnings).toEqual([]);
  });

  it('leads a player to the first reward that waits', async () => {
    const game = await startGame({ startAs: { chapter: OPENS } });
    role.change(game.player, { chapter: OPENS + 1 });
    deed(game.player, Deed.RISE);
    // The guide is started before the tab is opened, so its arrow can appear once the task list is
    // there.
    App.guide.do(Number(GuideConst.ID_AVTIVE_GOD));
    const view = await show<GodScriptTaskView>(game, 'GodScriptTaskView');
    const [first] = rowsOf<GodScriptItem>(game, view.taskList);
    expect(first.canUpgrade).toBe(true);
    expect(NoviceArrowManager.instance.arrowView?.target).toBe(first.actionBtn);
  });
});
