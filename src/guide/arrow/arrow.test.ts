/*
 * Tries out the arrow that leads a player to a button, with its words, its countdown and its tap
 * on the player's behalf, in a game started anew before each test. Plain shapes mostly serve as
 * buttons: a test points at one through the shared arrow manager, moves time on with
 * `game.advance` in milliseconds, and looks at what was heard and where the parts lie. The guide's
 * own lessons are kept from starting, so the arrow that is seen is the one the test asked for.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { endPlay } from '#core/common/endPlay';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { type Container, type DisplayObject, Events, Group, Shape } from '#engine';
import { columns } from '#engine/skin/layouts';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import { BaseUI } from '#widgets/base/BaseUI';
import { NoviceArrowData } from './NoviceArrowData.ts';
import { NoviceArrowManager } from './NoviceArrowManager.ts';

/**
 * A chapter in which the words are shown; beyond `StaticData.NEW_ARROW_CH` only the arrow is left.
 */
const GUIDED = 1;
/**
 * The wait in milliseconds when a lesson sets none. A lesson's own `waitTime` is in seconds, so 2
 * there means 2000 here.
 */
const WAIT = 10_000;
let game: TestGame;
let arrows: NoviceArrowManager;

/**
 * With 60 by 40 pixels, the middle of a button at 200, 400 is at 230, 420, the numbers that
 * several tests expect. It has no listener of its own: a test that needs it to count as a button
 * for `clearPlace` has to add one for the tap.
 */
function button(x: number, y: number, home: Container = App.layer.uiLayer): Shape {
  const shape = home.addChild(new Shape());
  shape.fillRect(0, 0, 60, 40, 0);
  return Object.assign(shape, { x, y });
}

/**
 * Options are spread last, so a test can replace the parent or the words. The check for a missing
 * view lets the tests use the result without asking for null.
 */
function point(target: DisplayObject, options: Partial<NoviceArrowData> = {}, isMasked = false) {
  const data = new NoviceArrowData();
  const record = { followTarget: target, parentC: App.layer.stageTopLayer, txt: 'Here', ...options };
  arrows.showArrowView(Object.assign(data, record), isMasked);
  const view = arrows.arrowView;
  if (!view) throw new Error('There is no arrow.');
  return view;
}

beforeEach(async () => {
  game = await startGame();
  App.playerVo.chapter = GUIDED;
  // No lesson of the game's own takes the arrow away.
  vi.spyOn(App.guide, 'do').mockReturnValue();
  arrows = NoviceArrowManager.instance;
});

// The second tap and twice the waiting time add one more 'target' and no 'lesson': an arrow that
// has done its work neither calls back again nor taps later.
it('hears a tap before its target does, and once', async () => {
  const heard: string[] = [];
  const target = button(200, 400);
  target.addEventListener(Events.TOUCH_TAP, () => heard.push('target'));
  const view = point(target, { callBack: () => heard.push('lesson') }, true);
  game.tap(target);
  expect(heard).toEqual(['lesson', 'target']);
  expect([view.stage, arrows.drawTarget]).toEqual([null, null]);
  game.tap(target);
  await game.advance(2 * WAIT);
  expect(heard).toEqual(['lesson', 'target', 'target']);
});

// The third value is added to `AUTO_CLICK_CH`: with 0 the arrow taps even though `autoClick` is
// false, with 1 that setting counts. Where there is no tap, the lesson is disposed of instead and
// its callback isn't called.
it.each([
  ['taps for the player', {}, 0, true],
  ['taps in the first chapters, whatever the lesson says', { autoClick: false }, 0, true],
  ['ends the lesson where it may not tap', { autoClick: false }, 1, false],
  ['ends the lesson when the target is hidden', { visible: false }, 0, false],
])(
  '%s when the time is up',
  async (_, { visible = true, ...options }: { visible?: boolean; autoClick?: boolean }, later, taps) => {
    App.playerVo.chapter = StaticData.AUTO_CLICK_CH + later;
    const dispose = vi.fn();
    // The lesson consists of nothing but `dispose`, which is enough to count how often the arrow
    // ends it.
    vi.spyOn(App.guide, 'currNovice', 'get').mockReturnValue({ dispose } as never);
    const heard: string[] = [];
    const target = button(200, 400);
    target.addEventListener(Events.TOUCH_TAP, ({ stageX, stageY }) =>
      heard.push(`target ${stageX} ${stageY}`),
    );
    const view = point(target, { ...options, callBack: () => heard.push('lesson') });
    // Hidden only after the arrow has been shown, so that the target is lost while the time runs.
    target.visible = visible;
    await game.advance(WAIT - 2000);
    expect(heard).toEqual([]);
    // 8000 and 2200 make 10,200, just past the 10,000 of the wait.
    await game.advance(2200);
    expect(heard).toEqual(taps ? ['lesson', 'target 230 420'] : []);
    expect(dispose).toHaveBeenCalledTimes(taps ? 0 : 1);
    expect(view.stage).toBeNull();
  },
);

