/*
 * Drives a started game through single lessons and checks where the arrow points. A test gives the
 * realm's task by a server message or starts a lesson by its id, lets game time pass, and compares
 * the arrow's target with the button it expects. The game is started anew before each test, and
 * the helpers work on that one. Where the moment of an arrow isn't fixed, the target is sampled
 * once per second of game time.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import { PLACED } from '#core/tasks/sample/realm';
import type { DisplayObject } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { chapterBossMapId } from '#scene/mapIds';
import { SceneType } from '#scene/SceneType';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import type { NoviceNodeBase } from '../NoviceNodeBase.ts';
import { NoviceBarSwitch, NoviceBarSwitchToAuto } from './NoviceBarSwitch.ts';
import { NoviceExpUse } from './NoviceExpUse.ts';
import { NoviceNodeTaskGetR } from './NoviceNodeTaskGetR.ts';
import { NoviceOffLine } from './NoviceOffLine.ts';
import { NoviceTurnUpTaskBarSmelting } from './NoviceTurnUpTaskBarSmelting.ts';

/**
 * Assigned by the set-up before each test; the helpers below read it when they are called, so they
 * work only after that.
 */
let game: TestGame;

/**
 * Undefined without an arrow view, while a view that points at nothing can give null. Where either
 * will do, the tests ask for a falsy value.
 */
const target = () => NoviceArrowManager.instance.arrowView?.target;

/** The realm's task as the server would tell of it; all before it are done. */
function giveTask(tid: number, pro = 0): void {
  // Takes in every task the table knows, so the given one may be among them as done; its open
  // entry follows at the end of the message.
  const done = Object.keys(App.task.turnupTaskDict).map((known) => ({ tid: Number(known), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid, pro, isComp: 0 }] });
}

function stages(done: number): void {
  const { taskTemplate } = App.task.taskVo;
  // The third field counts the stages done out of the four in the last one: with 3 the way to the
  // boss is still closed, with 4 it is free. The template is copied, so the object it came from
  // keeps its own step.
  App.task.taskVo.taskTemplate = { ...taskTemplate, step: `1,Jade Ravine,${done},4` };
}

/** Taps what the arrow points at, and waits for the next arrow. */
async function follow(): Promise<DisplayObject | null | undefined> {
  // Kept before the tap, because the tap itself may already move the arrow.
  const before = target();
  game.tap(before as DisplayObject);
  await game.advance(200);
  // If no other arrow comes, the failure is swallowed and the present target returned, so that the
  // caller's own expectation tells what was shown instead.
  await game.until(() => target() !== before, 'the next arrow').catch(() => {});
  return target();
}

beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 3, level: 30, goods: 'all' } });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
});

it('has a task for each lesson, and a lesson for each id', () => {
  const names = Object.keys(GuideConst).filter((name) =>
    name.startsWith('ID_'),
  ) as (keyof typeof GuideConst)[];
  const taught = new Set(contributions('guides').flatMap(Object.keys));
  // A constant holds one id or a list of them; wrapping and flattening turns both into a list, 5
  // into [5] and [5, 6] into [5, 6].
  const idsOf = (name: keyof typeof GuideConst) => [GuideConst[name]].flat().map(Number);
  // Ids below -1000 stand for tasks under their negated number: -1500 is looked up as
  // PLACED[1500], while -1000 itself is no task.
  const isTask = (id: number) => id < -1000;
  // Filtering down to the offenders makes a failure print the names that have a lesson but no id.
  expect(names.filter((name) => taught.has(name) && !idsOf(name).length)).toEqual([]);
  const tasks = names.flatMap((name) => idsOf(name).filter(isTask));
  expect(tasks.filter((id) => !PLACED[-id])).toEqual([]);
  // Only constants with a single number are held to this; a list of ids without a lesson passes
  // unnoticed.
  const single = names.filter((name) => typeof GuideConst[name] === 'number' && !taught.has(name));
  // It only marks its task.
  expect(single).toEqual(['ID_BOSS_CAM']);
});

