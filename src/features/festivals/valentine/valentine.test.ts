/*
 * Tests the festival from three sides: the reckoning of places, the walk across the cells on its
 * own, and whole throws from a tap through the server and back to the screen. The later tests
 * compare what the client shows with the walk the server keeps, so the two cannot drift apart
 * unnoticed.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { rankingOf } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { give } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { DICE, VALENTINES_RANK } from './activities.ts';
import { AT_GATE, CELLS, FINISHED, MAX_LAYER, placeOf, STEPS } from './board.ts';
import type { ValentinesFrame } from './ValentinesFrame.ts';
import type { ValentinesGrid } from './ValentinesGrid.ts';
import { ValentinesMsgProxy } from './ValentinesMsgProxy.ts';
import { ValentinesRewardTips } from './ValentinesRewardTips.ts';
import { ValentinesRunControl } from './ValentinesRunControl.ts';

const { valentinesInfo } = Incoming.ValentinesMsgProxy;

// Covers the turn of a layer and the end. 17 is the last cell before the turn, and 18 is already
// layer 2, cell 0. From 90 steps on the place stays at layer 5, cell 18.
it.each([
  [0, 1, 0],
  [17, 1, 17],
  [18, 2, 0],
  [35, 2, 17],
  [MAX_LAYER * STEPS, MAX_LAYER, 18],
  [MAX_LAYER * STEPS + 40, MAX_LAYER, 18],
])('places %i steps on layer %i, cell %i', (score, layer, cell) => {
  expect(placeOf(score)).toEqual({ layer, cell });
});

describe('the walk', () => {
  let game: TestGame;
  // Places in the order in which they were lit.
  const shown: number[] = [];
  const cells = Array.from({ length: 19 }, (_, place) => ({
    reset: () => {},
    set isHit(isHere: boolean) {
      if (isHere) shown.push(place);
    },
  })) as unknown as ValentinesGrid[];
  beforeAll(async () => {
    game = await startGame();
  });

  // The second message names only a layer of 0. Layer and preview stay, while position and roll
  // fall back to 0.
  it('keeps what a message leaves out, but for place and face', async () => {
    const { valentinesVo: vo } = App.valentines;
    game.receive(valentinesInfo, { layer: 3, position: 7, preview: '1,1', roll: 4 });
    await game.advance(100);
    expect(vo).toMatchObject({ layer: 3, position: 7, preview: '1,1', roll: 4 });
    game.receive(valentinesInfo, { layer: 0 });
    await game.advance(100);
    expect(vo).toMatchObject({ layer: 3, position: 0, preview: '1,1', roll: 0 });
  });

  // `path` lists the cells lit on the way. A walk into the next layer passes 18 and goes on with
  // 1, since cell 0 there is where it already stands. The gate positions 19 and 21 are no cells:
  // going from 16 to 19 lights 17 and 18, and opening the gate lights none.
  it.each([
    { from: [1, 15], to: [2, 2], path: [16, 17, 18, 1, 2], end: [2, 2] },
    { from: [1, 15], to: [2, 0], path: [16, 17, 18], end: [2, 0] },
    { from: [1, 16], to: [2, 18], path: [17, 18, 1], end: [2, 1] },
    { from: [1, 4], to: [1, 4], path: [], end: [1, 4] },
    { from: [MAX_LAYER, 16], to: [MAX_LAYER, AT_GATE], path: [17, 18], end: [MAX_LAYER, AT_GATE] },
    { from: [MAX_LAYER, AT_GATE], to: [MAX_LAYER, FINISHED], path: [], end: [MAX_LAYER, FINISHED] },
  ])('leads from $from to $to', async ({ from, to, path, end }) => {
    // Keeps popups from opening during the walk.
    vi.spyOn(App.ui, 'pop').mockImplementation(() => {});
    shown.length = 0;
    const run = new ValentinesRunControl(cells, game.stage, game.stage);
    // The walk sets out from these two fields, so they are set before `walkTo`.
    [run.lastLayer, run.lastPosition] = from;
    run.isPlay = true;
    run.walkTo(to[0], to[1]);
    await game.advance(2000);
    expect([shown, [run.lastLayer, run.lastPosition], run.isPlay]).toEqual([path, end, false]);
    run.dispose();
  });
});

describe('on the road', () => {
  let game: TestGame;
  let frame: ValentinesFrame;
  interface Walk {
    score: number;
    opened: boolean;
  }
  // The server's own record of the walk, read anew on each call.
  const walk = () => game.player.slice('hearts', () => ({ own: null as Walk | null })).own as Walk;
  // Starts to listen at once; the function it returns gives the texts shown so far.
  const tips = () => {
    const spy = vi.spyOn(App.msgtip, 'show');
    return () => spy.mock.calls.map(([text]) => text);
  };

  beforeEach(async () => {
    game = await startGame({ startAs: { day: 10, chapter: 60 } });
    await game.hold(DICE, 12);
    frame = await game.open<ValentinesFrame>(UIConst.VALENTINES);
  });

  it('pays for each throw once, walks where it leads, and gives what lies there', async () => {
    const told = tips();
    game.sent.length = 0;
    // The second tap comes while the first throw is still under way, so it sends nothing and only
    // brings a hint.
    game.tap(frame.turnBack);
    game.tap(frame.turnBack);
    const [bag] = App.funny.getValentinesFunny()?.bagList ?? [];
    expect(game.sent).toEqual([[Outgoing.FunnyMsgProxy.message86, '', bag.id, 1]]);
    expect(told()).toEqual([Language.getString('platform6')]);
    await game.advance(4000);
    const { position } = App.valentines.valentinesVo;
    // Step count and cell agree because a first throw leads 6 steps at most and stays on layer 1.
    expect(walk().score).toBe(position);
    expect(position).toBeGreaterThan(0);
    // One die is paid, but cell 1 of the first layer holds a die, so a throw of one leaves 12
    // again.
    expect([11, 12]).toContain(heldCount(DICE));
    const [x] = CELLS[position];
    // The token stands in the middle of a cell that is 70 wide.
    expect(frame.token.x - x).toBe(35);
    // The screen opens again where the player stands.
    frame.dispose();
    frame = await game.open<ValentinesFrame>(UIConst.VALENTINES);
    game.tap(frame.turnBack);
    await game.advance(4000);
    expect(App.valentines.valentinesVo.position).toBe(walk().score);
  });

  it('shows where a throw has led whose answer was lost with the connection', async () => {
    // The server still receives the throw and moves the player; only its answer is held back.
    game.silence('answers');
    game.tap(frame.turnBack);
    await game.advance(1000);
    expect(App.valentines.valentinesVo.position).toBe(0);
    await game.loseConnection();
    await game.advance(3000);
    const { position } = App.valentines.valentinesVo;
    expect([position, frame.token.x - CELLS[position][0]]).toEqual([walk().score, 35]);
    expect(position).toBeGreaterThan(0);
    const score = walk().score;
    // A further throw must get through, so the lost answer may not leave the button locked.
    game.tap(frame.turnBack);
    await game.advance(4000);
    expect(walk().score).toBeGreaterThan(score);
  });

  it('throws many at once, and leaves a present for each layer behind', async () => {
    const told = tips();
    game.tap(frame.morePlayBtn);
    await game.press('sureBtn');
    await game.advance(4000);
    const { layer, cell } = placeOf(walk().score);
    expect(App.valentines.valentinesVo).toMatchObject({ layer, position: cell });
    if (cell) expect(told()).toContain(Language.getString('valentines18', layer, cell));
    const bags = () => App.funny.getValentinesRewardFunny()?.bagList.map(({ status }) => status);
    // Status 1 is a present that waits. Twelve dice lead 72 steps at most, to layer 5, so the end
    // and its fifth present stay out of reach and `layer - 1` holds.
    expect(bags()?.filter((status) => status === 1)).toHaveLength(layer - 1);

    const popup = App.ui.popup(null, ValentinesRewardTips, 1);
    game.tap(popup.getBtn);
    await game.advance(500);
    expect([bags()?.[0], popup.disposed]).toEqual([2, true]);
  });

  it('ends behind the gate, which the last throw opens', async () => {
    const told = tips();
    // One step before the gate, any face leads exactly to it. The server's record is set directly,
    // so the client is told by message.
    walk().score = MAX_LAYER * STEPS - 1;
    game.receive(valentinesInfo, { layer: MAX_LAYER, position: STEPS - 1 });
    await game.advance(100);
    game.tap(frame.turnBack);
    await game.advance(6000);
    expect(App.valentines.valentinesVo).toMatchObject({ layer: MAX_LAYER, position: AT_GATE });
    game.tap(frame.turnBack);
    await game.advance(3000);
    expect([walk().opened, App.valentines.valentinesVo.position]).toEqual([true, FINISHED]);
    expect(frame.turnBack.visible).toBe(false);
    // No more dice are sold to him.
    await game.press('okBtn');
    game.tap(frame.outputBtn);
    expect(told().at(-1)).toBe(Language.getString('valentines13'));
    // Others see how far he has come.
    App.ui.popupByName(null, 'ValentinesSortFrame');
    await game.advance(500);
    const { rank, myscore = 0 } = App.rank.getGeneralRankByType(VALENTINES_RANK) ?? {};
    // The ranking score may hold more than 90 because of the time bonus; `placeOf` brings it back
    // to the last cell.
    expect([placeOf(myscore), rank?.length]).toEqual([{ layer: MAX_LAYER, cell: STEPS }, 20]);
  });

  it('has whoever reached the end first stand before all who did so later', async () => {
    const own = await startGame({ startAs: { day: 9, chapter: 60 } });
    const [bag] = App.funny.getValentinesFunny()?.bagList ?? [];
    const friend = await own.friend();
    for (const player of [friend.player, own.player]) give(player, { tid: DICE, count: 90 });
    // Each throw leads at least one step, so 90 dice are sure to cover the 90 steps.
    const walkToEnd = () => ValentinesMsgProxy.sendRoll('', bag.id, 90);
    friend.does(walkToEnd);
    // An hour passes, which makes the second player's time bonus smaller.
    own.world.game.moveBy(3_600_000);
    walkToEnd();
    await own.advance(500);
    const { list } = rankingOf(own.player, VALENTINES_RANK);
    expect(list.slice(0, 2).map(({ uid }) => uid)).toEqual([friend.player.id, own.player.id]);
  });
});
