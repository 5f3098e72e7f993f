/*
 * Checks the two task bars in a started game: claiming, the automatic run, the exorcism reminder
 * and the realm's panel. Server messages are fed in with `game.receive`, time is moved with
 * `game.advance`, and claims are read back from what the game has sent. Each test begins with a
 * new game and three main task templates. Calls that would leave the map are often replaced by
 * spies, so the tests see the intention without the journey.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TaskTemp } from '#core/tables/templates';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { SceneType } from '#scene/SceneType';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { placesToGrow } from '../base/growing.ts';
import { TaskBar } from './TaskBar.ts';
import { TurnUpToolsBar } from './TurnUpToolsBar.ts';

const { dispatch } = DispatcherManager;
const TASKS = 4;
const ATTRIBUTES = 31003;
/**
 * A plain stage, the boss of the chapter, and the task that follows them.
 */
const [STAGE, BOSS, NEXT] = [901, 902, 903];

let game: TestGame;

/**
 * A sent message is a list with its id first and the task's id third.
 */
const claims = () =>
  game.sent.filter(([id]) => id === Outgoing.TaskMsgProxy.taskComplete).map(([, , tid]) => tid);

/**
 * Tasks need 2 steps unless `fields` says otherwise, so `pro: 2` means finished throughout.
 */
function template(tid: number, fields: Partial<TaskTemp>): void {
  const { tasktemp } = TemplateManager.allTemplateData as { tasktemp: Record<number, TaskTemp> };
  tasktemp[tid] = { tid, title: `Task ${tid}`, taskType: 1, type: 1, maxValue: 2, ...fields };
}

/** A road without foes, or another kind of map. */
function enter(type?: number): void {
  // `type` comes last and replaces the type of the chapter map, even when it is undefined.
  App.scene.$enter({ data: { ...chapterMap(100_002), nodes: {}, type } as unknown as MapData });
}

beforeEach(async () => {
  game = await startGame();
  App.scene.watched = false;
  // Up to chapter 50 a power of 1000 is needed, and up to chapter 100 a power of 5000. The tests
  // start in chapter 2.
  TemplateManager.setConfigValue(ConfigConst.TASK_CHAPTER_LIMIT, '50,1000|100,5000');
  template(STAGE, { step: '2,Ford,1,4', p4: 7 });
  template(BOSS, { step: '2,Ford,4,4', type: Deed.CHAPTER_BOSS, tar: 2, p4: 7 });
  template(NEXT, { step: '3,Pass,0,4' });
  Object.assign(App.playerVo, { chapter: 2, newbie: 1 });
});

afterEach(() => {
  // Several spies sit on objects that outlive a single test, such as `TaskHelp` and the prototypes
  // of services.
  vi.restoreAllMocks();
});

/** The bar on a map, with a main task and the power to play it. */
function showBar({ tid = STAGE, pro = 0, cap = 2000 } = {}): TaskBar {
  // The default power of 2000 passes the first limit of 1000, so a finished task can be claimed at
  // once.
  game.receive(ATTRIBUTES, { cap });
  game.receive(TASKS, { main: { tid, pro } });
  enter();
  return TaskBar.instance;
}

/** Gives the bag so many free cells, now and once it was smelted. */
function bag(free: number, after = free) {
  // The count of free cells is a getter, so it is replaced as one; the smelting spy then switches
  // it to `after`. The returned spy tells how often the bag was smelted.
  const cells = vi.spyOn(App.player, 'emptyEquipBagSize', 'get').mockReturnValue(free);
  return vi
    .spyOn(App.goods, 'onekeySmeltingEquip')
    .mockImplementation(() => void cells.mockReturnValue(after));
}
/**
 * The two sides of the boundary: one cell short counts as full, exactly `CHECK_BAG_SIZE` as
 * enough.
 */
const FULL = StaticData.CHECK_BAG_SIZE - 1;
const ROOM = StaticData.CHECK_BAG_SIZE;