it('leads to better gear, to one tap that wears it, and out again', async () => {
  giveTask(lessonTask.wear);
  await game.advance(200);
  expect(target()).toBe(MainToolBar.instance.roleBtn);
  game.tap(MainToolBar.instance.roleBtn);
  const frame = (await game.until(() => App.ui.getUIById(UIConst.ROLE), 'the role screen')) as unknown as {
    currView: { oneKeyIntensifyBtn: DisplayObject };
    closeBtn: DisplayObject;
  };
  await game.until(() => target() === frame.currView?.oneKeyIntensifyBtn, 'the arrow at the button');
  // Following taps the button that wears the gear, and the arrow after it must be the way out.
  expect(await follow()).toBe(frame.closeBtn);
});

it('has nothing to teach when the task was done another way', async () => {
  giveTask(lessonTask.wear);
  await game.advance(200);
  expect(target()).toBe(MainToolBar.instance.roleBtn);
  // The progress arrives without any tap on the arrow. No game time passes before the next check,
  // so the lesson has to withdraw its arrow while the message is handled.
  game.receive(4, { turnup: [{ tid: lessonTask.wear, pro: 1 }] });
  expect(target()).toBeNull();
  await game.advance(2000);
  // The finished task now has a reward to claim, and that is what the arrow turns to.
  expect(target()).toBe(TurnUpToolsBar.instance);
});

it('leaves the answer to a question to the player', async () => {
  App.guide.noteFollowed(TaskBar.instance.autoTaskBtn);
  Alert.show2({ text: 'Sure?' });
  const { closeBtn } = Alert.instance as { closeBtn?: DisplayObject };
  // Collects whatever is pointed at in each of the twenty seconds, so that an arrow which has gone
  // again by the end still counts.
  const shown = new Set<unknown>();
  for (let second = 0; second < 20; second++) {
    await game.advance(1000);
    shown.add(target());
  }
  // The question must still be open as well, since a closed one could have no arrow for a trivial
  // reason.
  expect([closeBtn?.isVisible, shown.has(closeBtn)]).toEqual([true, false]);
});

it('shows the switch of the automatic run, and leaves that to the player', async () => {
  // Set before the task is given, so that a question asked right at the start is recorded too. The
  // spy only listens, and calls still go through.
  const asked = vi.spyOn(Alert, 'show2');
  App.playerVo.chapter = StaticData.TASK_AUTO_ID;
  giveTask(lessonTask.automatic);
  const shown = new Set<unknown>();
  for (let second = 0; second < 25; second++) {
    await game.advance(1000);
    shown.add(target());
  }
  expect(shown).toContain(TaskBar.instance.autoTaskBtn);
  // Pointing at the button is all the lesson may do; nobody has tapped it, so no question may come
  // up.
  expect(asked).not.toHaveBeenCalled();
});

