/*
 * Tries the steps of a Lesson on a small one about the bag, run by the real guide in a started
 * game. Each test starts it with begin(), lets time pass until its first arrow stands, then
 * reports steps as a screen would and looks at where the arrow points or whether the lesson has
 * ended. The last test checks only the words of a task.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Shape } from '#engine';
import { MainToolBar } from '#hud/main/MainToolBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { startGame, type TestGame } from '#test/startGame';
import { NoviceArrowManager } from './arrow/NoviceArrowManager.ts';
import { type Arrow, type Entry, Lesson, type Steps } from './Lesson.ts';
import { turnText } from './turnTask.ts';

/**
 * Must differ from the id of every registered lesson, as addNoviceClass reports an error for one
 * that is taken.
 */
const ID = 900_001;
const BAG = 'bag';
const [OPENED, CLOSED, CLAIM, HIDDEN] = [1, 2, 3, 4];

/**
 * Has a step of each form: an arrow with a tap, a word, and a function.
 */
class BagLesson extends Lesson {
  protected override report = BAG;
  protected override answers = true;
  protected override look: Arrow = { text: 'guid23', masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.bagBtn };
  /**
   * OPENED turns off the mask that look asks for, so the first test finds no drawTarget there.
   */
  protected override steps: Steps = {
    [OPENED]: { masked: false, tap: () => this.closeHop(UIConst.BAG) },
    [CLOSED]: 'end',
    [CLAIM]: () => this.taskHop(),
    [HIDDEN]: 'hide',
  };

  /**
   * Adds nothing to the base, but as a public method it lets a test call this hop directly.
   */
  override closeHop(frame: string): void {
    super.closeHop(frame);
  }

  reveal(target: Shape): void {
    this.revealTopBar(() => this.point(target));
  }
}

let game: TestGame;
const arrows = () => NoviceArrowManager.instance;
const target = () => arrows().arrowView?.target;

/**
 * The guide creates the lesson itself and do() returns nothing, so it is fetched from currNovice.
 */
function begin(): BagLesson {
  App.guide.do(ID);
  return App.guide.currNovice as BagLesson;
}

beforeEach(async () => {
  game = await startGame({ startAs: {} });
  App.scene.watched = false;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  // Comes after the start of the game, since the guide's init() clears the registered classes.
  App.guide.addNoviceClass(ID, BagLesson);
});

it('points at the way in, at what its screen reports, and at the way out', async () => {
  const lesson = begin();
  await game.advance(100);
  const { bagBtn } = MainToolBar.instance;
  expect([target(), arrows().arrowView?.msgTxt.text]).toEqual([bagBtn, 'Open your bag']);
  expect(arrows().drawTarget).not.toBeNull();
  game.tap(bagBtn);
  const frame = await game.until(() => App.ui.getUIById(UIConst.BAG), 'the bag');

  const row = App.layer.uiLayer.addChild(new Shape()).fillRect(200, 300, 50, 50, 0);
  // Without a step, a report only asks: the lesson answers true to its own name, and the guide
  // turns no answer into null.
  expect([App.guide.execute(BAG), App.guide.execute('other')]).toEqual([true, null]);
  App.guide.execute(BAG, OPENED);
  // A step that brings no target takes the old arrow away.
  expect(target()).toBeNull();
  App.guide.execute(BAG, OPENED, row);
  expect([target(), arrows().drawTarget]).toEqual([row, null]);
  App.guide.execute(BAG, HIDDEN);
  expect(arrows().arrowView?.visible).toBe(false);
  // The hidden arrow still has its target, so the tap leads on to the close button.
  game.tap(row);
  await game.advance(100);
  const { closeBtn } = frame as unknown as { closeBtn: Shape };
  expect(target()).toBe(closeBtn);
  game.tap(closeBtn);
  expect([lesson.disposed, App.ui.existUI]).toEqual([true, false]);
});

