import { afterEach, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App, provide } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GATE_EVENTS } from '#core/gates/gates';
import { ChatVO } from '#core/player/ChatVO';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { Label } from '#engine';
import { type Door, eventsOfAll, isThere } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import type { MapData } from '#scene/MapData';
import { visibleIn } from '#test/hour/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { tabEvents } from '#widgets/base/tabs';
import { BottomBtnBar } from './BottomBtnBar.ts';
import { FORMS } from './BottomGodPopUi.ts';
import { COLLECTIONS } from './BottomKnightPopUi.ts';
import { LATE } from './BottomPopUI.ts';
import { BottomToolsBar } from './BottomToolsBar.ts';
import { CONNECTIONS, ConnectionsBtnPopUI } from './ConnectionsBtnPopUI.ts';
import { isNineOpen } from './gates.ts';

const NINE = 1059;
const FAMILIES = 1041;

/**
 * Replaced by each test that starts or reloads a game; the helpers act on the latest one.
 */
let game: TestGame;
/**
 * Names that standIn has put on App, kept so that they can be removed again.
 */
const standIns = new Set<string>();

// Restoring mocks undoes spies only. What standIn provides are properties of App, which would
// otherwise reach the next test, so they are deleted by name.
afterEach(() => {
  vi.restoreAllMocks();
  for (const name of standIns) Reflect.deleteProperty(App, name);
  standIns.clear();
});

/** On a map, with screens for these ids. */
async function enter(...screens: string[]): Promise<BottomToolsBar> {
  game = await startGame();
  // The loader's promise never settles: the screen is registered, which is what the buttons ask,
  // but it never arrives.
  for (const screen of screens) App.uiset.addFrame(screen, () => new Promise(() => {}));
  App.scene.watched = false;
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  return BottomToolsBar.instance;
}

/** Answers for features that don't stand yet. */
function standIn(services: Record<string, object>): void {
  // Names are noted before they are provided, so the cleanup knows them even if providing fails.
  for (const name of Object.keys(services)) standIns.add(name);
  provide(Object.fromEntries(Object.entries(services).map(([name, service]) => [name, () => service])));
}

const { dispatch } = DispatcherManager;

// Follows the whole round trip: a tap brings the skill row and stops the automatic casting, a
// second tap brings the features back and starts it again.
it('changes between features and skills, and leaves the skills to whoever casts them', async () => {
  const bar = await enter();
  const { instance: ai } = PlayerSKillAI;
  const buttons = BottomBtnBar.instance;
  expect([ai.auto, bar.skillList.length, bar.skillList[0].stage]).toEqual([true, 6, null]);
  await game.advance(500);
  // The resting place is read only after the entrance has had time to end, as the last line
  // compares with it.
  const place = buttons.y;

  game.tap(bar.switchBtn);
  const row = App.layer.uiLayer.getChildAt(0);
  // The bar is in this state already. Setting it again must neither toggle it nor build a second
  // row, hence the comparison with the same child.
  bar.barState = BottomToolsBar.skill;
  expect([ai.auto, bar.isopen, buttons.parent, App.layer.uiLayer.getChildAt(0)]).toEqual([
    false,
    true,
    null,
    row,
  ]);
  expect(bar.skillList[0].stage).not.toBeNull();

  game.tap(bar.switchBtn);
  // Straight after the tap the buttons are back but still at the lower edge; they need the next
  // 500 ms to slide to their place.
  expect([ai.auto, bar.isopen, row?.parent, buttons.y]).toEqual([true, false, null, bar.height]);
  await game.advance(500);
  expect(buttons.y).toBe(place);
});

// Reloads twice, because both choices must be kept: fighting by hand, then the return to
// automatic.
it('remembers on this device who fights by hand', async () => {
  const arrive = async () => {
    App.scene.enterWorld();
    await game.advance(1000);
    return BottomToolsBar.instance;
  };
  game = await startGame({ startAs: { chapter: 10 } });
  game.tap((await arrive()).switchBtn);
  game = await startGame({ reload: game });
  const bar = await arrive();
  expect([bar.barState, bar.autoAttack]).toEqual([BottomToolsBar.skill, false]);
  game.tap(bar.switchBtn);
  game = await startGame({ reload: game });
  expect((await arrive()).autoAttack).toBe(true);
});

