/*
 * Tests the rose feast from two sides. The first group feeds the client messages by hand and reads
 * game.sent, so it checks what is shown and what is asked for. The second runs against the sample
 * server, where roses, scores, records and mails really change. Both share the game variable,
 * which a test or its setup must fill before the helpers below are used.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { BagCondition } from '#activities/records';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { charmRank, charmScore } from './activities.ts';
import type { CharmFrame } from './CharmFrame.ts';
import { CharmMsgProxy } from './CharmMsgProxy.ts';
import type { CharmPlaceItem } from './CharmPlaceItem.ts';
import type { CharmRankPopUi } from './CharmRankPopUi.ts';
import type { CharmRankSelectItem } from './CharmRankSelectItem.ts';
import type { CharmRankView } from './CharmRankView.ts';
import type { CharmRecordItem } from './CharmRecordItem.ts';
import type { CharmRecordPopUi } from './CharmRecordPopUi.ts';
import type { CharmScoreItem } from './CharmScoreItem.ts';
import { CharmScorePopUi } from './CharmScorePopUi.ts';
import { CharmOp, VACANT } from './records.ts';
import { ROSE } from './sample/prizes.ts';

const { CharmMsgProxy: In } = Incoming;
const { sendSendCharm } = Outgoing.CharmMsgProxy;
const RANKING = Incoming.RankMsgProxy.generalRankUpdate;
const OTHER = 77;
const LAST_DAY = 12;

let game: TestGame;
// Without this the faked goods count and the silenced alert would leak into the tests that follow.
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Layout has to run first, so that the list has made its rows for the newest data. The row type is
 * the caller's claim and is not checked.
 */
const rowsOf = <Row>(list: List) => {
  game.stage.layoutNow();
  return list.children as unknown as Row[];
};
/**
 * One bag for each condition, in the order given.
 */
const needs = (...conditions: BagCondition[]) =>
  conditions.map((condition) => ({ conditionList: [condition] }));
/**
 * Empties game.sent as it reads, so a call sees just what was sent since the last one; messages of
 * other kinds are dropped with the rest.
 */
const requests = () => game.sent.splice(0).filter(([id]) => id === sendSendCharm);
/**
 * Plays the server's answer for the receivers' ranking, with the player unplaced and at 12 points.
 */
const rank = (...entries: object[]) =>
  game.receive(RANKING, { rankType: RankType.ROSE_CHARM_ROUGE_RANK, rank: entries, myrank: 0, myscore: 12 });
/**
 * The popup opened last is the topmost child of the layer.
 */
const popupOf = <Popup>() => App.layer.topLayer.children.at(-1) as Popup;
/** What a tap shows over the frame. */
const lastPopup = <Popup>(popup: { mock: { results: { value: unknown }[] } }) =>
  popup.mock.results.at(-1)?.value as Popup;