it('closes no screen for whoever still reads there', async () => {
  App.playerVo.chapter = StaticData.AUTO_CLICK_CH + 1;
  const lesson = begin();
  const frame = await game.open(UIConst.BAG);
  lesson.closeHop(UIConst.BAG);
  await game.advance(100);
  expect(target()).toBe((frame as unknown as { closeBtn: Shape }).closeBtn);
  // As long as the wait in the next test, where the lesson of chapter 4 ends by itself.
  await game.advance(12_000);
  expect(App.ui.hasUI(UIConst.BAG)).toBe(true);
});

// In neither case does the bag open by itself: the arrow stays in chapter 1, and the lesson gives
// up in chapter 4.
it.each([
  { chapter: 1, ends: false },
  { chapter: 4, ends: true },
])(
  'decides nothing for whoever only looks on in chapter $chapter; the lesson ends: $ends',
  async ({ chapter, ends }) => {
    App.playerVo.chapter = chapter;
    const lesson = begin();
    await game.advance(100);
    const { bagBtn } = MainToolBar.instance;
    expect(target()).toBe(bagBtn);
    await game.advance(12_000);
    expect([lesson.disposed, App.ui.existUI]).toEqual([ends, false]);
    expect(target() === bagBtn).toBe(!ends);
  },
);

it('ends by a report, but only once it has begun', async () => {
  const lesson = begin();
  // Reported before the first arrow stands, so it is ignored; the same report counts 100 ms later.
  App.guide.execute(BAG, CLOSED);
  expect(lesson.disposed).toBe(false);
  await game.advance(100);
  App.guide.execute(BAG, CLOSED);
  expect(lesson.disposed).toBe(true);
});

// The bag is never opened here, so closeHop finds nothing to close, and taskHop no finished task.
it.each([
  ['the screen that it leads out of has closed', OPENED],
  ['there is no reward to claim', CLAIM],
])('ends when %s', async (_, step) => {
  const lesson = begin();
  await game.advance(100);
  const row = App.layer.uiLayer.addChild(new Shape()).fillRect(200, 300, 50, 50, 0);
  App.guide.execute(BAG, step, row);
  game.tap(row);
  await game.advance(100);
  expect(lesson.disposed).toBe(true);
});

it('leads to the reward of the finished task', async () => {
  const lesson = begin();
  await game.advance(100);
  game.receive(4, { turnup: [{ tid: App.task.taskTurnVo.tid, pro: 1 }] });
  App.guide.execute(BAG, CLAIM);
  await game.advance(100);
  expect(target()).toBe(TurnUpToolsBar.instance);
  // Clears what was sent before, so that the claim alone is left to compare.
  game.sent.length = 0;
  // A tap on a child of the bar counts as a tap on the target.
  game.tap(TurnUpToolsBar.instance.titleTxt);
  expect(lesson.disposed).toBe(true);
  expect(game.sent).toEqual([[Outgoing.TaskMsgProxy.taskComplete, null, App.task.taskTurnVo.tid]]);
});

it('brings the top bar out first, and points at nothing once it has ended', async () => {
  const button = App.layer.uiLayer.addChild(new Shape()).fillRect(0, 0, 50, 50, 0);
  const bar = TopToolsBar.instance;
  // The first round ends the lesson while the bar is still on its way, and the late callback must
  // not point. The second lets it finish: nothing at 300 ms, the arrow by 500.
  for (const endsEarly of [true, false]) {
    bar.displayState = false;
    const lesson = begin();
    await game.advance(100);
    lesson.reveal(button);
    expect(bar.displayState).toBe(true);
    await game.advance(300);
    expect(target()).not.toBe(button);
    if (endsEarly) lesson.dispose();
    await game.advance(200);
    expect(target()).toBe(endsEarly ? null : button);
  }
});

// The words are what follows the bar in p3. Without p3, or with nothing after a bar, the text of
// the given key is used.
it.each([
  [undefined, 'Open your bag'],
  ['Gear!', 'Open your bag'],
  ['Gear!|Look inside', 'Look inside'],
])('says what the task does: %s', (p3, words) => {
  // A copy, so the template that the task had before stays unchanged.
  App.task.taskTurnVo.taskTemplate = { ...App.task.taskTurnVo.taskTemplate, p3 };
  expect(turnText(1, 'guid23')).toBe(words);
});