it('doubles the pace of the fight, and gives the normal one back', async () => {
  const bar = await enter();
  const pace = () => [StaticData.PLAY_ROLE_INTERVAL, GConfig.SKILL_FAST, bar.playBtn.label];
  // Taken before the first tap, so the second one is measured against the real starting values and
  // not against constants.
  const normal = pace();
  game.tap(bar.playBtn);
  expect(pace()).toEqual([40, 2, Language.getString('addsp_1')]);
  game.tap(bar.playBtn);
  expect(pace()).toEqual(normal);
});

// Only the talisman screen is registered, so soulBtn stays hidden even when the chapter is
// reached.
it('shows only buttons that lead somewhere, and says while they are away that one of them waits', async () => {
  const bar = await enter(UIConst.TALISMAN);
  const { talismanBtn, soulBtn } = BottomBtnBar.instance;
  expect([talismanBtn.visible, soulBtn.visible]).toEqual([false, false]);
  App.playerVo.chapter = StaticData.MOUNT_CH;
  // Setting the chapter alone tells nobody; the buttons look again on this event.
  dispatch(GEvent.CHAPTER_CHANGE);
  await game.advance(100);
  expect([talismanBtn.visible, soulBtn.visible]).toEqual([true, false]);
  // Rules begin to exist as they are asked.
  expect(RedPointUtils.checkMountRedPoint()).toBe(false);
  const rule = vi.spyOn(RedPointUtils, 'checkMountRedPoint').mockReturnValue(true);
  // With the skills in front the feature buttons are away, so their dot has to appear on
  // switchBtn.
  bar.barState = BottomToolsBar.skill;
  const lit = async () => {
    dispatch(GEvent.GOODS_UPDATE, []);
    await game.advance(100);
    return bar.switchBtn.icon !== null;
  };
  expect(await lit()).toBe(true);
  rule.mockReturnValue(false);
  expect(await lit()).toBe(false);
});

it('calls to the talismans no longer once the reward of their war order is taken', async () => {
  await enter(UIConst.TALISMAN);
  App.playerVo.chapter = StaticData.MOUNT_CH;
  RedPointUtils.checkMountRedPoint();
  const rule = vi.spyOn(RedPointUtils, 'checkMountRedPoint').mockReturnValue(true);
  // Takes the event as a parameter, to show that the dot goes out on FUNNY_USER_UPDATE alone,
  // without another GOODS_UPDATE.
  const litAfter = async (event: string) => {
    dispatch(event, []);
    await game.advance(100);
    return BottomBtnBar.instance.talismanBtn.icon !== null;
  };
  expect(await litAfter(GEvent.GOODS_UPDATE)).toBe(true);
  rule.mockReturnValue(false);
  expect(await litAfter(GEvent.FUNNY_USER_UPDATE)).toBe(false);
});

it('hears all that lights a page behind its buttons', async () => {
  await enter();
  const { FLASH, GOD_WILL, NINE_IMMORTAL, KNIGHT, CPFRAME } = UIConst;
  const { flashBtn, godGeneralBtn } = FORMS;
  const { knightBtn, hallowsBtn } = COLLECTIONS;
  const doors: [frame: string, door: Door][] = [
    [FLASH, flashBtn],
    [GOD_WILL, godGeneralBtn],
    [NINE_IMMORTAL, LATE.nineBtn],
    [KNIGHT, knightBtn],
    ['HallowsFrame', hallowsBtn],
    [CPFRAME, CONNECTIONS.cpBtn],
  ];
  // Collects the events that a screen's tabs listen to and its door doesn't. A dot behind such an
  // event would light inside while the button stays dark. On failure the list names what is
  // absent.
  const unheard = doors.flatMap(([frame, door]) => {
    const heard = new Set<string>([...eventsOfAll({ door }), ...GATE_EVENTS]);
    return tabEvents(frame).filter((event) => !heard.has(event));
  });
  expect(unheard).toEqual([]);
});