describe('a task without a lesson of its own', () => {
  const RAISE_SKILLS = 14_013;
  beforeEach(() => {
    // Further back the hand stays.
    App.playerVo.chapter = 5;
  });

  it('has a hand after some seconds, at the button that fulfils it and on the way out', async () => {
    giveTask(RAISE_SKILLS);
    await game.advance(5000);
    // The hand holds back at first: five seconds after the task came there is still none.
    expect(target()).toBeFalsy();
    // Stops at the first arrow, or gives up after thirty more seconds and leaves the failure to
    // the next line.
    for (let second = 0; second < 30 && !target(); second++) await game.advance(1000);
    expect(target()).toBe(TurnUpToolsBar.instance);
    game.tap(TurnUpToolsBar.instance.backGroup);
    const frame = (await game.until(() => App.ui.getUIById(UIConst.SEALEDBOOK), 'the book')) as unknown as {
      currView: { oneKeyBtn: DisplayObject };
      closeBtn: DisplayObject;
    };
    // The screen can be there before its page is, and the button belongs to the page.
    await game.until(() => frame.currView, 'the skills');
    for (let second = 0; second < 10 && target()?.name !== 'oneKeyBtn'; second++) await game.advance(1000);
    expect(target()?.name).toBe('oneKeyBtn');
    game.tap(frame.currView.oneKeyBtn);
    // Reports the task as fulfilled. From then on presentFulfilment yields nothing, so at a
    // heartbeat the lesson finds no button, sees that the task is over and turns to closing the
    // screen.
    game.receive(4, { turnup: [{ tid: RAISE_SKILLS, pro: 9 }] });
    await game.advance(2000);
    expect(target()).toBe(frame.closeBtn);
  });

  it('has it back soon whenever another map has taken it away', async () => {
    giveTask(RAISE_SKILLS);
    const waits: number[] = [];
    for (let switches = 0; switches < 6; switches++) {
      let seconds = 0;
      // Counts the seconds until a hand is there, at most sixty for each round.
      for (; seconds < 60 && !target(); seconds++) await game.advance(1000);
      waits.push(seconds);
      // One has ended before anybody could see it.
      if (switches === 2) App.guide.currNovice?.dispose();
      App.scene.$enter({ data: chapterMap(100_003) as MapData });
      // No time has passed since the map was entered, so the arrow must go with the old map, and
      // the next round starts counting from nothing.
      expect(target()).toBeFalsy();
    }
    // The first wait is left out, because a new task has its longer delay before the first hand;
    // only the returns have to be quick.
    const [, ...later] = waits;
    expect(later.filter((wait) => wait > 7)).toEqual([]);
  });

  it('has it ever more seldom while nobody follows, and takes nobody to a screen', async () => {
    giveTask(RAISE_SKILLS);
    const hands: number[] = [];
    for (let second = 0, was = false; second < 120; second++) {
      await game.advance(1000);
      // An arrow that has been taken off the stage doesn't count as shown, even if its view still
      // exists.
      const is = !!NoviceArrowManager.instance.arrowView?.stage;
      // Only the change from hidden to shown is noted, so a hand that stays for ten seconds counts
      // once.
      if (is && !was) hands.push(second);
      was = is;
    }
    // Hands at seconds 10, 30 and 70 would give pauses of 20 and 40.
    const pauses = hands.slice(1).map((second, index) => second - hands[index]);
    expect([hands.length, App.ui.existUI]).toEqual([4, false]);
    // Equal to its own sorted copy means that no pause is shorter than the one before it; equal
    // ones are allowed.
    expect(pauses).toEqual(pauses.toSorted((a, b) => a - b));
  });
});

it('shows whoever is too weak for the road what makes him stronger, every few minutes until he follows', async () => {
  for (const rule of ['checkRoleRedPoint', 'checkMoreEquipRedPoint'] as const)
    vi.spyOn(RedPointUtils, rule).mockReturnValue(true);
  TemplateManager.setConfigValue(ConfigConst.TASK_CHAPTER_LIMIT, '2,1|100,999999999');
  // Sent after the value is set, so that whoever reads the table on this event finds the new one.
  DispatcherManager.dispatch(GEvent.CONFIG_TEMP_UPDATE);
  App.playerVo.chapter = 5;
  giveTask(lessonTask.automatic - 1);
  const way = TaskBar.instance.backGroup;
  const hands: number[] = [];
  for (let second = 0, was = false; second < 420; second++) {
    await game.advance(1000);
    // Only an arrow at the task bar counts here; one at any other place is treated as none.
    const is = target() === way;
    if (is && !was) hands.push(second);
    was = is;
  }
  expect(hands.length).toBe(3);
  // The last hand may have gone by now, so the next one is awaited for up to four minutes before
  // it is followed.
  for (let second = 0; second < 240 && target() !== way; second++) await game.advance(1000);
  game.tap(way);
  await game.until(() => App.ui.getUIById(UIConst.ROLE), 'the role screen');
  for (let second = 0; second < 5 && target()?.name !== 'oneKeyIntensifyBtn'; second++)
    await game.advance(1000);
  expect(target()?.name).toBe('oneKeyIntensifyBtn');
  // What stays lit there makes nobody stronger: the hand leads out, and the card names another way.
  const { growsBy } = TaskBar.instance;
  // Taps whatever is pointed at until no screen is open any more. In a second without an arrow
  // nothing is tapped and time just passes.
  for (let second = 0; second < 60 && App.ui.existUI; second++) {
    const shown = target();
    if (shown) game.tap(shown);
    await game.advance(1000);
  }
  await game.advance(5000);
  // The way named on the card was noted while the screen was open, and must have given place to
  // another one by now.
  expect([App.ui.existUI, TaskBar.instance.growsBy === growsBy]).toEqual([false, false]);
  // The spies sit on an object that all tests here share, and would go on answering true in the
  // later ones.
  vi.restoreAllMocks();
});

