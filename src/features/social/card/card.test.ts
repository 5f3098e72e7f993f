/*
 * Runs the card inside a started game and checks what its views show and which messages leave.
 * Some tests let the game's world answer, others feed an answer by hand with `game.receive`, where
 * 593 carries the record of a player and `clickuserid` says whose. `game.sent` collects outgoing
 * messages as arrays that start with the id, and is emptied before a step whose messages are
 * counted.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { townsfolk } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { tabsOf } from '#widgets/base/tabs';
import { CpMsgProxy } from '../../couple/core/CpMsgProxy.ts';
import { marriage, wed } from '../../couple/core/sample/couples.ts';
import type { BasicInfoView } from './BasicInfoView.ts';
import type { CollectionInfoView } from './CollectionInfoView.ts';
import type { GodWillView } from './GodWillView.ts';
import type { NineOtherView } from './NineOtherView.ts';
import type { PlayerInfoAlert } from './PlayerInfoAlert.ts';

/**
 * Id of the message that asks for another player's record, counted to see whether a card asked.
 */
const ASK = 30081;
/**
 * The answers fed by hand name this player by the same `uid`, 9.
 */
const MEI = { uid: 9, name: 'Mei', sex: 2 };

async function openCard(game: TestGame, player: object = MEI): Promise<PlayerInfoAlert> {
  const card = (await App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', player)) as PlayerInfoAlert;
  // The popup can be there before its first view, and callers go on to use `currView` at once.
  await game.until(() => card.currView, 'the first tab');
  return card;
}

async function showTab<View>(game: TestGame, card: PlayerInfoAlert, index: number): Promise<View> {
  card.showTab(index);
  // `currView` can still be the view of the earlier tab, so its class name is compared with the id
  // of the tab asked for.
  await game.until(() => card.currView?.constructor.name === tabsOf('PlayerInfoAlert')[index].id, 'the tab');
  return card.currView as View;
}

it('shows who somebody is, and asks again only when that is old', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  const other = game.world.game.createRole(1, 'Yun <b>', 2, { chapter: 30, vip: 4 });
  const card = await openCard(game, { uid: other.id, name: other.name });
  const view = card.currView as BasicInfoView;
  await game.until(() => view.gearList.dataProvider?.length === 10, 'the gear');
  expect(view.levelLab.text).toMatch(/^Lv\.\d+ · VIP 4/);
  expect([card.titleLab.text, view.wanxianRank.text]).toEqual([
    'Info',
    expect.stringMatching(/^Road: place \d+$/),
  ]);

  const asked = async (uid = other.id) => {
    game.sent.length = 0;
    await openCard(game, { uid });
    return game.sent.filter(([id]) => id === ASK).length;
  };
  const told = App.chat.playerInfoList[other.id].updateTime;
  // One second inside the limit: told + 300 is now + 1, which isn't below now, so nothing is
  // asked. With 301 the sum is now - 1, and the card asks.
  told.player = App.clock.serverSecond - 299;
  expect(await asked()).toBe(0);
  told.player = App.clock.serverSecond - 301;
  expect(await asked()).toBe(1);

  // Of himself the player knows each change.
  await asked(game.player.id);
  // For the player himself the limit is 0 and the comparison is strict, so an answer from the same
  // second would still count as new. The clock has to move on first.
  await game.advance(2000);
  expect(await asked(game.player.id)).toBe(1);
});

it('says nothing that has ended since the opener heard of it', async () => {
  const game = await startGame();
  const card = await openCard(game, { ...MEI, familyname: 'Nine Peaks', apid: StaticData.APPELL_CAP });
  const view = card.currView as BasicInfoView;
  const said = () => [view.familyLab.text, view.titleIcon.nameLab.text];
  expect(said()).toEqual(['Nine Peaks', 'Peerless']);
  // Empty values in the answer must beat the filled ones from the opener; falling back on those
  // would keep the old family and title on the card.
  game.receive(593, { clickuserid: 9, player: { name: 'Mei', familyname: '', apid: 0 } });
  expect(said()).toEqual(['Belongs to no family', '']);
});

it('tells at once of a wedding with the player, and of its end', async () => {
  const game = await startGame({ startAs: { chapter: 100 } });
  const friend = await game.friend();
  const card = await openCard(game, { uid: friend.player.id, name: friend.player.name });
  const { cpName } = card.currView as BasicInfoView;
  await game.advance(100);
  expect(cpName.isVisible).toBe(false);
  wed(game.player, friend.player.id);
  await game.advance(300);
  expect([cpName.isVisible, cpName.text]).toEqual([true, `Married to ${game.player.name}`]);
  // Sent as the friend, so the player's card has to learn of the divorce without a request of its
  // own.
  friend.does(() => CpMsgProxy.sendDivorce());
  await game.advance(300);
  expect(cpName.isVisible).toBe(false);
});