describe('with a server that only hears', () => {
  beforeEach(async () => {
    game = await startGame();
    // Three bags: 5,000 points for place 1, 800 for place 1 of the second list, and 100 for places
    // down to 10 in either list.
    await runActivity(game, charmRank, {
      bagList: needs(
        { value: 1, p1: 5000, p2: 1 },
        { value: 1, p1: 800, p2: 2 },
        { value: 10, p1: 100, p2: 0 },
      ),
    });
  });
  const open = async () => (await game.open<CharmFrame>('CharmFrame')).currView as CharmRankView;

  // Place 4 has no bag of its own and falls under the one that reaches to place 10, so it asks for
  // 100.
  it('knows what each place asks for', () => {
    const { charm } = App;
    expect([charm.getRankScore(1, 1), charm.getRankScore(1, 2), charm.getRankScore(4, 1)]).toEqual([
      5000, 800, 100,
    ]);
    // Place 11 lies beyond the last bag and gives 0, as does a ranking whose activity is not
    // running.
    expect([charm.getRankScore(11, 1), charm.getRankScore(1, 1, 20227), charm.levelId]).toEqual([0, 0, 4700]);
  });

  it('has a place for every entry, and says what the vacant ones ask for', async () => {
    const view = await open();
    rank(
      {
        uid: OTHER,
        name: 'Su Ling',
        rank: 1,
        score: 6000,
        assistNum: 3,
        itemData: [{ uid: 5, name: 'Mei' }],
      },
      { uid: 78, name: 'Bao', rank: 2, score: 300 },
      { uid: 79, name: 'Hong', rank: 4, score: 120 },
      { rank: VACANT, head: 0 },
    );
    const others = rowsOf<CharmPlaceItem>(view.rankList);
    // Nobody was sent for place 3, so a vacant row is put between 2 and 4. Place 1 is missing here
    // because it is shown apart.
    expect(others.map(({ nameLab }) => nameLab.text.split('\n')[0])).toEqual(['Bao', 'Vacant', 'Hong']);
    expect([others[1].nameLab.text, others[1].roseBtn.visible]).toEqual([
      'Vacant\nNeeds 100 points\n',
      false,
    ]);
    // Mei came without a score and counts as 0; the free slot beside her asks for what the second
    // list demands.
    expect(rowsOf<CharmPlaceItem>(view.fansList).map(({ nameLab }) => nameLab.text)).toEqual([
      'Mei\nGave 0',
      'Vacant\nNeeds 800 points',
    ]);
    expect([view.firstPlace.nameLab.text, view.firstPlace.noteLab.text, view.sendBtn.visible]).toEqual([
      'Su Ling',
      'Fans 3',
      true,
    ]);
    // Nothing new leaves the first place as it was.
    rank();
    expect([view.firstPlace.nameLab.text, view.myValueLab.text]).toEqual(['Su Ling', 'My charm: 12']);
    // With nobody in first place there is no one to give roses to, so the button goes.
    rank({ rank: VACANT });
    expect([view.firstPlace.noteLab.text, view.sendBtn.visible]).toEqual([
      '5,000 charm needed for place 1',
      false,
    ]);
  });

  it('shows roses to all, and has only who gave them tell of it', () => {
    const shown = () => App.layer.topLayer.children.length;
    const before = shown();
    // Somebody else's gift adds one thing to the layer and sends nothing.
    game.receive(In.message1234, { uid: OTHER, accept: 'Mei', count: 1, type: 1 });
    expect([shown() - before, game.sent]).toEqual([1, []]);
    // The same message with the player's own uid is shown too, but now the client also sends words
    // about it.
    game.receive(In.message1234, { uid: App.playerVo.uid, accept: 'Mei', count: 99, type: 2 });
    expect(shown() - before).toBe(2);
    expect(JSON.stringify(game.sent)).toContain('Mei received 99 x Red Rose');
  });

  it('gives as many roses as the player has, and says where to get more', async () => {
    const view = await open();
    rank({ uid: OTHER, name: 'Su Ling', rank: 1, score: 6000 });
    const popup = vi.spyOn(App.ui, 'popup');
    game.tap(view.sendBtn);
    const giving = lastPopup<CharmRankPopUi>(popup);
    const [single, bouquet] = rowsOf<CharmRankSelectItem>(giving.choiceList);
    // The popup opens on the single rose, while effectNum already tells how many the effect takes.
    // With one rose chosen the picker is shown in place of the effect text.
    expect([single.countLab.text, bouquet.countLab.text, giving.effectNum]).toEqual(['×1', '×99', 99]);
    expect([giving.buyGroup.visible, giving.effectLab.visible]).toEqual([true, false]);
    const source = vi.spyOn(OutputAlert, 'show').mockReturnValue();
    game.tap(giving.sendBtn);
    // The player has no roses, so the tap leads to where one can be got, and no request leaves.
    expect([source.mock.calls[0].slice(0, 2), requests()]).toEqual([[ROSE, 1], []]);
    const isLit = () => !!giving.sendBtn.icon;
    expect(isLit()).toBe(false);

    // From here the client believes in 5 roses: enough for a single one, too few for the bouquet
    // of 99.
    vi.spyOn(App.goods, 'getGoodsCount').mockReturnValue(5);
    game.tap(bouquet);
    expect([giving.currSelectedCount, giving.buyGroup.visible, giving.effectLab.visible]).toEqual([
      99,
      false,
      true,
    ]);
    expect(isLit()).toBe(false);
    game.tap(single);
    expect([giving.currSelectedCount, isLit()]).toEqual([1, true]);
    // Raises the count from 1 to 2, which is the num expected in the order.
    game.tap(giving.countPicker.addBtn);
    game.tap(giving.sendBtn);
    // The second tap must not send the order again, as exactly one request is expected below.
    game.tap(giving.sendBtn);
    const order = { op: CharmOp.SEND, uid: OTHER, tid: ROSE, num: 2 };
    expect(requests()).toEqual([[sendSendCharm, null, null, null, 4700, order]]);
  });

  it('claims what a score has earned', async () => {
    await open();
    // The statuses 0, 1 and 2 stand for unmet, claimable and done, as the rows below show.
    const bag = (status: 0 | 1 | 2, haveFinish: number) => ({
      status,
      haveFinish,
      conditionList: [{ value: 1000 }],
    });
    const record = await runActivity(game, charmScore, {
      id: 5000,
      bagList: [bag(0, 400), bag(1, 1000), bag(2, 1000)],
    });
    // The record is handed over as the popup's data, which its draw turns into the list of bags.
    const popup = App.ui.popup(null, CharmScorePopUi, record);
    const [open0, ready, done] = rowsOf<CharmScoreItem>(popup.scoreList);
    // The first unmet bag has 400 of 1,000, hence 600 more.
    expect([popup.descLab.text, open0.titleLab.text]).toEqual([
      '600 more to the next reward',
      'Reach 1,000 points (400/1,000)',
    ]);
    expect([done.getBtn.visible, done.getImg.visible, ready.getImg.visible]).toEqual([false, true, false]);
    // Taps the unmet reward once and the claimable one twice. Just one claim may go out, for the
    // second bag: 5000 + 1 = 5001.
    for (const { getBtn } of [open0, ready, ready]) game.tap(getBtn);
    expect(requests()).toEqual([[sendSendCharm, null, null, null, 5001, { op: CharmOp.CLAIM }]]);
  });
});