it('shows no way to the role screen any more once all gear is worn', async () => {
  const better = vi.spyOn(RedPointUtils, 'checkMoreEquipRedPoint').mockReturnValue(true);
  giveTask(lessonTask.automatic - 1);
  App.guide.do(GuideConst.ID_ROLE);
  await game.advance(1500);
  expect(target()).toBe(MainToolBar.instance.roleBtn);
  // Changes the answer while the arrow is already up: the lesson has to notice by itself that its
  // reason is gone, since no message or tap tells it.
  better.mockReturnValue(false);
  await game.advance(1500);
  expect(target()).toBeFalsy();
  vi.restoreAllMocks();
});

it('leads through the skill book: placing, raising, leaving', async () => {
  await game.hold(StaticData.TID_FAIRYISM_ID, 10_000);
  giveTask(lessonTask.skill);
  await game.advance(200);
  expect(target()).toBe(BottomToolsBar.instance.encircleBtn);
  // Opened directly instead of by a tap on the arrow, so the lesson also has to cope with a player
  // who came another way.
  await game.open(UIConst.SEALEDBOOK);
  await game.advance(800);
  // Any arrow on the stage will do; which button it has found is left open, and the id below tells
  // which lesson is running.
  expect(target()?.stage).toBeTruthy();
  expect(App.guide.currNovice?.tid).toBe(GuideConst.ID_ACTSKILLUPGRADE_1);
});

describe('on the way to the boss', () => {
  it.each([
    ['waits while stages are left', 3, false],
    ['points at the task when the way is free', 4, true],
  ])('%s', async (_what, done, points) => {
    // Set before the task is given, so that the lesson finds the right count when it starts.
    stages(done);
    giveTask(lessonTask.chapterBoss);
    await game.advance(200);
    // Comparing with the flag lets one body serve both rows: for the first the arrow may be
    // anywhere but at the task.
    expect(target() === TaskBar.instance.turnTaskBar?.backGroup).toBe(points);
    // There the way is behind the player.
    App.scene.enter(chapterBossMapId(3));
    await game.until(() => App.scene.sceneType === SceneType.CHAPTER_BOSS, 'the boss');
    expect(target()).toBeFalsy();
  });
});

it('points at a reward that waits, and ends when there is none', async () => {
  giveTask(lessonTask.chapterBoss, 0);
  App.guide.do(GuideConst.ID_TU_TASKS_GET_REWARD);
  await game.advance(100);
  // With progress 0 the task isn't over and nothing can be done for it, so the lesson points at
  // null, and a missing target ends it. With progress 1 below, the same path finds the task over
  // and points at the bar.
  expect(App.guide.isNoviceing).toBe(false);
  giveTask(lessonTask.chapterBoss, 1);
  App.guide.do(GuideConst.ID_TU_TASKS_GET_REWARD);
  await game.advance(100);
  expect(target()).toBe(TurnUpToolsBar.instance);
});