it.each([
  { day: 4, vip: 0, shown: ['godRankBtn'] },
  { day: 5, vip: 0, shown: ['nineBtn'] },
  { day: 1, vip: StaticData.NINE_VIP, shown: ['nineBtn'] },
])('shows the god rank until the nine immortals come: $day, $vip', async ({ day, vip, shown }) => {
  await enter(UIConst.NINE_IMMORTAL);
  // currPro 3 makes isGodRankOpen true without VIP or chapter. The god rank thus stays open in all
  // rows, and what hides it in the last two is the arrival of the nine.
  standIn({ funny: { godRankVo: { isProcessing: true } }, godRank: { info: { currPro: 3 } } });
  vi.spyOn(DateUtil, 'getDayNumber2').mockReturnValue(day);
  App.playerVo.vipGrade = vip;
  // The day or the VIP grade isn't enough: isNineOpen also asks this switch.
  game.receive(Incoming.CommonMsgProxy.switch, { [NINE]: { grade: 0 } });
  const bar = BottomBtnBar.instance;
  bar.checkNineBtn();
  expect((['nineBtn', 'godRankBtn'] as const).filter((name) => bar[name].visible)).toEqual(shown);
});

// FriendFrame isn't registered, so three buttons are laid out, not four.
it('opens those whom the player belongs to in a grid that always fits', async () => {
  await enter(UIConst.FAMILY, UIConst.CPFRAME, UIConst.MARTIALART);
  vi.spyOn(App.player, 'isDisplaySanJie').mockReturnValue(true);
  vi.spyOn(App.godScript, 'checkOpenCP').mockReturnValue(true);
  game.receive(Incoming.CommonMsgProxy.switch, { [FAMILIES]: { grade: 0 } });
  const open = (x: number) => {
    const {
      columnNum,
      rowNum,
      width,
      height,
      x: left,
    } = App.ui.popup(null, ConnectionsBtnPopUI, null, { x, y: 730 });
    return [columnNum, rowNum, width, height, left];
  };
  // At 400 one column ends at 490, while three would reach 618. At 100 three columns end at 318.
  // At 480 even one column would reach 570, so it moves left to 406 and ends at 496, the width of
  // the bar.
  expect(open(400)).toEqual([1, 3, 90, 231, 400]);
  expect(open(100)).toEqual([3, 1, 218, 103, 100]);
  expect(open(480)).toEqual([1, 3, 90, 231, 406]);
});

it('keeps all that players collect behind one button, which comes with the first of it', async () => {
  App.playerVo.chapter = 1;
  await enter(UIConst.KNIGHT, UIConst.ANIMALS);
  const bar = BottomBtnBar.instance;
  const open = vi.spyOn(App.ui, 'openMain').mockReturnValue(true);
  await game.advance(500);
  // Registered screens alone don't bring the button; nothing behind it is open in chapter 1.
  expect(bar.knightBtn.visible).toBe(false);

  // Rules begin to exist as they are asked.
  expect(RedPointUtils.checkAnimalsEnterRedPoint()).toBe(false);
  vi.spyOn(RedPointUtils, 'checkAnimalsEnterRedPoint').mockReturnValue(true);
  App.playerVo.chapter = 400;
  game.receive(Incoming.CommonMsgProxy.switch, { 1146: { grade: 0 } });
  dispatch(GEvent.ANIMALS_UPGRADE);
  await game.advance(100);
  expect(bar.knightBtn.icon).not.toBeNull();
  await game.press('knightBtn');
  await game.press('animalsBtn');
  expect(open.mock.calls).toEqual([[UIConst.ANIMALS]]);
  // The choice goes with the tap, and the bar stays.
  expect([game.part('animalsBtn'), bar.destory, bar.parent === null]).toEqual([undefined, false, false]);

  // What has opened is told one after the other.
  const words = Language.getString('news_opened', bar.knightBtn.label);
  const isTold = () =>
    visibleIn(App.announcements.line).some((part) => part instanceof Label && part.text === words);
  // Other news may come first, so this waits up to 30 * 500 ms = 15 s of game time and stops as
  // soon as the words are seen.
  for (let waits = 0; waits < 30 && !isTold(); waits++) await game.advance(500);
  expect(isTold()).toBe(true);
});

