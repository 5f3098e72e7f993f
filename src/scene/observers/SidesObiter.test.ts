/*
 * Plays whole contests through a started game: server messages go in, time is advanced by hand,
 * and the tests look at the chosen foe, the sent messages and the parts on the stage. Each test
 * enters the same war map as player 7 of camp 2, with map settings of its own. They cover the
 * choice of foes, life bars, revival, reconnection and the ownership of bosses.
 */
import { expect, it } from 'vitest';
import { warMap } from '#content/maps';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import type { MapData } from '../MapData.ts';
import { MultiScene } from '../MultiScene.ts';
import type { MapRow } from '../maps.ts';
import { NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { ContestObiter } from './ContestObiter.ts';

const { MapMsgProxy: In } = Incoming;
const MAP = 9903;
const OWN = 7;
const LIFE = { hp: 1000, maxhp: 1000, lefthp: 1000 };

/**
 * Each role gets a copy of LIFE, since life is changed in place and would otherwise leak into
 * other roles and tests. What is passed in more comes last and so replaces the defaults, attr
 * included.
 */
const role = (id: number, camp: number, more = {}) => ({
  id,
  name: `Player ${id}`,
  camp,
  x: 900,
  y: 900 + id,
  attr: { ...LIFE },
  ...more,
});

/** The player, of side 2, on a map with others. */
async function enter(row: MapRow = {}) {
  const game = await startGame();
  // The id has to be known before any message arrives, because the observer tells the player from
  // the others by it.
  App.playerVo.uid = OWN;
  const data = warMap(MAP, 951) as MapData;
  App.scene.$enter({ data, row: { server: true, ...row }, scene: MultiScene, observer: ContestObiter });
  game.receive(In.mapEnterOver, { mapid: MAP, own: role(OWN, 2) });
  return game;
}

const obiter = () => App.scene.scene?.obiter as ContestObiter;
const foe = () => App.player.playerHandler?.selectedFoe?.data?.id;

it('strikes players of the other side, leaves friends and the protected alone, and tells the server', async () => {
  const game = await enter({ sides: { hunts: true } });
  // Shelter lasts while the server's second is below buffTime, so 100 seconds outlast the 5 that
  // the test plays.
  const later = App.clock.serverSecond + 100;
  const safe = role(11, 1, { buffType: 3, buffTime: later });
  // The player enters at y 907, so the friend at 909 and the sheltered one at 911 are both nearer
  // than 15 at 915. Distance alone would never lead to 15.
  game.receive(In.mapAddRole, [role(9, 2), safe, role(15, 1)]);
  await game.advance(5000);
  expect(foe()).toBe(15);
  const [, striker, , hits] = game.sent.find(([id]) => id === Outgoing.MapMsgProxy.mapAttack) ?? [];
  expect([striker, hits]).toMatchObject([OWN, [{ id: 15 }]]);
  const left = () => obiter().roleDict[15].data?.attr.lefthp;
  // The player's own hit sets the life that the server names: 400 is what is left, not what is
  // taken away.
  game.receive(In.mapAttack, { u: OWN, s: 1, d: [{ id: 15, l: 400 }] });
  expect(left()).toBe(400);
});

it('shows the life of nobody who has gone', async () => {
  const game = await enter({ sides: { hunts: true } });
  // First the bar for players, which is protected and so read by reflection, then the one for
  // bosses.
  const bars = () => [Reflect.get(obiter(), 'roleHpView').visible, !!NpcHpView.instance.parent];
  const seen: boolean[][] = [];
  for (const end of [
    () => game.receive(In.message31019, [15]),
    () => game.receive(In.mapAttack, { u: 9, s: 1, d: [{ id: 15, l: 0 }] }),
  ]) {
    // So much life that the player's own blows can't end the fight before the test does.
    game.receive(In.mapAddRole, [role(15, 1, { attr: { hp: 1e9, maxhp: 1e9, lefthp: 1e9 } })]);
    await game.advance(4000);
    seen.push(bars());
    end();
    // Longer than the 3000 ms for which the bar of somebody fallen stays.
    await game.advance(4000);
    seen.push(bars());
  }
  const attr = { hp: 1e9, maxhp: 1e9, lefthp: 1e9 };
  // Player 15 still lies on the map, but the fallen can't be struck, so the choice passes on to
  // the boss even where players are hunted first.
  game.receive(In.mapBossNodes, [{ id: 501, name: 'Bull', model: 'ox', x: 900, y: 900, attr, state: 1 }]);
  await game.advance(4000);
  seen.push(bars());
  // It has fallen while the connection was lost.
  obiter().forgetOthers();
  // No time passes before this look: the bar has to go at once, not after the delay that follows a
  // fall.
  seen.push(bars());
  const [none, player, boss] = [
    [false, false],
    [true, false],
    [false, true],
  ];
  expect(seen).toEqual([player, none, player, none, boss, none]);
});

it('brings the fallen back at the birth place of their side', async () => {
  const game = await enter({ dungeon: { revival: () => ({ wait: 30 }) } });
  // Camp 2 has the second place of birth, at index 2 - 1.
  const [, birth] = warMap(MAP, 951).role.birth!;
  await game.advance(500);
  const waits: unknown[] = [];
  // Some servers don't say when.
  for (const rtime of [undefined, App.clock.serverSecond + 9]) {
    game.receive(In.message31020, { id: OWN, h: 0, rtime });
    await game.advance(200);
    waits.push(game.textOf('descLab'));
    // He has to stand up between the two rounds, as only a blow to somebody alive counts as a new
    // fall.
    if (!rtime) game.receive(In.message31020, { id: OWN, h: 1000 });
  }
  expect(waits).toEqual([expect.stringContaining('30'), expect.stringContaining('9')]);
  game.receive(In.message31020, { id: OWN, h: 1000 });
  await game.advance(100);
  const { x, y } = App.player.playerHandler!;
  // Each axis is scattered by up to 50, so he can be about 71 px from the place itself; 80 leaves
  // a little room.
  expect(Math.hypot(x - birth.x, y - birth.y)).toBeLessThan(80);
  expect(findPart(game.stage, 'descLab')).toBeUndefined();
});

it('learns after a lost connection that the player has fallen meanwhile, or stands again', async () => {
  const game = await enter({ sides: { hunts: true }, dungeon: { revival: () => ({}) } });
  const back = async (lefthp: number) => {
    DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
    const rtime = App.clock.serverSecond + 9;
    // The life in the player's own record goes the same way as a life message, so 0 makes him fall
    // here and 1000 raises him again.
    game.receive(In.mapEnterOver, { mapid: MAP, own: role(OWN, 2, { attr: { ...LIFE, lefthp }, rtime }) });
    game.receive(In.mapAddRole, [role(15, 1)]);
    await game.advance(2000);
    return [!!findPart(game.stage, 'descLab'), foe()];
  };
  expect(await back(1000)).toEqual([false, 15]);
  // A fall drops the foe, and no new one is sought until he is back, though 15 stands there to be
  // struck.
  expect(await back(0)).toEqual([true, undefined]);
  expect(await back(1000)).toEqual([false, 15]);
});

it('says whose a boss is, and turns to its owner when the player taps on him', async () => {
  // The map's settings hand out this very object, so an owner written into it later is seen
  // without another message.
  const belong: Record<string, number> = {};
  const contest = { belong: () => belong, changed: 'OWNED', enemyChosen: 'ENEMY', bossChosen: 'BOSS' };
  const game = await enter({ bars: 0, contest });
  const boss = { id: 50, name: 'Tiger', model: 'boss_boar', x: 1000, y: 900, attr: { ...LIFE } };
  game.receive(In.mapBossNodes, [boss]);
  // Without camps the family decides: 10 has none and therefore counts as a foe.
  game.receive(In.mapAddRole, [role(9, 0, { familyid: 'far' }), role(10, 0)]);
  await game.advance(3000);
  // Both players stand nearer, but without hunts bosses come first.
  expect(foe()).toBe(50);
  const textOf = (part: string) => findPart(game.stage, part);
  expect(textOf('ownerItem.nameLab')).toMatchObject({ text: 'No owner' });
  belong[50] = 10;
  await game.advance(1100);
  expect(textOf('ownerItem.nameLab')).toMatchObject({ text: 'Player 10' });
  game.tap('ownerItem');
  expect(foe()).toBe(10);
  game.receive(In.mapBossNodes, [{ ...boss, state: 2, rtime: App.clock.serverSecond + 30 }]);
  await game.advance(1100);
  // A second or so of the 30 has passed by now, hence any value in the twenties.
  expect(textOf('bossItem.proLab')).toMatchObject({ text: expect.stringMatching(/^Back 00:2\d$/) });
  game.tap('bossBtn');
  await game.advance(300);
  expect(textOf('itemGroup.0.ownerLab')).toMatchObject({ text: 'Owner: Player 10' });
});