// After 3 of the 10 seconds the countdown is still hidden; after 8 it shows the 2 that are left. A
// `waitTime` of 0 means no limit, so that arrow is still there after 30 seconds.
it('counts the last seconds aloud, and waits for ever when no time is set', async () => {
  const { waitTxt } = point(button(200, 400));
  await game.advance(3000);
  expect(waitTxt.visible).toBe(false);
  await game.advance(5000);
  expect([waitTxt.visible, waitTxt.text]).toEqual([true, 'Goes on by itself in 2']);
  const view = point(button(200, 400), { waitTime: 0 });
  await game.advance(3 * WAIT);
  expect(view.stage).not.toBeNull();
});

// Two buttons share one place, and the later one lies on top. It removes itself when the arrow
// taps it, which bares the lower one just as the player may be about to tap for himself.
it('leaves nothing in the place of what it has tapped for a finger that comes a moment later', async () => {
  const below = vi.fn();
  button(200, 400).addEventListener(Events.TOUCH_TAP, below);
  const target = button(200, 400);
  target.addEventListener(Events.TOUCH_TAP, () => target.removeFromParent());
  point(target);
  // Steps of 100 let the finger come at most about that long after the arrow's tap, while the
  // place is still guarded.
  while (target.stage) await game.advance(100);
  // The touch goes to a point of the stage and not to a chosen object, so whatever lies there gets
  // it.
  const tap = () => {
    game.stage.touch('begin', 230, 420);
    game.stage.touch('end', 230, 420);
  };
  tap();
  expect(below).not.toHaveBeenCalled();
  await game.advance(1000);
  tap();
  expect(below).toHaveBeenCalledOnce();
});

// 5 seconds are well past the `waitTime` of 2, yet nothing is tapped while `isFighting` is set. No
// frame is open and no lesson of fights runs, so `isShowTime` holds.
it('teaches nobody who fights a boss', async () => {
  const tapped = vi.fn();
  const target = button(200, 400);
  target.addEventListener(Events.TOUCH_TAP, tapped);
  const view = point(target, { waitTime: 2 });
  App.announcements.isFighting = true;
  await game.advance(5000);
  expect([view.visible, tapped.mock.calls.length]).toEqual([false, 0]);
  App.announcements.isFighting = false;
  await game.advance(600);
  expect(view.visible).toBe(true);
});

// In all 16 seconds pass without a tap from the arrow, but only 8 of them since the player touched
// another button. The next 3 make it 11 and bring the tap.
it('waits anew for whoever does something of his own', async () => {
  const tapped = vi.fn();
  const target = button(200, 400);
  target.addEventListener(Events.TOUCH_TAP, tapped);
  point(target);
  await game.advance(WAIT - 2000);
  game.tap(button(20, 100));
  await game.advance(WAIT - 2000);
  expect(tapped).not.toHaveBeenCalled();
  await game.advance(3000);
  expect(tapped).toHaveBeenCalledTimes(1);
});

it('does not tap for the player while a notice stops the game', async () => {
  const tapped = vi.fn();
  const target = button(200, 400);
  target.addEventListener(Events.TOUCH_TAP, tapped);
  const view = point(target);
  endPlay('Over');
  await game.advance(2 * WAIT);
  expect([tapped.mock.calls.length, view.stage]).toEqual([0, game.stage]);
});