it('befriends and blocks, as far as the player may', async () => {
  const game = await startGame();
  await openCard(game);
  game.sent.length = 0;
  game.tap('friendBtn');
  expect([game.sent, App.msgtip.msgTxt.text]).toEqual([[], 'Reach chapter 8 to unlock this feature']);
  App.playerVo.chapter = 8;
  game.tap('friendBtn');
  // Two taps at chapter 8, one before this message and one after, lead to one request in all.
  game.receive(80, { 1189: { grade: 0, start: 0, end: 0 } });
  game.tap('friendBtn');
  expect(game.sent).toEqual([[30127, 1, null, null, 9]]);
  game.tap('shieldBtn');
  // Blocking waits for a yes. Once the player is on the list, the same button sends its other
  // message at once.
  game.tap('yesBtn');
  expect(game.sent.at(-1)).toEqual([30076, { uid: 9, name: 'Mei' }]);
  game.receive(71, { blacklist: [{ uid: 9, name: 'Mei' }] });
  game.tap('shieldBtn');
  expect(game.sent.at(-1)).toEqual([30194, 9]);
});

it('has a tab for whatever the game has, and refuses that of an empty collection', async () => {
  const game = await startGame();
  const kinds = vi.spyOn(TemplateManager.upgradeTempCate!, 'getSubTempByMasType');
  // Without kinds for any master, two tabs are left. The later mock gives each master one kind, so
  // the tabs behind such a check appear.
  kinds.mockReturnValue(undefined);
  const few = await openCard(game);
  expect(few.tabGroup?.children.filter(({ visible }) => visible).length).toBe(2);
  few.dispose();
  kinds.mockReturnValue({ 1: {} } as never);
  const card = await openCard(game);
  // Nothing is known of a collection yet, so the tab is refused and the first one stays.
  card.showTab(2);
  expect([card.tabIndex, App.msgtip.msgTxt.text]).toEqual([0, 'This player has nothing to show here']);

  // An unmarried player's answer counts as well.
  game.receive(593, {
    clickuserid: 9,
    card: { yx: { 1: 2, x: 1, 3: 4 }, yxup: { 1: 7 } },
    nsw: { star: { cap: 1, 2: 1 } },
    twr: { star: { 5: 3 } },
    godwillstage: [{ subtype: 2, grade: 1 }],
  });
  const cards = await showTab<CollectionInfoView>(game, card, 2);
  // `x` isn't a number, which leaves the ids 1 and 3. Card 1 has its 2 stars from `yx` and its
  // grade 7 from `yxup`.
  expect([cards.countLab.text, cards.cardList.dataProvider?.getItemAt(0)]).toEqual([
    'Cards: 2',
    { sontype: 1, grade: 7, starGrade: 2 },
  ]);
  const nine = await showTab<NineOtherView>(game, card, 4);
  // Both records give a row: the key 2 is found in `nsw` although `cap` is written before it.
  expect(nine.nineList.dataProvider?.length).toBe(2);
  const gods = await showTab<GodWillView>(game, card, 6);
  expect(gods.godList.dataProvider?.length).toBe(1);
  kinds.mockRestore();
});

it('shows how far made-up players have come, and to whom they are married', async () => {
  const game = await startGame({ startAs: { chapter: 100, day: 60, married: 3 } });
  const { realm } = game.player;
  const cardOf = async (uid: number) => {
    CpMsgProxy.sendAskForOthersInfo(String(uid));
    await game.until(() => !!App.chat.playerInfoList[uid], 'the card');
    return App.chat.playerInfoList[uid];
  };
  const best = await cardOf(townsfolk(realm)[0].id);
  const { cardInfo, childInfo, nineInfo, practiceInfo, godwillInfo } = best;
  // `Object.keys` works on lists and tables alike, so one check serves these four sections.
  const counts = [cardInfo.yx, childInfo.goTotalList, nineInfo.star, godwillInfo].map(
    (section) => Object.keys(section as object).length > 0,
  );
  expect([...counts, Number(practiceInfo.g_1) > 0]).toEqual([true, true, true, true, true]);
  // The marriage is checked from the other side: the partner's record has to name the player.
  const partner = await cardOf(marriage(game.player).partner);
  expect(partner.cpInfo.wifeName).toBe(game.player.name);
});
