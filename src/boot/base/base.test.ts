/*
 * Checks the views before the game on a freshly started login: the life of a screen, the alert's
 * buttons and answers, the order of the layer, and the floating button. `login` is replaced before
 * each test, while `heard` is one shared mock that has to be cleared. Time moves by the engine's
 * clock or by `login.advance`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock, type Label, Rectangle } from '#engine';
import { startLogin, type TestLogin } from '#test/startLogin';
import { LoadingLayer } from '../LoadingLayer.ts';
import { platform } from '../platform.ts';
import { FloatButton } from './FloatButton.ts';
import { LoadingAlert } from './LoadingAlert.ts';
import { LoadingBaseUI } from './LoadingBaseUI.ts';
import { complete } from './viewHooks.ts';

let login: TestLogin;
const { YES, NO } = LoadingAlert;
const heard = vi.fn();

beforeEach(async () => {
  login = await startLogin();
  heard.mockClear();
});

test('a screen is built once, after its fields have their values, and ends once', () => {
  const calls: string[] = [];
  class Screen extends LoadingBaseUI {
    /**
     * The hooks below are fields too and exist only after `super()` has returned. Hooks run from a
     * base constructor would leave `calls` empty.
     */
    private readonly name_ = 'field';
    override initView = () => void calls.push(`view ${this.name_}`);
    override initEvent = () => void calls.push('event');
    override initData = () => void calls.push('data');
  }
  const screen = complete(new Screen('Screen'));
  LoadingLayer.instance.addToLayer(screen);
  expect(calls).toEqual(['view field', 'event', 'data']);
  screen.dispose();
  // The second call must do nothing: `dispose` returns early once `destory` is set.
  screen.dispose();
  expect([screen.destory, screen.parent]).toEqual([true, null]);
  const gone = new Screen('Screen');
  // Disposed before it was complete, so `init` refuses to run the hooks and `calls` stays at
  // three.
  gone.dispose();
  complete(gone);
  expect(calls.length).toBe(3);
});

// `undefined` stands for a button that isn't shown. Flags of 0 fall back to both buttons, hence
// the same places as `YES | NO`.
test.each([
  [YES, [undefined, 148.5]],
  [YES | NO, [55, 242]],
  [0, [55, 242]],
])('buttons %i of the alert stand side by side', (flags, places) => {
  LoadingAlert.show('Well?', '', flags);
  const shown = ['cancelBtn', 'confirmBtn'].map((name) => login.part(name)?.x);
  expect(shown).toEqual(places.map((x) => (x === undefined ? x : expect.closeTo(x, 1))));
});

test('the newest question counts, and its answer comes with its values', async () => {
  const receiver = {};
  LoadingAlert.show('first', '', YES, () => heard('first'));
  LoadingAlert.show('second', '', YES | NO, heard, receiver, [1, 'two'], heard);
  expect([login.alert, login.part<Label>('titleLab')?.text]).toEqual(['second', 'Notice']);
  await login.tap('confirmBtn');
  expect(heard.mock.calls).toEqual([[1, 'two']]);
  expect(heard.mock.contexts).toEqual([receiver]);
  expect(login.alert).toBe('');
  // Has no callbacks, so cancelling it must leave `heard` at the single call from the second
  // question.
  LoadingAlert.show('third');
  await login.tap('cancelBtn');
  expect(heard).toHaveBeenCalledOnce();
});

test('popups lie above frames, whichever came first, and keep fingers off them', () => {
  const [frame, popup, backdrop] = ['frame', 'popup', 'backdrop'].map((name) =>
    Object.assign(new Rectangle(), { name, width: 496, height: 880, color: 1 }),
  );
  const layer = LoadingLayer.instance;
  // Kept low, so that the check at y 500 is about more than the popup's own area.
  popup.height = 100;
  layer.addToLayer(popup, 1);
  layer.addToLayer(frame);
  layer.addChildAt(backdrop, 0);
  // Children without a name drop out; the order of the three named here is what counts.
  const order = layer.children.map(({ name }) => name).filter(Boolean);
  expect(order).toEqual(['backdrop', 'frame', 'popup']);
  const under = () => login.stage.hitTest(200, 500);
  login.stage.layoutNow();
  expect(under()).not.toBe(frame);
  popup.removeFromParent();
  expect(under()).toBe(frame);
});

// The stage is 496 wide, so the button starts at 496 - 68 = 428. At 99 ms it is a tap and stays
// there; at 100 ms it no longer counts as one and slides to 456. Moved by -300, it lies at 128
// with the finger at 148, nearer to the left edge, and ends at 0.
test.each([
  [99, 0, true, 428],
  [100, 0, false, 456],
  [50, -300, false, 0],
])('held for %i ms and moved by %i the floating button closes the page: %s', async (ms, way, closes, x) => {
  const closed = vi.spyOn(platform, 'closeWebView').mockReturnValue(true);
  const button = new FloatButton();
  // `slide` takes the right edge from the width: 496 - 40 = 456.
  button.width = button.height = 40;
  login.stage.addChild(button);
  const [fingerX, fingerY] = [button.x + 20, button.y + 20];
  login.stage.touch('begin', fingerX, fingerY);
  clock.advance(ms);
  if (way) login.stage.touch('move', fingerX + way, fingerY);
  login.stage.touch('end', fingerX + way, fingerY);
  await login.advance(1000);
  expect([closed.mock.calls.length > 0, button.x]).toEqual([closes, x]);
  button.dispose();
});
