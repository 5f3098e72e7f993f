/*
 * Drives `DungeonObiter` through a started game by feeding it server messages and tapping parts of
 * the stage. `enter` makes the player number 7 and opens a map with the given dungeon row, so
 * later messages with that id concern the player himself. The cases cover the boss list, the offer
 * to revive, what is undone on leaving, and the question before leaving.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import type { Button } from '#engine';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import type { MapData } from '../MapData.ts';
import { MultiScene } from '../MultiScene.ts';
import { DungeonObiter, type DungeonRow } from './DungeonObiter.ts';
import { trial } from './sample/roads.ts';

const { MapMsgProxy: In } = Incoming;
const MAP = 9900;
const attr = { hp: 1000, lefthp: 500, atk: 1, atkmax: 1 };

async function enter(dungeon: DungeonRow) {
  const game = await startGame();
  App.playerVo.uid = 7;
  const map = { ...trial(MAP, 950), nodes: {} };
  const row = { server: true, dungeon, bars: [] };
  App.scene.$enter({ data: map, row, scene: MultiScene, observer: DungeonObiter });
  game.receive(In.mapEnterOver, { mapid: MAP });
  await game.advance(500);
  return game;
}

it('lists the bosses of a map, and turns to the one that is tapped', async () => {
  const game = await enter({ list: 'bosses' });
  const boss = (id: number, x: number) => ({ id, name: `Boss ${id}`, model: 'boss_boar', x, y: 900, attr });
  game.receive(In.mapBossNodes, [boss(1, 900), boss(2, 1900)]);
  await game.advance(200);
  // Rows count from 0, so this is boss 2. The place asked about below is where boss 1 stands, so
  // only the tap can explain the answer 2.
  game.tap('teamList.1');
  const obiter = App.scene.scene?.obiter as DungeonObiter;
  expect(obiter.getCurrMonster(900, 900)?.data?.id).toBe(2);
  game.receive(In.mapBossNodes, [{ ...boss(2, 1900), state: 2 }]);
  expect(obiter.getCurrMonster(900, 900)?.data?.id).toBe(1);
});

it('offers the fallen a way back, and leaves nothing behind', async () => {
  const revive = vi.fn();
  const left = vi.fn();
  const tries = { left: () => 1, most: () => 3 };
  // Tries and price are met: one try is left, and the 60 set below covers 50.
  const game = await enter({
    list: 'team',
    revival: () => ({ tries, price: 50, revive }),
    hurtAdd: () => 200,
    left,
  });
  App.playerVo.fjade = 60;
  game.receive(In.mapAddRole, [{ id: 8, name: 'Li', attr: { hp: 100, maxhp: 100, lefthp: 25 } }]);
  await game.advance(200);
  game.tap('swithBtn');
  expect(findPart(game.stage, 'teamList.1.proLab')).toMatchObject({ text: '25%' });
  expect(App.player.playerAttrsInfo.hurtadd).toBe(200);
  game.receive(In.message31020, { id: 7, h: 0, rtime: 0 });
  await game.advance(200);
  // The time runs only while no friend stands.
  const label = () => (game.part('revivieBtn') as Button).label;
  // Kept to compare with: a later `rtime` of 0 must bring back exactly this label, with no
  // countdown left in it.
  const inTime = label();
  game.receive(In.message31020, { id: 7, h: 0, rtime: App.clock.serverSecond + 20 });
  expect(label()).toContain('20');
  game.receive(In.message31020, { id: 7, h: 0, rtime: 0 });
  expect(label()).toBe(inTime);
  game.tap('revivieBtn');
  game.tap(Alert.instance.yesBtn);
  expect(revive).toHaveBeenCalledOnce();
  // Somebody else is faster than his answer.
  game.tap('revivieBtn');
  // `revive` is a stub that changes nothing, so the player is still down and the second tap can
  // ask again. Health for id 7 must then remove both the button and the open question.
  expect(Alert.instance.parent).not.toBeNull();
  game.receive(In.message31020, { id: 7, h: 100 });
  expect([findPart(game.stage, 'revivieBtn'), Alert.instance.parent]).toEqual([undefined, null]);
  // Entering another map ends this one: its label goes, the bonus of 200 falls back to 0, and
  // `left` is told once.
  App.scene.$enter({ data: trial(1, 1) as MapData });
  expect([
    findPart(game.stage, 'teamDescLab'),
    App.player.playerAttrsInfo.hurtadd,
    left.mock.calls.length,
  ]).toEqual([undefined, 0, 1]);
});

it('no longer asks whether to leave once the fight is over', async () => {
  const game = await enter({});
  // The question must be open first, or its absence after the result would prove nothing.
  App.scene.scene?.obiter?.askToLeave();
  expect(Alert.instance.parent).not.toBeNull();
  game.receive(In.mapResult, { win: 1, goods: [] });
  expect(Alert.instance.parent).toBeNull();
});
