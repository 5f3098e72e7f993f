/*
 * Tests the rank screen from two sides. The first group feeds it messages by hand and watches what
 * it asks for, shows and opens; the last one lets the sample world fill the lists and checks
 * ranks, gaps and titles. Between them stands a table of bar widths. The running game is kept in
 * `game`, which the cases set before they use it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { RankVO } from '#core/ranks/records';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { barWidth } from './RankAlert.ts';
import type { RankFrame } from './RankFrame.ts';
import type { RankItemRenderer } from './RankItemRenderer.ts';
import type { RankListView } from './RankListView.ts';
import { RANK_LISTS } from './rankLists.ts';

/**
 * In milliseconds, as moveBy takes them.
 */
const DAY = 86_400_000;
const ASK = Outgoing.RankMsgProxy.getRankList;
const RANKING = Incoming.RankMsgProxy.rankUpdateData;
const SWITCHES = 80;
const MAGIC = 45;

let game: TestGame;
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Scores fall with the rank: the first has 99, the third 97.
 */
const player = (rank: number, more: Partial<RankVO> = {}): RankVO => ({
  uid: rank,
  name: `P${rank}`,
  rank,
  score: 100 - rank,
  ...more,
});
/**
 * Takes what was sent out of the record, so a call tells of the requests since the last one.
 */
const asked = () => game.sent.splice(0).flatMap(([id, type]) => (id === ASK ? [type] : []));
const viewOf = (frame: RankFrame) => frame.currView as RankListView;

describe('with a server that only hears', () => {
  beforeEach(async () => {
    game = await startGame();
    App.playerVo.chapter = StaticData.RANK_CH;
  });

  it('asks for each list once while it is open, and for the gear with the first one', async () => {
    const frame = await game.open<RankFrame>(UIConst.RANK);
    expect(asked()).toEqual([RankType.grade, RankType.rank_equip]);
    // Four changes of tab send a single request, since a list that was asked for is not asked for
    // again.
    for (const tab of [1, 0, 1, 5]) frame.showTab(tab);
    expect(asked()).toEqual([RankType.cap]);
    App.ui.closeAll();
    // Chooses the tab for the next opening, and is back at 0 once that frame has closed.
    App.rank.selectBtn = 1;
    expect((await game.open<RankFrame>(UIConst.RANK)).tabIndex).toBe(1);
    // The memory of what was asked ends with the frame, so a new one asks for the same lists
    // again.
    expect(asked()).toEqual([RankType.cap, RankType.rank_equip]);
    App.ui.closeAll();
    expect(App.rank.selectBtn).toBe(0);
  });

  it('has the magic list only while its switch is on', async () => {
    const magic = RANK_LISTS.findIndex(({ type }) => type === RankType.rank_magic);
    const frame = await game.open<RankFrame>(UIConst.RANK);
    frame.showTab(magic);
    // With the switch off, the change of tab is refused and the first tab stays.
    expect(frame.tabIndex).toBe(0);
    game.receive(SWITCHES, { [MAGIC]: { grade: 0, start: 0, end: 0 } });
    frame.showTab(magic);
    expect(frame.tabIndex).toBe(magic);
  });

  it('shows the first one with the companion whose list it is, vacant places, and whom a tap asks about', async () => {
    const pets = RANK_LISTS.findIndex(({ type }) => type === RankType.rank_pet);
    const frame = await game.open<RankFrame>(UIConst.RANK, pets);
    // Rank 2 is left out on purpose, to make a vacant place between the two.
    const list = [player(1, { pet: 'fox_2', vip: 3 }), player(3)];
    // Belongs to another list, so its leader must not appear in this view.
    game.receive(RANKING, { type: RankType.cap, list: [player(1, { name: 'Other' })] });
    game.receive(RANKING, { type: RankType.rank_pet, list, order: 3, score: 97 });
    // Makes the layout happen now, so that the rows can be read from the list below.
    game.stage.layoutNow();
    const { firstPlace, rankList, myRankLab } = viewOf(frame);
    const shown = vi.spyOn(firstPlace.companionView, 'show');
    // Sent a second time because the spy was set after the first message had been drawn.
    game.receive(RANKING, { type: RankType.rank_pet, list, order: 3, score: 97 });
    expect(shown).toHaveBeenLastCalledWith({ beast: `fox_2${StaticData.SEX_BOY}` });
    expect([firstPlace.nameLab.text, firstPlace.vipLab.text, myRankLab.text]).toEqual([
      'P1',
      'VIP 3',
      'My rank: 3',
    ]);
    const rows = rankList.children as unknown as RankItemRenderer[];
    expect(rows.map(({ nameLab }) => nameLab.text)).toEqual(['P1', 'Vacant', 'P3']);

    const card = vi.spyOn(App.ui, 'popupByName').mockResolvedValue(null);
    game.tap(firstPlace.figureBtn);
    // Three heads are tapped, but the vacant one opens no card. With the leader's figure that
    // makes the uids 1, 1 and 3.
    for (const { headCell } of rows) game.tap(headCell);
    expect(card.mock.calls.map(([owner, name, entry]) => [owner, name, (entry as RankVO).uid])).toEqual(
      [1, 1, 3].map((uid) => [UIConst.CHAT, 'PlayerInfoAlert', uid]),
    );
  });

  it('compares the player with the first one of every list that has come', async () => {
    const frame = await game.open<RankFrame>(UIConst.RANK);
    const popup = vi.spyOn(App.ui, 'popup');
    game.tap(viewOf(frame).rankBtn);
    // No list has come yet, so there is nothing to compare and no popup.
    expect(popup).not.toHaveBeenCalled();
    game.receive(RANKING, { type: RankType.grade, list: [player(1)], score: 5 });
    // A score of 0 must not drop the list from the comparison.
    game.receive(RANKING, { type: RankType.cap, list: [player(1)], score: 0 });
    game.tap(viewOf(frame).rankBtn);
    expect(popup.mock.calls[0][2]).toMatchObject([
      { desc: 'Level', rankData: 5, oname: 'P1', otherData: 99 },
      { desc: 'Power', rankData: 0 },
    ]);
  });
});