describe('the main task', () => {
  it('claims itself when it is finished, and tells of its end when the next one comes', () => {
    const completed = vi.fn();
    DispatcherManager.addListener(GEvent.COMPLETE_TASK, completed);
    const bar = showBar();
    expect(claims()).toEqual([]);
    game.receive(TASKS, { main: { tid: STAGE, pro: 2 } });
    // The claim has gone out, but `COMPLETE_TASK` has not been told yet; that waits for the next
    // main task.
    expect([claims(), completed.mock.calls, bar.wayTxt.text]).toEqual([[STAGE], [], '']);
    game.receive(TASKS, { main: { tid: NEXT } });
    // The event carries the id of the finished task, not of the new one, and there is still just
    // one claim.
    expect([claims(), completed.mock.calls]).toEqual([[STAGE], [[STAGE]]]);
  });

  it('waits for the power and the limits of the chapters, and for more power at a limit', () => {
    // Without limits the bar can't know whether the power suffices, so even a finished task has to
    // wait.
    TemplateManager.setConfigValue(ConfigConst.TASK_CHAPTER_LIMIT, '');
    const bar = showBar({ pro: 2, cap: 0 });
    game.receive(ATTRIBUTES, { cap: 2000 });
    expect(claims()).toEqual([]);
    TemplateManager.setConfigValue(ConfigConst.TASK_CHAPTER_LIMIT, '50,1000|100,5000');
    // The limits arrive after the task here; the bar must look again on this event.
    dispatch(GEvent.CONFIG_TEMP_UPDATE);
    expect(claims()).toEqual([STAGE]);

    const skip = vi.spyOn(TaskHelp, 'skip').mockReturnValue();
    const help = vi.spyOn(App.ui, 'popupByName').mockResolvedValue(undefined as never);
    // The first chapter beyond the row for 50, so the limit of 5000 applies and a power of 2000 is
    // too little.
    App.playerVo.chapter = 51;
    // Nothing can be raised.
    for (const place of placesToGrow)
      if (typeof place.dot === 'function')
        vi.spyOn(place as { dot: () => boolean }, 'dot').mockReturnValue(false);
    game.receive(TASKS, { main: { tid: NEXT } });
    // At a limit the tap opens the help for growing and must not follow the task's way.
    game.tap(bar.backGroup);
    expect([bar.levelTxt.textColor, bar.taskTxt.text, bar.wayTxt.text, skip.mock.calls]).toEqual([
      0xff0000,
      'Needs power 5,000 to go on',
      'Grow Stronger',
      [],
    ]);
    expect(help.mock.calls).toEqual([[null, 'BossSuppressPopui', 1]]);
    help.mockRestore();
    // Something that he has found can be worn.
    vi.spyOn(RedPointUtils, 'checkRoleRedPoint').mockReturnValue(true);
    // The hint isn't bound to an event of the gear, so a few heartbeats have to pass before it
    // changes.
    for (let beat = 0; beat < 5; beat++) dispatch(KsEvent.HEARTBEAT);
    expect(bar.wayTxt.text).toBe('Gear');
    // Exactly the required power is enough; colour, text and way return to normal.
    game.receive(ATTRIBUTES, { cap: 5000 });
    game.tap(bar.backGroup);
    expect([bar.levelTxt.textColor, bar.taskTxt.text, skip.mock.calls.length]).toEqual([
      0xe6ebd5,
      'Task 903 0/2',
      1,
    ]);
  });

  it.each([
    ['2,Ford,3,4', 3],
    ['2,Ford,99,4', 10],
    ['2,Ford,-1,4', 0],
    ['2,Ford,,', 0],
  ])('shows the stages that are done: %s', (step, lights) => {
    // The third field of `step` counts the stages done. 99 is cut to the ten lights that exist; -1
    // and an empty field light none.
    template(STAGE, { step });
    const bar = showBar();
    expect(bar.proGroup.children.filter(({ visible }) => visible)).toHaveLength(lights);
  });

  it('waits for room in the bag after a boss, melts nothing unasked, and then claims itself', async () => {
    const smelt = bag(FULL);
    const bar = showBar({ tid: BOSS, pro: 2 });
    // Three seconds give the bar time for several attempts; none of them may smelt or claim.
    await game.advance(3000);
    expect([smelt.mock.calls.length, claims(), bar.wayTxt.text]).toEqual([0, [], 'Claim']);
    bag(ROOM);
    // No event tells of the new room, so the bar has to notice it by itself within about a second.
    await game.advance(1100);
    expect(claims()).toEqual([BOSS]);
  });

  it('claims a stage with a full bag as well', () => {
    // The same full bag as for the boss, but a plain stage doesn't wait for room.
    bag(FULL);
    showBar({ pro: 2 });
    expect(claims()).toEqual([STAGE]);
  });

  it('asks before it makes room for what the player claims himself', () => {
    // `after` stays 0 here, so the claim follows the confirmed smelting whatever room that made.
    const smelt = bag(0);
    const bar = showBar({ tid: BOSS, pro: 2 });
    game.tap(bar.backGroup);
    expect([smelt.mock.calls.length, claims()]).toEqual([0, []]);
    game.tap(Alert.instance.yesBtn);
    expect([smelt.mock.calls.length, claims()]).toEqual([1, [BOSS]]);
  });
});