it.each([
  { day: 6, chapter: 6, vip: 0 },
  { day: 2, chapter: 60, vip: 0 },
  { day: 1, chapter: 10, vip: StaticData.NINE_VIP },
])('offers no way that would refuse the player: day $day, chapter $chapter', async (startAs) => {
  game = await startGame({ startAs });
  const refused = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  vi.spyOn(App.ui, 'open').mockReturnValue(true);
  const tables = [FORMS, COLLECTIONS, CONNECTIONS, ...(isNineOpen() ? [LATE] : [])];
  // Doors that aren't shown can't be tapped, so only those that are there must open without a
  // refusal.
  const doors = tables.flatMap((table) => Object.values<Door>(table)).filter(isThere);
  for (const { open } of doors) typeof open === 'function' && open();
  // Without this an empty list of doors would pass the test.
  expect(doors.length).toBeGreaterThan(1);
  expect(refused.mock.calls).toEqual([]);
});

// The first row has two unread chats and expects the earlier tab, 1. In the third the family chat
// is unread but the player has no family, so the result is 0.
it.each([
  { unread: ['isLocalChatHaveUnreadMsg', 'isFamilyHaveUnreadMsg'], tab: 1 },
  { unread: ['isFamilyHaveUnreadMsg'], isJoin: true, tab: 3 },
  { unread: ['isFamilyHaveUnreadMsg'], isJoin: false, tab: 0 },
  { unread: ['isMarryHaveUnreadMsg'], tab: 5 },
  { unread: ['isSectHaveUnreadMsg'], tab: 6 },
])('opens the chat where something is new: $tab', async ({ unread, isJoin = true, tab }) => {
  const bar = await enter(UIConst.CHAT);
  App.playerVo.chapter = StaticData.CHAT_FRAME_CH;
  const open = vi.spyOn(App.ui, 'openMain').mockReturnValue(true);
  for (const name of unread) Object.assign(App.chat, { [name]: () => true });
  // Marriage and sect are given in every row, so for them the unread flag alone decides; only the
  // family varies.
  standIn({ family: { info: { isJoin } }, cp: { isMarried: true }, martialArt: { info: { fid: 1 } } });
  // Name and text carry signs that look like markup and placeholders. The bar must show them as
  // typed.
  dispatch(
    GEvent.CHAT_UPDATE,
    Object.assign(new ChatVO(), { uid: 5, name: '<b>[count]</b>', text: 'Hello {}' }),
  );
  await game.advance(100);
  expect([bar.chatBtn.icon !== null, bar.chatLab1.text]).toEqual([tab > 0, '<b>[count]</b>: Hello {}']);
  game.tap(bar.chatBgImg);
  // The chat opens even with nothing unread, then with tab 0.
  expect(open.mock.calls).toEqual([[UIConst.CHAT, tab]]);
});

it('does not repeat what the player does not want to hear', async () => {
  const bar = await enter();
  // Both speakers are called Mei, so only the uid can tell them apart.
  const say = (uid: number, text: string) =>
    game.receive(Incoming.ChatMsgProxy.chatInfo, [{ op: 2, uid, name: 'Mei', text }]);
  const block = (uid: number) =>
    game.receive(Incoming.ChatMsgProxy.resultinstall, { blacklist: [{ uid, name: 'Mei' }] });
  say(5, 'Tea?');
  block(6);
  say(6, 'Buy now!');
  expect(bar.chatLab1.text).toBe('Mei: Tea?');
  // Blocking also works backwards: the line already shown goes, and with nothing left to show the
  // chat group hides.
  block(5);
  expect([bar.chatLab1.text, bar.chatGroup.visible]).toEqual(['', false]);
});