describe('lessons that wait for their occasion', () => {
  // Each lesson of this group is registered under this one id, so the class added last is the one
  // that starts.
  const ID = 900_001;

  async function begin(lesson: new () => NoviceNodeBase): Promise<void> {
    // The class has to be known before its id is started.
    App.guide.addNoviceClass(ID, lesson);
    App.guide.do(ID);
    await game.advance(100);
  }

  it.each([
    ['the reward of the chapter', NoviceNodeTaskGetR, () => TaskBar.instance.backGroup],
    ['the furnace', NoviceTurnUpTaskBarSmelting, () => TurnUpToolsBar.instance],
  ])('leads to %s', async (_, lesson, entry) => {
    await begin(lesson);
    expect(target()).toBe(entry());
  });

  it('leads to the furnace once, and then to the reward', async () => {
    giveTask(lessonTask.chapterBoss, 1);
    await begin(NoviceTurnUpTaskBarSmelting);
    const { bagBtn, roleBtn } = MainToolBar.instance;
    const { TYPE_SMELTING, STEP_0, STEP_1, STEP_2 } = GuideConst;
    // The lesson has no entry for this step among its own, and still answers the report with true.
    expect(App.guide.execute(TYPE_SMELTING, STEP_0)).toBe(true);
    App.guide.execute(TYPE_SMELTING, STEP_1, bagBtn);
    // Another button is named on purpose: the lesson has noted that it pointed once and ignores
    // the second report, so the arrow stays at the bag.
    App.guide.execute(TYPE_SMELTING, STEP_1, roleBtn);
    expect(target()).toBe(bagBtn);
    App.guide.execute(TYPE_SMELTING, STEP_2);
    await game.advance(100);
    expect(target()).toBe(TurnUpToolsBar.instance);
  });

  it('leads to goods of experience only while the task asks for them', async () => {
    await begin(NoviceExpUse);
    expect(target()).not.toBe(MainToolBar.instance.bagBtn);
    // The lesson wasn't ended by having nothing to show. Once the task's id is in the list, its
    // arrow comes without a new start.
    GuideConst.ID_EXP_USE.push(App.task.taskTurnVo.tid);
    await game.advance(100);
    expect(target()).toBe(MainToolBar.instance.bagBtn);
  });

  it('points where a screen says, in its words', async () => {
    await begin(NoviceOffLine);
    const { bagBtn, roleBtn } = MainToolBar.instance;
    const tell = (step: number, button: DisplayObject) =>
      App.guide.execute(GuideConst.TYPE_OFFLINE, step, button, 'Collect it!');
    // True tells the reporting screen that the type belongs to the running lesson.
    expect([tell(GuideConst.STEP_2, bagBtn), target()]).toEqual([true, bagBtn]);
    game.tap(bagBtn);
    // A tap ends this lesson only after the third step; the second sets no end, so it waits for
    // further reports.
    expect(App.guide.isNoviceing).toBe(true);
    await game.advance(1000);
    tell(GuideConst.STEP_3, roleBtn);
    game.tap(roleBtn);
    expect(App.guide.isNoviceing).toBe(false);
  });

  it('tells of the switch for the skills, and later of the way back', async () => {
    const bar = BottomToolsBar.instance;
    await begin(NoviceBarSwitchToAuto);
    // The skills aren't in hand yet, so there is no button to point at and the lesson ends at
    // once.
    expect(App.guide.isNoviceing).toBe(false);
    await begin(NoviceBarSwitch);
    // The story comes first, and the arrow is set only when it is over or skipped.
    expect(App.story.storyInfo.currNameId).toBe('exbattle');
    App.story.skipStory();
    expect(target()).toBe(bar.switchBtn);
    // A tap right after the words would still be meant for them.
    await game.advance(1100);
    game.tap(bar.switchBtn);
    // The one tap does both: it works the switch and ends the lesson, which leaves the bar in the
    // state that the next lesson needs.
    expect([bar.barState, App.guide.isNoviceing]).toEqual([BottomToolsBar.skill, false]);
    await begin(NoviceBarSwitchToAuto);
    expect(target()).toBe(bar.switchBtn);
  });
});
