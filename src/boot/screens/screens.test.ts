/*
 * Puts the screens before the game through taps and a clock moved by hand, and checks what the
 * player is shown or asked. The tests with a view begin with startLogin, and the views made here
 * go through complete before they are used. Settings travel through shared objects, LoadingConst
 * and tavrel.urlParam, so a test writes them before it runs the code that depends on them. Time
 * passes only by advancing the clock, which makes counts of frames exact.
 */
import { expect, test, vi } from 'vitest';
import { Bitmap, type Button, clock, type Image, type List, Rect, Texture } from '#engine';
import { serve } from '#test/network';
import { startLogin } from '#test/startLogin';
import { complete } from '../base/viewHooks.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { PictureQueue } from '../login/PictureQueue.ts';
import type { ServerRecord } from '../records.ts';
import { tavrel } from '../tavrel.ts';
import { isOpenUserAgreement, isOpenUserAgreement2 } from './agreements.ts';
import { ChangeServerFrame } from './ChangeServerFrame.ts';
import { LinGenNoticeListView } from './LinGenNoticeListView.ts';
import { LingGenShowView } from './LingGenShowView.ts';
import { LoadingMeanEffect } from './LoadingMeanEffect.ts';
import { SelectServerFrame } from './SelectServerFrame.ts';

const PIXEL = Uint8Array.from([
  0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10, 0, 0, 0, 13, 73, 72, 68, 82, 0, 0, 0, 1, 0, 0, 0, 1,
]);

test('all servers stand in groups of a hundred, the newest first; a full one can only be looked at', async () => {
  const login = await startLogin();
  const servers: ServerRecord[] = Array.from({ length: 250 }, (_, i) => ({
    id: i + 1,
    aid: i + 1,
    an: `S${i + 1}`,
  }));
  // This flag makes S250 the one that can't take new roles. As the newest it stands at index 0 of
  // its group, and S249 at index 1 is the open one.
  servers[249].isCanCreate = true;
  const chosen: ServerRecord[] = [];
  // The request for the full list gets no answer of its own, so the reversed list handed over
  // below is the only one that arrives.
  login.world.faults.add({ path: '/client/all', kind: 'silent' });
  const frame = complete(new ChangeServerFrame([servers[4], servers[4]]));
  await login.settle();
  (frame as unknown as { __onGetCompleteHandler(reply: ServerRecord[]): void }).__onGetCompleteHandler(
    servers.toReversed(),
  );
  frame.show((server) => chosen.push(server));
  const names = () => (frame.serverList.dataProvider!.source as ServerRecord[]).map(({ an }) => an);
  // 250 servers need three groups, and the newest is named for its whole range although it ends at
  // 250. Just the last three entries are compared, so others may stand before them.
  expect(frame.serverGroupList.dataProvider!.source.slice(-3)).toEqual(['201-300', '101-200', '1-100']);
  // S5 was given twice to the constructor and is shown once.
  expect(names()).toEqual(['S5']);

  const choose = async (list: List, index: number) => {
    // The layout has to run first, or the list may have no renderer yet at the index to tap.
    login.stage.layoutNow();
    login.stage.tap(list.getRendererAt(index)!);
    await login.settle();
  };
  await choose(frame.serverGroupList, frame.serverGroupList.dataProvider!.length - 3);
  // The group 201-300 holds S201 to S250, which is 50 names, sorted down from the newest.
  expect([names()[0], names().at(-1), names().length]).toEqual(['S250', 'S201', 50]);
  await choose(frame.serverList, 0);
  expect(login.alert).toContain('no new roles');
  await login.tap('confirmBtn');
  await choose(frame.serverList, 1);
  expect(chosen).toEqual([servers[248]]);
  expect(frame.stage).toBeNull();
});

test('a closed server is not entered, unless the page is in debug mode', async () => {
  const login = await startLogin();
  const frame = complete(new SelectServerFrame());
  // State 2 is CLOSED. The server is marked as new as well, which shows that serverMark lets the
  // closed state win.
  frame.serverData = { id: 1, an: 'S1', s: 2, isNewArea: 1 };
  LoadingLayer.instance.addToLayer(frame);
  frame.updateServer();
  expect(frame.hotImg.source).toContain('close_server');
  await login.tap('startGameBtn');
  expect(login.alert).toContain('looked after');
});

// Each row gives the channel keys, then the two answers. The keys work together: kelb_yh alone
// asks on both screens, with h0053 only on the role screen, and with q12 on neither.
test.each([
  [{}, false, false],
  [{ zoneKey: 'kelb_yh' }, true, true],
  [{ zoneKey: 'kelb_bh' }, true, false],
  [{ snKey: 'h0053', zoneKey: 'kelb_yh' }, false, true],
  [{ snKey: 'q23', zoneKey: 'kelb_sq' }, true, false],
  [{ snKey: 'q12', zoneKey: 'kelb_yh' }, false, false],
])('%o: the server screen asks for agreement: %s, the role screen: %s', (params, server, role) => {
  tavrel.urlParam = params;
  expect([isOpenUserAgreement(), isOpenUserAgreement2()]).toEqual([server, role]);
});