describe('in the sample world', () => {
  const feast = { day: 9, chapter: 30 };

  it('makes whoever is given roses more charming, thanks the giver, and keeps all of it', async () => {
    game = await startGame({ startAs: feast });
    await game.open('CharmFrame');
    await game.advance(300);
    const list = () => App.rank.getGeneralRankByType(RankType.ROSE_CHARM_ROUGE_RANK)?.rank ?? [];
    // The sample ranking has 20 entries, some of them vacant.
    expect([list().length, list().some((entry) => entry.rank === VACANT)]).toEqual([20, true]);
    const receiver = list().find((entry) => entry.rank > 1)!;
    game.tap('lookBtn');
    // Nothing has been given or received yet, so the popup opens on the wishes, the first list
    // that is not empty.
    const [{ wordsLab }] = rowsOf<CharmRecordItem>(popupOf<CharmRecordPopUi>().recordList);
    expect([wordsLab.text, game.warnings]).toEqual([expect.stringMatching(/would love a rose$/), []]);
    game.tap('closeBtn');
    expect(RedPointUtils.checkCharmRankRedPoint()).toBe(false);
    give(game.player, { tid: ROSE, count: 60 });
    await game.advance(300);
    // The red dot depends on having roses to give: off with none, on with 60.
    expect(RedPointUtils.checkCharmRankRedPoint()).toBe(true);

    const send = (uid: number | string, num: number) =>
      CharmMsgProxy.sendSendCharm(App.charm.levelId, { op: CharmOp.SEND, uid, tid: ROSE, num });
    // More than there are, none to oneself, none to nobody.
    for (const [uid, num] of [
      [receiver.uid, 61],
      [game.player.id, 1],
      [5, 1],
    ] as const)
      send(uid, num);
    send(receiver.uid, 50);
    await game.advance(300);
    // 60 - 50 = 10 also proves that the three refused orders took nothing.
    expect(held(game.player, ROSE)).toBe(10);
    const now = list().find(({ uid }) => uid === receiver.uid);
    // A lower bound, as the test allows the score to rise by more than the 50 given.
    expect((now?.score ?? 0) - receiver.score).toBeGreaterThanOrEqual(50);
    expect(App.charm.sendList).toMatchObject([{ uid: receiver.uid, num: 50 }]);
    // 50 roses are enough for the first three rewards, which can now be claimed.
    expect(App.funny.charmScoreVo?.bagList.map(({ status }) => status)).toEqual([1, 1, 1, 0, 0, 0]);
    // The receiver's roses in return come later, so time has to pass before getList holds them.
    await game.advance(30_000);
    expect(App.charm.getList).toMatchObject([{ uid: receiver.uid }]);

    // Starting again from the same game shows that both records were kept by the server and not
    // just by the client.
    game = await startGame({ reload: game });
    expect([App.charm.sendList.length, App.charm.getList.length]).toEqual([1, 1]);
  });

  it('shows at once to whom players give roses, whoever gives them', async () => {
    game = await startGame({ startAs: feast });
    const [one, other] = [await game.friend({}, 'Mei'), await game.friend({}, 'Bo')];
    for (const { player } of [game, one]) give(player, { tid: ROSE, count: 900 });
    await game.open('CharmFrame');
    await game.advance(300);
    // Returns a function rather than sending at once, so that the same order can be run by the
    // player or, through does, by a friend.
    const send = (uid: number, num: number) => () =>
      CharmMsgProxy.sendSendCharm(App.charm.levelId, { op: CharmOp.SEND, uid, tid: ROSE, num });
    const first = () => (game.part('firstPlace') as CharmRankView['firstPlace']).nameLab.text;
    send(one.player.id, 700)();
    await game.advance(300);
    expect(first()).toBe('Mei');
    one.does(send(other.player.id, 800));
    // The player asks for nothing here: 800 for Bo against 700 for Mei must reach the open page by
    // itself.
    await game.advance(2000);
    expect(first()).toBe('Bo');
  });

  it('pays for the places when the feast is over', async () => {
    // Starts on the last day, so that the end of the day is the end of the feast.
    game = await startGame({ startAs: { ...feast, day: LAST_DAY } });
    give(game.player, { tid: ROSE, count: 900 });
    await game.open('CharmFrame');
    await game.advance(300);
    const [first] = App.rank.getGeneralRankByType(RankType.ROSE_CHARM_ROUGE_RANK)?.rank ?? [];
    CharmMsgProxy.sendSendCharm(App.charm.levelId, { op: CharmOp.SEND, uid: first.uid, tid: ROSE, num: 900 });
    await game.advance(300);
    const { mails } = mailBook(game.player);
    // Counted beforehand, so that mails already in the book are left out of the check.
    const before = mails.length;
    const { clock } = game.world.game;
    // Moves the clock by what is left of the day, in milliseconds: at 18:00 that is 86,400 -
    // 64,800 = 21,600 seconds, times 1,000.
    game.world.game.moveBy(1000 * (clock.today() + DAY_SECONDS - clock.second()));
    await game.advance(500);
    // Other mails may arrive as well; exactly one must have 1 as its first parameter.
    expect(mails.slice(before).filter(({ params }) => params?.[0] === 1)).toHaveLength(1);
  });
});