describe('an automatic run', () => {
  // Replaced so that the map stays as it is and the calls can be counted.
  const gotoBoss = () => vi.spyOn(App.scene, 'enter').mockReturnValue();

  it('begins after a question, once the chapter admits it', async () => {
    const bar = showBar();
    game.tap(bar.autoTaskBtn);
    // In chapter 2 the tap neither asks nor switches anything on.
    expect([Alert.instance.stage, bar.autoTaskSelected]).toEqual([null, false]);
    App.playerVo.chapter = StaticData.TASK_AUTO_ID;
    game.tap(bar.autoTaskBtn);
    expect(bar.autoTaskSelected).toBe(false);
    game.tap(Alert.instance.yesBtn);
    expect([bar.autoTaskSelected, bar.autoTaskBtn.selected]).toEqual([true, true]);
    // While `rollChapter` is set the tap is ignored and the run stays on.
    App.task.rollChapter = 1;
    game.tap(bar.autoTaskBtn);
    expect(bar.autoTaskSelected).toBe(true);
    App.task.rollChapter = 0;
    game.tap(bar.autoTaskBtn);
    expect(bar.autoTaskSelected).toBe(false);
    // Whoever taps twice means once.
    await game.advance(1000);
    game.tap(bar.autoTaskBtn);
    // The second tap comes 200 ms after the first and must not undo it. No question is answered
    // here either, so it was asked just once.
    await game.advance(200);
    game.tap(bar.autoTaskBtn);
    expect(bar.autoTaskSelected).toBe(true);
  });

  it('goes to the boss when nothing else is open, and ends when he still stands', async () => {
    const enterMap = gotoBoss();
    const bar = showBar();
    bar.autoTaskSelected = true;
    // An open screen holds the automatic run back, even with the boss task at hand.
    const frame = vi.spyOn(App.ui, 'existUI', 'get').mockReturnValue(true);
    game.receive(TASKS, { main: { tid: BOSS } });
    await game.advance(3000);
    expect(enterMap).not.toHaveBeenCalled();
    frame.mockReturnValue(false);
    await game.advance(1000);
    // The boss map of chapter 2 is 200,002, beside its road 100,002.
    expect(enterMap.mock.calls).toEqual([[200_002]]);

    // The same unfinished task inside the fight starts no second journey and doesn't end the run.
    enter(SceneType.CHAPTER_BOSS);
    game.receive(TASKS, { main: { tid: BOSS } });
    expect([enterMap.mock.calls.length, bar.autoTaskSelected]).toEqual([1, true]);
    // Back on the road with the boss task still unfinished means that the fight was lost, so the
    // run ends instead of trying again.
    enter();
    expect([enterMap.mock.calls.length, bar.autoTaskSelected]).toEqual([1, false]);
  });

  it('leaves the buttons to a finger that has just tapped', async () => {
    const enterMap = gotoBoss();
    showBar().autoTaskSelected = true;
    // A touch anywhere on the stage is enough to delay the run.
    game.stage.touch('begin', 250, 400);
    game.stage.touch('end', 250, 400);
    game.receive(TASKS, { main: { tid: BOSS } });
    // Two seconds after the touch is too early; after four the journey has been made, and only
    // once.
    await game.advance(2000);
    expect(enterMap).not.toHaveBeenCalled();
    await game.advance(2000);
    expect(enterMap).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['goes on when smelting has made room', ROOM, true],
    ['ends when the bag stays full', FULL, false],
  ])('%s', async (_, after, goesOn) => {
    // Smelting leaves either just enough cells or one too few. An automatic run smelts without
    // asking, unlike a claim by hand.
    const smelt = bag(FULL, after);
    const enterMap = gotoBoss();
    const bar = showBar();
    bar.autoTaskSelected = true;
    game.receive(TASKS, { main: { tid: BOSS } });
    // The smelting comes at once, the journey later, when the result is known.
    expect([smelt.mock.calls.length, enterMap.mock.calls.length]).toEqual([1, 0]);
    await game.advance(400);
    // One smelting is all that is tried; if the bag stays full the run switches itself off.
    expect([smelt.mock.calls.length, enterMap.mock.calls.length > 0, bar.autoTaskSelected]).toEqual([
      1,
      goesOn,
      goesOn,
    ]);
  });

  it('goes on with the fight against the master when its task is tapped, which leads to the road', () => {
    const home = vi.spyOn(App.scene, 'enterChapter').mockReturnValue();
    enter(SceneType.CHAPTER_BOSS);
    // In the boss map `isAtBoss` decides: true keeps the player in the fight, false lets the way
    // lead home.
    const atBoss = vi.spyOn(App.scene, 'isAtBoss', 'get').mockReturnValue(true);
    TaskHelp.skip(way.road);
    expect(home).not.toHaveBeenCalled();
    atBoss.mockReturnValue(false);
    TaskHelp.skip(way.road);
    expect(home).toHaveBeenCalledTimes(1);
    atBoss.mockRestore();
    home.mockRestore();
  });

  it('calls nobody away from a fight elsewhere, and goes on once he is back', async () => {
    const enterMap = gotoBoss();
    showBar().autoTaskSelected = true;
    // The open screen keeps the run from leaving before the player has entered the other map.
    const frame = vi.spyOn(App.ui, 'existUI', 'get').mockReturnValue(true);
    game.receive(TASKS, { main: { tid: BOSS } });
    enter(SceneType.FAIRYLAND);
    frame.mockReturnValue(false);
    // Nothing holds the run back now except the kind of map, and five seconds don't change that.
    await game.advance(5000);
    expect(enterMap).not.toHaveBeenCalled();
    enter();
    await game.advance(1000);
    expect(enterMap).toHaveBeenCalledTimes(1);
  });

  it('rests while the player is elsewhere, and goes on when he is back', async () => {
    gotoBoss();
    const bar = showBar();
    bar.autoTaskSelected = true;
    bar.autoTaskState = false;
    enter(SceneType.FAIRYLAND);
    // The toggle goes off elsewhere, but the run is remembered and comes back on the road.
    expect(bar.autoTaskSelected).toBe(false);
    enter();
    await game.advance(1100);
    expect(bar.autoTaskSelected).toBe(true);
    // Switched off by the player himself, it must stay off after the next journey.
    game.tap(bar.autoTaskBtn);
    enter(SceneType.FAIRYLAND);
    enter();
    await game.advance(1100);
    expect(bar.autoTaskSelected).toBe(false);
  });

  it('goes on once the page was opened anew', async () => {
    // Sets `watched` on each arrival, because it is used again after the game has been started
    // anew.
    const arrive = async () => {
      App.scene.watched = false;
      App.scene.enter(100_004);
      await game.until(() => App.scene.mapId, 'the road');
      await game.advance(2500);
    };
    game = await startGame({ startAs: { chapter: 4, level: 30 } });
    await arrive();
    game.tap(TaskBar.instance.autoTaskBtn);
    game.tap(Alert.instance.yesBtn);
    // Starts from what the earlier game left behind, so the run must have been saved and not just
    // kept in memory.
    game = await startGame({ reload: game });
    await arrive();
    expect(TaskBar.instance.autoTaskSelected).toBe(true);
  });

  it('takes a player from chapter to chapter', async () => {
    game = await startGame({ startAs: { chapter: 4, level: 30 } });
    App.scene.watched = false;
    App.scene.enter(100_004);
    await game.until(() => App.scene.mapId, 'the road');
    TaskBar.instance.autoTaskSelected = true;
    // Up to 120 seconds of game time, ending as soon as chapter 6 is reached; real journeys and
    // fights take place here.
    for (let second = 0; second < 120 && App.playerVo.chapter < 6; second++) await game.advance(1000);
    expect([App.playerVo.chapter, TaskBar.instance.autoTaskSelected]).toEqual([6, true]);
  });
});

