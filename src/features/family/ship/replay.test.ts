/*
 * Checks three stages of a ship fight on the client: how server messages become the fight list in
 * `App.battleahip`, how `stepText` words one hit, and how the combat window plays a fight to its
 * result. The first and last tests send messages built by `record`, whose two sides both start
 * with 500 shield and 2000 hull. The middle one skips the messages and passes hand-made sides
 * straight to `stepText`.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { Label, ProgressBar } from '#engine';
import { startGame } from '#test/startGame';
import type { FightRecord } from './protocol.ts';
import { stepText } from './replay.ts';

const In = Incoming.BattleshipMsgProxy;
const sailor = (uid: number) => ({ uid, name: `Sailor ${uid}`, sex: 1, head: 1, hfrm: 1, cap: 10 });
const ship = { grade: 2, hp: 2000, hd: 500 };
/**
 * `more` is spread last, so a test can replace any default, even `warProcess`.
 */
const record = (warProcess: string, more: Partial<FightRecord> = {}): FightRecord => ({
  warProcess,
  score: 70,
  win: 1,
  atkAttr: ship,
  atkFamily: { familyname: 'Nine Peaks', useBadge: 2 },
  atkPlayerList: { 3: sailor(7) },
  defAttr: ship,
  defFamily: { familyname: 'Plum Gate', useBadge: 1 },
  defPlayerList: { 1001: sailor(9), 2: sailor(8) },
  ...more,
});

it('reads fights, and leaves out steps that name no dead', async () => {
  const game = await startGame();
  const heard = vi.fn();
  DispatcherManager.addListener(GEvent.BATTLESHIP_ATK, heard);
  game.receive(In.battleshipAtk, record('1,50,0|2,30|2,30,8,9'));
  const [fight] = App.battleahip.battleshipList;
  expect(heard).toHaveBeenCalledWith(fight);
  // The step "2,30" has no third field and is dropped, while the 0 in "1,50,0" stands for no dead
  // and gives an empty `dieUid`.
  expect(fight.myAtkList).toEqual([
    { type: '1', atk: 50, dieUid: [] },
    { type: '2', atk: 30, dieUid: [8, 9] },
  ]);
  // Seat 2 comes first although the record writes 1001 before it: JavaScript enumerates
  // integer-like keys in ascending order.
  expect(fight.enemyInfoVo.playerList.map(({ uid, duty, type }) => [uid, duty, type])).toEqual([
    [8, 2, 2],
    [9, 1001, 2],
  ]);
  // Without `warProcess` there is no fight to add: the listener hears `undefined`, and the list
  // keeps its single entry.
  game.receive(In.battleshipAtk, { score: 3 });
  expect([heard.mock.lastCall, App.battleahip.battleshipList.length]).toEqual([[undefined], 1]);
  // Reports replace the list instead of extending it. The one with an empty process is left out,
  // so just the fight with one step remains.
  game.receive(In.message954, { 0: { content: record('') }, 1: { content: record('1,5,0') } });
  expect(App.battleahip.battleshipList.map(({ myAtkList }) => myAtkList.length)).toEqual([1]);
  game.receive(In.battleshipUpdate, {});
  expect([App.battleahip.close_time, App.battleahip.atk_count]).toEqual([0, 0]);
});

it('tells each hit by what it meets', async () => {
  await startGame();
  const text = (key: TextKey, ...values: (string | number)[]) => Language.getString(key, ...values);
  const side = (curhd: number, curhp: number) => ({ playerList: [], playerData: {}, curhd, curhp });
  // Columns are damage, shield, hull, dead, whether the own side fired, and the text. With 900 on
  // a shield of 500, 400 reach the hull of 2000, so the shield breaks but nothing sinks. The third
  // case names two dead but tells of one, since `stepText` takes one off once the damage is at
  // least the shield, even a shield of 0.
  const cases = [
    // The shield takes all of it, breaks, or is gone already.
    [300, 500, 2000, [], true, text('battleship11', text('battleship15', 300), '', '', '', '')],
    [
      900,
      500,
      2000,
      [],
      true,
      text('battleship11', text('battleship15', 500), text('battleship16'), '', '', ''),
    ],
    [
      50,
      0,
      2000,
      [1, 2],
      false,
      text('battleship14', '', '', text('battleship17', 50), text('battleship18', 1), ''),
    ],
    // A hull that is just used up has not sunk.
    [70, 0, 70, [], true, text('battleship12', '', '', text('battleship17', 70), '', '')],
    [
      90,
      0,
      70,
      [1, 2, 3],
      true,
      text('battleship12', '', '', text('battleship17', 70), '', text('battleship19')),
    ],
  ] as const;
  for (const [atk, hd, hp, dieUid, isOwn, expected] of cases)
    expect(stepText({ type: '1', atk, dieUid: [...dieUid] }, side(hd, hp), isOwn)).toBe(expected);
});

it('replays a fight to its end, and closes with the result', async () => {
  const game = await startGame();
  game.receive(In.battleshipAtk, record('1,900,8,9'));
  const frame = await game.open(UIConst.BATTLESHIP_COMBAT, App.battleahip.battleshipList[0]);
  await game.advance(1400);
  // The cast lets the test reach members by name; the compiler catches neither a misspelled name
  // nor a wrong `T`.
  const part = <T>(name: string) => (frame as unknown as Record<string, T>)[name];
  const bars = ['enemyShield', 'enemyHull', 'myHull'].map((name) => part<ProgressBar>(name).value);
  // The hit of 900 uses up the shield of 500 and takes 400 of 2000 from the enemy hull, which
  // leaves 80 percent. Nobody fires back, so the own hull stays at 100.
  expect(bars).toEqual([0, 80, 100]);
  expect(part<Label>('logLab').text).toContain(Language.getString('battleship16').trim());
  await game.advance(2000);
  await game.until(() => game.part('winImg1') || game.part('descLab'), 'the result');
  await game.press('closeBtn');
  await game.advance(500);
  expect(App.ui.getUIById(UIConst.BATTLESHIP_COMBAT)).toBeFalsy();
});