// The card spans 340 to 380 and the target begins at 400, so words right above the target would
// cover the card. They end at the card's upper edge instead. `fromRight` mirrors the arrow, hence
// the scale of -1.
it('leaves free what the lesson names', () => {
  const card = button(100, 340);
  const { tipGroup, _arrowMc } = point(button(300, 400), { keepsFree: card, fromRight: true }) as unknown as {
    tipGroup: Group;
    _arrowMc: Container;
  };
  expect([tipGroup.y + tipGroup.height, _arrowMc.scaleX]).toEqual([card.y, -1]);
});

// The late button stands at 540 to 580, right above the target, where the words already are. Once
// it is gone they return to their first height.
it('hides no button below its words, also one that comes later', async () => {
  const { plate } = point(button(200, 600), { txt: 'Put on better gear' });
  // Laid out first, or the plate would be measured where it was before the last change.
  const place = () => {
    game.stage.layoutNow();
    return plate.getBoundsIn(game.stage);
  };
  const { y } = place();
  const late = button(200, 540);
  // Does nothing when tapped, but `clearPlace` passes over whatever has no listener for a tap.
  late.addEventListener(Events.TOUCH_TAP, () => {});
  const covered = () => place().intersection(late.getBoundsIn(game.stage));
  expect(covered().width).toBeGreaterThan(0);
  await game.advance(700);
  expect(covered().width * covered().height).toBe(0);
  late.removeFromParent();
  await game.advance(700);
  expect(place().y).toBe(y);
});

it('lays its words over no line of the chat, and lets them be read once', async () => {
  App.scene.watched = false;
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  await game.advance(1000);
  const { chatLab1: line } = BottomToolsBar.instance;
  line.text = 'MistyOrchid: My master says I meditate too loudly.';
  BottomToolsBar.instance.showChatBar();
  game.stage.layoutNow();
  const chat = line.getBoundsIn(game.stage);
  // If the line were empty or hidden, finding no overlap with it would prove nothing.
  expect([chat.height > 0, line.isVisible]).toEqual([true, true]);
  // Looks twice a second and measures the plate only while the words can be seen. The result tells
  // whether they were seen at all; `waitTime` 0 keeps the arrow from tapping and going away
  // meanwhile.
  const pointFor = async (target: DisplayObject, txt: string, seconds: number) => {
    const view = point(target, { txt, waitTime: 0 });
    let isRead = false;
    for (let i = 0; i < 2 * seconds; i++) {
      await game.advance(500);
      if (!view.tipGroup.alpha || !view.tipGroup.isVisible) continue;
      isRead = true;
      expect(view.plate.getBoundsIn(game.stage).intersection(chat).height).toBe(0);
    }
    return isRead;
  };
  // The result is left aside here: only the overlap with the chat matters.
  await pointFor(MainToolBar.instance.roleBtn, 'Put on better gear', 5);
  const task = button(150, 549);
  expect(await pointFor(task, 'Tap the task to go on', 14)).toBe(true);
  // The same words for the same target, which have been read by now, don't come back.
  expect(await pointFor(task, 'Tap the task to go on', 3)).toBe(false);
});

// The arrow stands at the middle of the target plus the offset: 200 + 30 + 4 is 234. The arrow,
// its words and the darkening have to come and go together, so all three are read each time.
it('follows its target, and hides while that is away or covered, or the lesson wants it so', async () => {
  const target = button(200, 400);
  const view = point(target, { offsetX: 4 }, true);
  const seen = () => [view.visible, view.tipGroup.visible, arrows.drawTarget?.visible];
  expect([view.x, view.y, ...seen()]).toEqual([234, 420, true, true, true]);
  target.x = 100;
  await game.advance(100);
  expect(view.x).toBe(134);
  target.removeFromParent();
  await game.advance(100);
  expect(seen()).toEqual([false, false, false]);
  App.layer.uiLayer.addChild(target);
  // Added last, it lies over the target, and `isWithinReach` finds it instead of the target under
  // the middle point.
  const cover = button(target.x, target.y);
  await game.advance(500);
  expect(seen()).toEqual([false, false, false]);
  cover.removeFromParent();
  await game.advance(500);
  expect(seen()).toEqual([true, true, true]);
  // The great skill's picture lies over everything there.
  App.announcements.hold(300);
  // 200 of the 300 milliseconds are still within the hold; the next 300 lead past its end.
  await game.advance(200);
  expect(seen()).toEqual([false, false, false]);
  await game.advance(300);
  expect(seen()).toEqual([true, true, true]);
  arrows.visibleArrowView(false);
  await game.advance(100);
  expect(seen()).toEqual([false, false, false]);
  arrows.visibleArrowView(true);
  expect(seen()).toEqual([true, true, true]);
  arrows.visibleArrowView(false);
  // A lesson that hid its arrow doesn't hide the next one's: pointing anew shows it.
  point(target, {}, true);
  expect(seen()).toEqual([true, true, true]);
});