it('reminds of the slain demons with one timer, however often the chapter changes', async () => {
  const isDue = vi.spyOn(RedPointUtils, 'checkTaskExorcismPop').mockReturnValue(false);
  const { exorcismGroup: tip } = showBar();
  for (let i = 0; i < 5; i++) dispatch(GEvent.CHAPTER_CHANGE);
  // Forgets the calls made by the chapter changes themselves, so that only those of the timer are
  // counted.
  isDue.mockClear();
  // One second more than ten minutes. Had each of the five changes started a timer of its own,
  // there would be five calls.
  await game.advance(601_000);
  expect(isDue).toHaveBeenCalledTimes(1);

  isDue.mockReturnValue(true);
  dispatch(GEvent.CHAPTER_CHANGE);
  // Being due isn't enough: the tip appears once `vipGrade` is set as well.
  expect(tip.visible).toBe(false);
  App.playerVo.vipGrade = 1;
  Object.assign(App.player, { exorcismKillBOSS: 7, exorcismExp: 1200 });
  dispatch(GEvent.CHAPTER_CHANGE);
  expect([tip.visible, tip.exorcismBossLab.text, tip.exorcismExpLab.text]).toEqual([
    true,
    'Demons slain: 7',
    '1,200',
  ]);
  isDue.mockReturnValue(false);
  // A visit that is no longer due takes the tip away on this event, without waiting for the timer.
  dispatch(GEvent.EXORCISM_UPDATE);
  expect(tip.visible).toBe(false);
});