test('where the channel wants it, the player agrees to both texts before entering', async () => {
  const login = await startLogin({ params: { zoneKey: 'kelb_yh' } });
  const { SelectRoleFrame } = await import('./SelectRoleFrame.ts');
  new SelectRoleFrame().show();
  // One consent followed by a refusal is not enough: entering still brings the alert. Afterwards
  // two more consents are needed, and then the button is gone.
  await login.tap('agreeBtn');
  await login.tap('refuseBtn');
  await login.tap('enterGameBtn');
  expect(login.alert).toContain('accept first');
  await login.tap('confirmBtn');
  await login.tap('agreeBtn');
  await login.tap('agreeBtn');
  expect(login.part<Button>('agreeBtn')).toBeUndefined();
});

// Without the phone setting the same turn takes twice the frames, 2 * 194 = 388, and ends at the
// same angle.
test.each([
  [true, 194],
  [false, 388],
])('the pointer rests at 353.1 degrees (phone: %s) after %i frames', async (phone, frames) => {
  const login = await startLogin();
  LoadingConst.IS_MOBILE = phone;
  const ended = vi.fn();
  const show = complete(new LingGenShowView(ended));
  LoadingLayer.instance.addToLayer(show);
  show.hasShow = true;
  show.showActive();
  const pointer = show.lotteryRoadBtn as Image;
  login.stage.tap(pointer);
  // The second tap must not start or speed up anything, or the count of frames below would differ.
  login.stage.tap(pointer);
  while (pointer.visible) clock.advance(1000 / 60);
  expect(show.frameCount).toBe(frames);
  expect(pointer.rotation % 360).toBeCloseTo(353.1);
  // The callback waits for about four seconds after the pointer has gone: not yet at 3900 ms, but
  // once by 4100 ms.
  await login.advance(3900);
  expect(ended).not.toHaveBeenCalled();
  await login.advance(200);
  expect(ended).toHaveBeenCalledOnce();
});

test('results roll by one line after another, and begin anew after the last', async () => {
  await startLogin();
  const list = complete(new LinGenNoticeListView());
  LoadingLayer.instance.addToLayer(list);
  list.contents = Array.from({ length: 7 }, (_, i) => String(i));
  // Sorted, because the order of the children need not be the order on the screen.
  const texts = () => list.children.map((line) => (line as unknown as { text: string }).text).sort();
  clock.advance((37 * 1000) / 60);
  expect(texts()).toEqual(['1', '2', '3', '4', '5', '6']);
  clock.advance((44 * 1000) / 60);
  expect(texts()).toEqual(['0', '2', '3', '4', '5', '6']);
});

test('each caller of the picture queue hears once, also when a picture is missing or asked for twice', async () => {
  const login = await startLogin();
  Object.assign(LoadingConst, { res_url: 'r/', LOCAL_ROUTE: 2 });
  // There is no answer for b.png, so its caller must hear false rather than wait.
  const asked = serve({ 'r/a.png?v=2': PIXEL, 'r/c.png?v=2': PIXEL });
  const queue = new PictureQueue();
  const heard: string[] = [];
  for (const [key, path] of ['a', 'b', 'a', 'c'].map((name) => [name, `${name}.png`]))
    queue.load(key, path, (texture) => heard.push(`${key} ${!!texture}`));
  await login.settle();
  queue.load('a', 'a.png', () => heard.push('again'));
  // The last entry is there without another settle, so a picture that is already loaded is
  // answered within the call itself.
  expect(heard).toEqual(['a true', 'b false', 'a true', 'c true', 'again']);
  // The screen behind may be asking for pictures of its own.
  expect(asked.filter((url) => /^r\/[abc]\.png/.test(url))).toEqual([
    'r/a.png?v=2',
    'r/b.png?v=2',
    'r/c.png?v=2',
  ]);
});

test('a sequence of frames keeps its speed, ends after its loops, and is cut from a strip', async () => {
  const login = await startLogin();
  const effect = login.stage.addChild(new LoadingMeanEffect());
  const strip = Texture.from({ width: 800, height: 50 });
  const frames = effect.getTextureArr(strip, 8)!;
  const ended = vi.fn();
  effect.addEventListener('complete', ended);
  effect.textureData(frames);
  effect.play(2);
  // Two loops of 8 frames are 16 steps. At about 100 ms a step, 1250 ms is step 12, which is frame
  // 12 - 8 = 4 of the second loop, and the end comes near 1600 ms, before the 1650 ms reached
  // below.
  await login.advance(1250);
  expect((effect.getChildAt(0) as Bitmap).texture).toBe(frames[4]);
  await login.advance(400);
  expect(ended).toHaveBeenCalledOnce();
  expect(effect.drawToTexture(new Bitmap(strip), new Rect(10, 0, 30, 20))).toMatchObject({
    width: 30,
    height: 20,
  });
  expect(effect.getTextureArr(undefined, 3)).toBeUndefined();
});
