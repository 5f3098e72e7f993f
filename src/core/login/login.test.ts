/*
 * Runs the log-in services inside a game that is started anew before each test. Scene and platform
 * are small objects given to `provide`; members they lack fall back to the answers given to
 * `neighbour`. The tests call the managers directly, then look at what was sent, opened or left in
 * the templates.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { modifyUpgrade } from './modifyUpgrade.ts';

let game: TestGame;
const scene = { sceneType: 0 };
const shell = vi.fn();

beforeEach(async () => {
  game = await startGame();
  shell.mockClear();
  provide({
    scene: () => scene,
    tavrelSDK: () => ({ sendToIOS: shell }),
  });
  scene.sceneType = 0;
});

test('the first requests wait for the log-in and the chapter map, and go once', () => {
  const { sendBulletinInfo } = Outgoing.CommonMsgProxy;
  App.playerVo.chapter = StaticData.SHOW_BULLETIN_CH;
  // Drops what the start itself sent, so that only requests of this test count.
  game.sent.length = 0;
  const asked = () => game.sent.filter(([id]) => id === sendBulletinInfo).length;
  App.login.sendLoginData();
  App.common.sendOver = true;
  // The scene is still 0, so the shell gets its message while the bulletin request stays back.
  App.login.__sendOverHandler();
  expect(asked()).toBe(0);
  expect(shell).toHaveBeenCalledWith('{"key":"ver","data":"0"}');
  scene.sceneType = 1;
  App.login.__fristSceneOverHandler();
  App.login.__fristSceneOverHandler();
  expect([asked(), App.login.isSend]).toEqual([1, true]);
});

test('screens that wait open one by one, the weightiest first; what may not open keeps nobody waiting', async () => {
  const opened: unknown[] = [];
  const seen = () => App.ui.getExistUIFrame()?.id;
  // Weighs 0 yet comes first, since nothing is open when it is registered. The others then queue
  // as 7, 5, 1, and `NoSuchFrame` is passed over at the first close.
  App.loginPop.registeFrame(UIConst.ROLE);
  // Its code is still on the way.
  App.loginPop.registeFrame(UIConst.SETNAME, 0, 1);
  App.loginPop.registeFrame('NoSuchFrame', 0, 7);
  App.loginPop.registeFrame(UIConst.BAG, 0, 5);
  for (let screen = 0; screen < 3; screen++) {
    opened.push(await game.until(seen, 'the next screen'));
    App.ui.closeAll();
  }
  expect(opened).toEqual([UIConst.ROLE, UIConst.BAG, UIConst.SETNAME]);
});

test('the configuration can take parts of a growth away and change single grades', () => {
  const { upgradeTempCate: index } = TemplateManager;
  const table = (sub: number) => index.getSubTempByMasType(987)?.[sub];
  index.setup({ 987001000001: { tid: 987001000001 }, 987002000001: { tid: 987002000001 } } as never);
  const skins = { stempDict: { 1: {}, 2: {} } };
  provide({ imm: () => ({ getImmTypeBySkinType: () => 9, getImmInfoByType: () => skins }) });
  // The third id has no template, so its change is skipped and no part 3 appears.
  modifyUpgrade({
    987001000001: { op_type: 1 },
    987002000001: { op_type: 2, cost: '7,1' },
    987003000001: { op_type: 2, cost: '8,1' },
  });
  expect(Object.keys(index.getSubTempByMasType(987)!)).toEqual(['2']);
  expect(table(2)?.[1]).toMatchObject({ cost: '7,1' });
  expect(skins.stempDict).toEqual({ 2: {} });
});