describe("the realm's task", () => {
  // `LATER` has the lowest id but needs a higher level, so the choice must pass over it.
  const [FIRST, SECOND, LATER] = [14_901, 14_902, 14_900];

  function showPanel(pro = 0): TurnUpToolsBar {
    for (const tid of [FIRST, SECOND]) template(tid, { taskType: 5, gold: 500, p4: 7 });
    template(LATER, { taskType: 5, needMinLevel: 3 });
    // The second task is sent before the first, so the result can't come from the order of the
    // message.
    game.receive(TASKS, { turnup: [{ tid: SECOND }, { tid: FIRST, pro }, { tid: LATER }] });
    enter();
    return TurnUpToolsBar.instance;
  }

  it('shows the first one that the realm admits, until the player has outgrown them', () => {
    const bar = showPanel();
    expect([bar.currTurnVo?.tid, bar.titleTxt.text, bar.rewardTxt.text]).toEqual([
      FIRST,
      'Task 14901 (0/2)',
      '×500',
    ]);
    expect(TaskBar.instance.turnTaskBar).toBe(bar);
    // `FIRST` is now marked as complete, so `SECOND` takes its place.
    game.receive(TASKS, { turnup: [{ tid: FIRST, isComp: 1 }] });
    expect(bar.currTurnVo?.tid).toBe(SECOND);

    const { y } = bar.btnGroup;
    // Exactly at the limit the task is already hidden, as `presentTask` asks for a smaller value.
    App.playerVo.fcul = Number(TemplateManager.getConfigValue(ConfigConst.TASK_HIDE));
    dispatch(GEvent.FCUL_CHANGE);
    expect([bar.infoGroup.visible, TaskBar.instance.turnTaskBar]).toEqual([false, null]);
    // Without the panel the buttons move down: from y -64 to -4 at the panel, or by its height of
    // 58 under the column.
    expect(bar.btnGroup.y).toBeGreaterThan(y);
  });

  it('keeps mail and invitations back where the life of a boss stands in their place', () => {
    const { btnGroup } = showPanel();
    const isShown = () => btnGroup.visible;
    expect(isShown()).toBe(true);
    // With the chapter's line gone, the realm's bar stands beside the exit, where `placeButtons`
    // hides the group while a task is shown.
    TaskBar.instance.hide();
    expect(isShown()).toBe(false);
  });

  it('tells of special rewards in place of money', () => {
    // The first row has just two fields and is skipped; the second gives text and quality. The 500
    // gold of the template must then not be shown.
    TemplateManager.setConfigValue('TURNUP_TASK_AWARD', `${FIRST},Spirit Sword|${FIRST},Jade Wings,4`);
    const bar = showPanel();
    expect([bar.rewardTxt.text, bar.awardTxt.text]).toEqual(['', 'Jade Wings ×1']);
  });

  it('is claimed by a tap on the bar, or leads to where it is done', () => {
    const skip = vi.spyOn(TaskHelp, 'skip').mockReturnValue();
    const bar = showPanel();
    game.tap(bar);
    // 7 is the `p4` of the template, handed on unchanged.
    expect(skip.mock.calls).toEqual([[7]]);
    game.receive(TASKS, { turnup: [{ tid: FIRST, pro: 2 }] });
    // A lesson taps the bar itself.
    bar.dispatch('touchTap');
    expect(claims()).toEqual([FIRST]);
  });

  it('leads to the boss of the chapter, where the big skill opens the fight', async () => {
    const enterMap = vi.spyOn(App.scene, 'enter').mockReturnValue();
    const release = vi.spyOn(App.mainToolBar, '__skillClickHandler').mockReturnValue();
    // `leadsToBoss` requires the id in this list besides the kind of the task.
    GuideConst.ID_TASK_GOTO_BOSS_SCENE_ARRAY = [FIRST];
    // A main task with an id above 0 is needed too, or the realm's task would not lead to a fight.
    showBar({ tid: BOSS });
    const bar = showPanel();
    // Comes after `showPanel`, which writes the templates itself; the task is then received again
    // so that it takes up the new kind.
    template(FIRST, { taskType: 5, type: Deed.CHAPTER_BOSS });
    game.receive(TASKS, { turnup: [{ tid: FIRST }] });
    game.tap(bar);
    expect([enterMap.mock.calls, App.mainToolBar.progress]).toEqual([[[200_002]], 100]);
    // Drops what happened on the road, so that the calls below belong to the fight.
    release.mockClear();
    enter(SceneType.CHAPTER_BOSS);
    // The skill isn't released on arrival but within about a second after it.
    expect(release).not.toHaveBeenCalled();
    await game.advance(1100);
    expect(release).toHaveBeenCalled();
    // Inside the fight a tap starts no second journey; the count stays at one.
    game.tap(bar);
    expect(enterMap).toHaveBeenCalledTimes(1);
  });
});

it('asks first whoever would leave another fight for the boss of his chapter', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 103, vip: 3 } });
  await game.open('FunnyCopyFrame', 0);
  await game.press('currView.soloBtn');
  await game.advance(2500);
  const map = App.scene.mapId;
  // The tap comes during a fight of another kind, so the player must still be on the same map
  // after 2.5 seconds.
  game.tap(TurnUpToolsBar.instance.infoGroup);
  await game.advance(2500);
  expect([App.scene.mapId, App.scene.sceneType === SceneType.CHAPTER]).toEqual([map, false]);
  await game.press('yesBtn');
});