// Having nothing draws no bar, while 1 beside 1000 still gets a visible 11.2. Twice as much as the
// other, or something beside 0, fills the bar to 174, the BAR of the skin.
it.each([
  [0, 100, 0],
  [1, 1000, 11.2],
  [50, 100, 112],
  [200, 100, 174],
  [5, 0, 174],
])('draws %i beside %i in a bar of %i', (own, other, width) => {
  expect(barWidth(own, other)).toBe(width);
});

describe('in the sample world', () => {
  it.each([2, 40])('fills every list on day %i, with somebody missing in each', async (day) => {
    game = await startGame({ startAs: { day, chapter: 30 } });
    for (const { type, companion } of RANK_LISTS) {
      App.socket.sendArgs(ASK, type);
      await game.advance(100);
      const { list, order, score } = App.rank.getData(type)!;
      const places = list.map(({ rank }) => rank);
      // The arena keeps a place for everybody who fights there.
      const isVacant = Math.max(...places) > places.length || type === RankType.rank_arena;
      // A highest rank above the number of players proves a gap: with ranks 1, 2 and 4, 4 is more
      // than 3.
      expect([type, list.length > 10, isVacant]).toEqual([type, true, true]);
      // Rank and score belong together: the player has both or neither.
      expect(!!order).toBe(!!score);
      // The leader needs a companion to show in the lists that have one.
      if (companion) expect(list[0][companion]).toBeTruthy();
    }
  });

  it('ranks players by what they have, and gives the first one a title for as long as he leads', async () => {
    game = await startGame({ startAs: { day: 40, chapter: 300 } });
    expect(role(game.player).grade).toBeGreaterThan(300);
    // Done before the lists are asked for, so that the answers already count it.
    deed(game.player, Deed.HARM, 10 ** 9);
    for (const type of [RankType.grade, RankType.cap, RankType.rank_equip, RankType.faction_boss]) {
      App.socket.sendArgs(ASK, type);
      await game.advance(100);
      expect([type, App.rank.getData(type)?.order]).toEqual([type, 1]);
    }
    const isTitled = () => TemplateManager.getAppellTempById(StaticData.APPELL_GRADE)?.isact;
    expect(isTitled()).toBe(1);
    game.player.game.moveBy(8 * DAY);
    await game.advance(1000);
    // Eight days on, the player still leads and must have kept the title.
    expect(isTitled()).toBe(1);
    // Takes the lead away by dropping the grade; the title is then awaited to end after another
    // eight days.
    role(game.player).grade = 1;
    game.player.game.moveBy(8 * DAY);
    await game.until(() => !isTitled(), 'the end of the title');
  });

  it('calls the first one on a stage of the practice by its title, for as long as he leads', async () => {
    game = await startGame({ startAs: { day: 10, chapter: 300 } });
    const { stageInfo } = game.player.slice('magicPractice', () => ({
      stageInfo: {} as Record<number, object>,
    }));
    // Gives the player a result on a single stage, enough to lead one of the practice lists.
    stageInfo[5] = { act: 1, use: 1, g: { 1: 900 }, gp: {} };
    App.socket.sendArgs(ASK, 'rank_mxxxmain_2');
    await game.advance(100);
    const titled = () =>
      StaticData.MAGIC_PRACTICE_APPELL.map((title) => TemplateManager.getAppellTempById(title)?.isact);
    // Of the four titles the second alone is active, and it must still be so eight days later.
    expect(titled()).toEqual([0, 1, 0, 0]);
    game.player.game.moveBy(8 * DAY);
    await game.advance(1000);
    expect(titled()).toEqual([0, 1, 0, 0]);
  });
});