// The 5 seconds under the frame don't count. After closing it the arrow is back within 100
// milliseconds, and the tap comes when the 2 seconds have passed in view.
it('waits while the player reads a frame that lies over its target', async () => {
  const heard = vi.fn();
  const target = button(200, 2);
  target.addEventListener(Events.TOUCH_TAP, heard);
  const view = point(target, { waitTime: 2 });
  await game.open(UIConst.BAG);
  await game.advance(5000);
  expect([view.visible, heard.mock.calls.length]).toEqual([false, 0]);
  App.ui.closeAll();
  await game.advance(100);
  expect(view.visible).toBe(true);
  await game.advance(2000);
  expect(heard).toHaveBeenCalledOnce();
});

it('keeps its words on the stage, and spares advanced players', () => {
  const { stageWidth } = App.layer.stageTopLayer.stage!;
  // Targets flush with the left and the right edge, where a bubble centred on them would stick
  // out.
  for (const x of [0, stageWidth - 60]) {
    const { tipGroup, txtGroup } = point(button(x, 400), {
      txt: 'A rather long text, to reach beyond the edge',
    });
    const left = tipGroup.x + txtGroup.x;
    expect(left).toBeGreaterThan(0);
    expect(left + txtGroup.width).toBeLessThan(stageWidth);
  }
  App.playerVo.chapter = StaticData.NEW_ARROW_CH + 1;
  const view = point(button(200, 400));
  expect([view.visible, view.txtGroup.visible]).toEqual([true, false]);
});

// The button at 10, 10 isn't the target and lies under the darkening, yet a touch at 20, 20 has to
// get through to it.
it('leaves what it darkens within reach', () => {
  const heard = vi.fn();
  button(10, 10).addEventListener(Events.TOUCH_TAP, heard);
  point(button(200, 400), {}, true);
  expect(arrows.drawTarget?.stage).not.toBeNull();
  game.stage.touch('begin', 20, 20);
  game.stage.touch('end', 20, 20);
  expect(heard).toHaveBeenCalledOnce();
});

// The arrow is put into the row between the two buttons. It must take no column: the second button
// starts at 60, right after the first, and the row is 120 wide.
it('leaves the order of a row as it is', () => {
  const row = App.layer.uiLayer.addChild(new Group());
  row.layout = columns();
  const [first, second] = [button(0, 0, row), button(0, 0, row)];
  point(first, { parentC: row });
  row.addChild(second);
  row.layoutNow();
  expect([second.x, row.width]).toEqual([60, 120]);
});

// Disposing of the screen disposes of the arrow inside it, while the manager lives on. Its calls
// have to bear that, and the next lesson has to get an arrow that works.
it('comes again after a screen has taken it along', () => {
  const screen = App.layer.uiLayer.addChild(new BaseUI());
  const group = screen.addChild(new Group());
  const lost = point(button(0, 0, group), { parentC: group });
  screen.dispose();
  expect(lost.disposed).toBe(true);
  arrows.dispose();
  arrows.visibleArrowView(true);
  const view = point(button(200, 400));
  expect([view.stage !== null, view.msgTxt.text]).toEqual([true, 'Here']);
});

it.each([
  [200, false, true],
  [430, true, false],
])('has its words beside a target at %i, or above it where they would be cut', (x, isAbove, isBeside) => {
  const { tipGroup, leftArrowImg, downArrowImg } = point(button(x, 400), {
    arrowDirection: 'left',
    txt: 'Look here',
  });
  // The layout comes first because the place depends on the size of the words.
  game.stage.layoutNow();
  arrows.arrowView?.updatePosition();
  expect([tipGroup.y + tipGroup.height <= 400, tipGroup.x > x]).toEqual([isAbove, isBeside]);
  expect([downArrowImg.visible, leftArrowImg.visible]).toEqual([isAbove, isBeside]);
});
