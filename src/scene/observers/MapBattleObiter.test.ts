/*
 * Runs the battle observer inside a whole started game and checks it from outside. Each test
 * enters a map, plays the server through `game.receive`, lets time pass with `clock.advance`, and
 * then reads the fighters' state or the messages collected in `game.sent`. The helpers at the top
 * look up the current scene and player at every call, so a map has to be entered before they are
 * used. Where the observer keeps its state protected, the tests reach it by name through
 * `Reflect.get`, so renaming such a field breaks them without a type error.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { type Container, clock } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { rolls } from '../battle/rolls.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import type { MapData, MonsterEntry } from '../MapData.ts';
import { MapEffectAction } from '../MapEffectAction.ts';
import { DamageAction } from '../presentation/DamageAction.ts';
import { SceneType } from '../SceneType.ts';
import { DroppedGoods } from './DroppedGoods.ts';
import type { MapBattleObiter } from './MapBattleObiter.ts';

const { MapMsgProxy: In } = Incoming;
const { MapMsgProxy: Out, FunnyCopyMsgProxy: Team } = Outgoing;

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  // Unwatched, the observer makes no exit bar. Tests about what can be seen set this to true
  // before they enter, since `init` already asks for it.
  App.scene.watched = false;
  // With a fixed seed the rolls repeat, and the high attack below lets wolves fall fast enough for
  // the short times that the tests wait.
  rolls.seed = 3;
  Object.assign(App.player.playerAttrsInfo, { atk: 1e6, atkmax: 1e6, hp: 1e6, hit: 1e9 });
});

/**
 * Wolves that share a group need ids of their own, as the tests tell the survivors apart by id.
 */
const wolf = (x: number, y = 1000, id = 1): MonsterEntry => ({ id, model: 'wolf', paths: [{ x, y }] });

/** The player stands at 1000, 1000; the foes of a node of this type are there at once. */
function enter(monsters: MonsterEntry[], type = 1, more: Partial<MapData> = {}): MapBattleObiter {
  // `more` is spread last and replaces whole keys: a test that passes `nodes` or `role` loses the
  // one given here. The node's id 7 comes back in the requests for drops.
  const data: MapData = {
    mapId: 7001,
    w: 3000,
    h: 3000,
    type: 5,
    role: { nodes: [{ id: 7, paths: [{ x: 1000, y: 1000 }] }] },
    nodes: { 7: { id: 7, type, monsters } },
    ...more,
  };
  // Emptied before the entry, not after it, so that what the map sends while it starts is still
  // counted.
  game.sent.length = 0;
  App.scene.$enter({ data });
  return App.scene.scene!.obiter as MapBattleObiter;
}
const player = () => App.player.playerHandler!;
const goal = () => (Reflect.get(player(), 'path') as { x: number; y: number; a?: number }[])[0];
/**
 * One array for each message of this kind in the order sent, without the message id: `[[200_001,
 * 0, 0]]` is a single message with three values.
 */
const asked = (id: number) => game.sent.filter(([sent]) => sent === id).map(([, ...values]) => values);
/**
 * The fallen are spliced out of this list, so its being empty means that the group is over.
 */
const foes = (obiter: MapBattleObiter) => Reflect.get(obiter, '_monsterDict') as BattleAvatarHandler[];

describe('the way to a foe', () => {
  // The same choice as in `checkAttackDis`: the reach of the skill that comes next, or the plain
  // one if it has none.
  const range = () => player().getPreAttack().skillaction?.atkDis ?? StaticData.ROLE_ATTACK_DIS;

  it.each([
    { beyond: 0, strikes: true },
    { beyond: 1, strikes: false },
    { beyond: 400, strikes: false, dashes: true },
  ])('ends well within the range, $beyond pixels from it', ({ beyond, strikes, dashes }) => {
    const obiter = enter([]);
    // Fighters touch a pixel before their points meet.
    const foe = { x: 1000 + range() + 1 + beyond, y: 1000 } as BattleAvatarHandler;
    expect(obiter.checkAttackDis(foe)).toBe(strikes);
    // The goal lies 15 pixels inside the range, so that the next check surely passes. With 1
    // beyond, the foe stands at 1002 + range and the player goes to 1017; with 400 beyond, he goes
    // to 1416, marked as a dash.
    if (!strikes) expect(goal()).toMatchObject({ x: foe.x - range() + 15, y: 1000, ...(dashes && { a: 4 }) });
  });

  it('leads out of a crowd on two of three steps', () => {
    const obiter = enter([]);
    const near = { x: 1020, y: 1000 } as BattleAvatarHandler;
    // `fight` notes the foe's place before it checks the distance. The check is called directly
    // here, so the place to flee from must be set by hand.
    Object.assign(obiter, { _attackX: 1020, _attackY: 1000 });
    const steps = Array.from({ length: 6 }, () => obiter.checkAttackDis(near));
    // The observer counts its steps in range, and each one divisible by `CHECK_SAFE_HZ` strikes
    // instead of stepping away. Steps 3 and 6 therefore answer true.
    expect(steps).toEqual([false, false, true, false, false, true]);
    const away = Math.hypot(goal().x - 1020, goal().y - 1000);
    expect(Math.round(away / 10)).toBe((StaticData.ROLE_SAFE_DIS + 40) / 10);
  });

  it('leads inwards at the edge of the map', () => {
    const obiter = enter([]);
    player().initPos(30, 1500);
    // The foe is 20 pixels from the left edge, so a way out to that side would end at a negative
    // x. Only the inner side has room.
    Object.assign(obiter, { _attackX: 20, _attackY: 1500 });
    obiter.checkAttackDis({ x: 20, y: 1500 } as BattleAvatarHandler);
    expect(goal()).toMatchObject({ x: 20 + StaticData.ROLE_SAFE_DIS + 40, y: 1500 });
  });
});

test('an attack hits all monsters around the player, up to its number, and tells of the fallen', () => {
  const obiter = enter([wolf(1050), wolf(1080, 1000, 2), wolf(1600, 1000, 3)]);
  const killed: number[] = [];
  DispatcherManager.addListener(GEvent.MAP_KILL_NPC, (count: number) => killed.push(count));
  clock.advance(700);
  // Both near wolves fall to one attack, which is told of once with their number, not once for
  // each. The third stands out of reach at 600 pixels.
  expect(killed[0]).toBe(2);
  expect(foes(obiter).map(({ data }) => data?.id)).toEqual([3]);
});

describe('the drops of a group', () => {
  /** What is asked for on the way there, and once the last one has fallen. */
  it.each([
    { type: 1, before: [[Out.mapDrop, 7]], after: [] },
    { type: 2, before: [], after: [[Out.mapDrop, 7, 2, 55]] },
    { type: 3, before: [[Out.realmDrop]], after: [] },
    { type: 4, before: [], after: [[Out.mapDrop, 7, 4]] },
    { type: 10, before: [], after: [] },
  ])('are asked for when its type $type says', ({ type, before, after }) => {
    App.task.taskVo.tid = 55;
    enter([wolf(1100)], type);
    const drops = () => game.sent.filter(([id]) => id === Out.mapDrop || id === Out.realmDrop);
    expect(drops()).toEqual(before);
    clock.advance(1500);
    expect(drops()).toEqual([...before, ...after]);
  });

  it('fall where the last foe fell, however late they come, and end in the bag', () => {
    const obiter = enter([wolf(1100)], 2);
    const drops = Reflect.get(obiter, 'drops') as DroppedGoods;
    clock.advance(1500);
    // Nothing lies there yet, because this type asks only after the fall. `groupOver` has kept the
    // place in `lastKill`, so goods that come later still know where to fall.
    expect(drops.lies).toBe(false);
    game.receive(In.mapDropGoods, [{ id: 100101401, count: 3 }]);
    expect(drops.lies).toBe(true);
    clock.advance(2000);
    expect([drops.lies, drops.list]).toEqual([false, []]);
  });

  it('wait for the group that they were granted for', () => {
    const obiter = enter([wolf(1100)], 1, { loop: true });
    const drops = Reflect.get(obiter, 'drops') as DroppedGoods;
    while (foes(obiter).length) clock.advance(100);
    // Brings the group of the next round at once. Goods that arrive while it lives must wait for
    // its last foe, even though the group before has already fallen.
    obiter.toNode(1);
    game.receive(In.mapDropGoods, [{ id: 100101401, count: 3 }]);
    expect(drops.lies).toBe(false);
    while (foes(obiter).length) clock.advance(100);
    expect(drops.lies).toBe(true);
  });

  it('scatter one after the other, stacks as single pieces as long as there is room', () => {
    StaticData.DROP_NUM_SPLIT = 10;
    const drops = new DroppedGoods();
    const here = { x: 500, y: 500 };
    drops.eliteList = [{ id: 9, count: 1 }];
    drops.list = [5, 1, 1].map((count, index) => ({ id: index + 1, count }));
    expect(drops.scatter(here, here, 0, false)).toBe(1258);
    // The stacks make 5 + 1 + 1 = 7 pieces, which is within the limit of 10, so each piece gets a
    // view of its own. The elite goods stay in their list, as the last argument is false.
    expect([Reflect.get(drops, 'views').length, drops.list, drops.eliteList.length]).toEqual([7, [], 1]);
    expect(drops.scatter(here, here, 0, false)).toBeUndefined();
  });
});

test('the animations of a place begin anew with each round, and end with the map', () => {
  App.scene.watched = true;
  const played = vi.spyOn(MapEffectAction, 'do');
  const obiter = enter([], 10, { loop: true, nodes: { 7: { id: 7, effects: [{ name: 'fire_red_1' }] } } });
  const ended = () => played.mock.results.map(({ value }) => value.disposed);
  obiter.toNode(0);
  obiter.toNode(1);
  // The last two animations are those of the two rounds: the new round has disposed the old one's
  // and keeps its own running.
  expect(ended().slice(-2)).toEqual([true, false]);
  App.scene.$enter({ data: { mapId: 7002, w: 100, h: 100 } });
  expect(ended()).not.toContain(false);
});

describe('the main boss', () => {
  const BOSS = { id: 31, state: 1, model: 'boss_wolf', attr: { hp: 500 } };
  // Leaves the map at the moment when the boss is announced but not yet there: the road's monsters
  // are gone, the player can fall, and the steps wait for 1300 milliseconds.
  const call = (more?: Partial<MapData>) => {
    const obiter = enter([wolf(1100), wolf(1900, 1000, 2)], 1, more);
    game.receive(In.mapMainBoss, 200_001);
    return obiter;
  };

  it('takes the place of all others, once, and stands near the player', () => {
    const obiter = call();
    // A second announcement is ignored while a boss is on, so only the first map is asked for.
    game.receive(In.mapMainBoss, 200_002);
    expect(asked(Out.mapEnter)).toEqual([[200_001, 0, 0]]);
    expect(foes(obiter)).toEqual([]);
    game.receive(In.mapBossNodes, [BOSS]);
    const boss = obiter.getMonster(0, 0)!;
    // The player at 1000 is in the left half of the 3000 wide map, so the boss is given a place
    // 158 pixels to his right.
    expect(Math.abs(boss.x - player().x)).toBeLessThan(300);
    // Long enough for the 1300 milliseconds face to face, the way to the boss and a first blow.
    clock.advance(3000);
    const [[uid, , [hit]]] = asked(Out.mapAttack) as [number, number, { id: number; v: number }[]][];
    expect([uid, hit.id, hit.v > 0]).toEqual([App.playerVo.uid, 31, true]);
    // Only the server takes its life.
    expect([boss.data?.attr.lefthp, boss.isDie]).toEqual([500, false]);
    game.receive(In.mapAttack, { u: 1, d: [{ id: 31, l: 120 }] });
    expect(boss.data?.attr.lefthp).toBe(120);
    game.receive(In.mapBossNodes, [{ ...BOSS, state: 2 }]);
    expect([boss.isDie, obiter.getMonster(0, 0)]).toEqual([true, null]);
  });

  it('leaves time to pick up what comes late from the road', () => {
    const drops = Reflect.get(call(), 'drops') as DroppedGoods;
    game.receive(In.mapBossNodes, [BOSS]);
    game.receive(In.mapDropGoods, [{ id: 100101401, count: 3 }]);
    // With no monster left, a blow at the boss also runs `groupOver`, which picks up what has
    // landed. Otherwise the goods would lie there until the boss falls.
    clock.advance(6000);
    expect([drops.lies, drops.list]).toEqual([false, []]);
  });

  it('is asked for again after a reconnection, and left with a word', () => {
    call();
    DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
    expect(asked(Out.mapEnter)).toHaveLength(2);
    // Entering another map disposes this observer, and that sends the exit as long as the boss is
    // on.
    App.scene.$enter({ data: { mapId: 7002, w: 100, h: 100 } });
    expect(asked(Out.mapExit)).toHaveLength(1);
  });

  it('can beat the player, which is said once', async () => {
    const results: number[] = [];
    App.campaign.resultCamp = (end) => void results.push(end);
    call();
    game.receive(In.mapBossNodes, [BOSS]);
    game.receive(In.mapBossAttack, { u: 31, d: [{ id: App.playerVo.uid, l: 0 }] });
    expect(player().isDie).toBe(true);
    // Both the fall and this message end the fight. Whichever comes first sets `_isend`, and the
    // other then does nothing, so the result 2 for a defeat is given once.
    game.receive(In.mapResult, { win: 0 });
    clock.advance(3000);
    expect(results).toEqual([2]);
  });

  it('leaves goods that are gathered before anybody speaks of them', () => {
    const results: number[] = [];
    App.campaign.resultCamp = (end) => void results.push(end);
    call();
    game.receive(In.mapResult, { win: 1, goods: [{ tid: 100101401, count: 30 }] });
    // The goods lie for at least 1000 milliseconds and then take 900 to reach the bag, so no
    // result can come before 1900.
    clock.advance(900);
    expect(results).toEqual([]);
    clock.advance(3000);
    expect([results, App.campaign.goodsList.map(({ count }) => count)]).toEqual([[4], [30]]);
  });
});

test('a boss on the chapter’s own road is left behind, and the road goes on', () => {
  App.campaign.resultCamp = () => {};
  const nodes = { 7: { id: 7, type: 10, monsters: [wolf(1100)] } };
  enter([], 1, {
    type: SceneType.CHAPTER,
    mapId: App.scene.getMapIdByChapter(),
    loop: true,
    nodes,
  });
  game.receive(In.mapMainBoss, 200_001);
  game.receive(In.mapBossNodes, [{ id: 31, state: 1, attr: { hp: 5 } }]);
  game.receive(In.mapBossAttack, { u: 31, d: [{ id: App.playerVo.uid, l: 0 }] });
  let kills = 0;
  DispatcherManager.addListener(GEvent.MAP_KILL_NPC, () => kills++);
  // The defeat is spoken of 1200 milliseconds after the fall. Until then the player lies there and
  // the road stands still.
  clock.advance(1000);
  expect(kills).toBe(0);
  // After the result, `leaveBoss` sends the exit, gives the player his full life back and lets the
  // road go on, so new wolves fall.
  clock.advance(3000);
  expect([asked(Out.mapExit).length, player().isDie, kills > 0]).toEqual([1, false, true]);
});

describe('other players', () => {
  const join = (...ids: number[]) =>
    game.receive(
      In.mapAddRole,
      ids.map((id) => ({ id, name: `P${id}`, x: 900, y: 900, attr: { hp: 80 } })),
    );
  const roles = () => (App.scene.scene!.obiter as MapBattleObiter).roleDict;

  it('come, are struck, fall, rise and leave', () => {
    enter([]);
    // Neither the repeated 4 nor the player's own id may add a fighter.
    join(4, 5, 4, App.playerVo.uid);
    expect(Object.keys(roles())).toEqual(['4', '5']);
    const [four] = Object.values(roles());
    // `l` is the life that is left, not the damage: 80 becomes 30.
    game.receive(In.mapAttack, { u: 5, s: 10_001, d: [{ id: 4, l: 30 }] });
    expect([four.data?.attr.lefthp, four.isDie]).toEqual([30, false]);
    game.receive(In.message31020, { id: 4, h: 0, rtime: 77 });
    expect([four.isDie, four.data?.rtime]).toEqual([true, 77]);
    game.receive(In.message31020, { id: 4, h: 80 });
    game.receive(In.message31021, { id: 4, x: 1100, y: 900 });
    clock.advance(2000);
    expect([four.isDie, four.x]).toEqual([false, 1100]);
    game.receive(In.message31019, [4]);
    expect([Object.keys(roles()), four.disposed]).toEqual([['5'], true]);
  });

  it('go where the server wants them as soon as their blow is over', () => {
    enter([]);
    join(4, 5);
    game.receive(In.mapAttack, { u: 5, s: 10_001, d: [{ id: 4, l: 30 }] });
    game.receive(In.message31021, { id: 5, x: 1100, y: 900 });
    // The blow is still going on, so the order to move is kept rather than carried out or lost.
    clock.advance(100);
    expect(roles()[5].x).toBe(900);
    clock.advance(3000);
    expect(roles()[5].x).toBe(1100);
  });

  it('are drawn up to a number, and not at all where the player wants to see nobody', () => {
    App.scene.watched = true;
    StaticData.MAX_AVATAR = 2;
    enter([]);
    join(4, 5, 6);
    const drawn = () => Object.values(roles()).map(({ avatar }) => avatar?.parent !== null);
    expect(drawn()).toEqual([true, true, false]);
    App.scene.avatarHide = true;
    // The setting takes effect with a later step, not at once, so some time has to pass.
    clock.advance(50);
    expect(drawn()).toEqual([false, false, false]);
  });

  it('leave nothing to be seen of them where they are hidden, whatever the player sets', () => {
    App.scene.watched = true;
    enter([]);
    const looks = { name: 'P', x: 900, y: 900, pet: 'fox_2', attr: { hp: 80 } };
    game.receive(In.mapAddRole, [
      { id: 4, ...looks },
      { id: 5, ...looks },
    ]);
    App.scene.avatarHide = true;
    clock.advance(50);
    const inSight = () =>
      App.avatarLayer.children.reduce((sum, part) => sum + (part as Container).numChildren, 0);
    // Counted after the hiding, so that anything the setting or the blow brings back into view
    // would raise the number.
    const before = inSight();
    const numbers = vi.spyOn(DamageAction, 'do');
    DispatcherManager.dispatch(GEvent.SETTING_SHIELD);
    game.receive(In.mapAttack, { u: 5, s: 10_001, d: [{ id: 4, l: 30 }] });
    // Hidden fighters still lose life; only the sight of it is left out.
    expect([roles()[4].data?.attr.lefthp, inSight(), numbers.mock.calls]).toEqual([30, before, []]);
    numbers.mockRestore();
  });

  it('see the player fall and come back to the place of birth', () => {
    const obiter = enter([], 1, {
      role: { nodes: [{ paths: [{ x: 1, y: 1 }] }], birth: [{ x: 300, y: 400 }] },
    });
    const own = App.playerVo.uid;
    player().initPos(2000, 2000);
    game.receive(In.message31020, { id: own, h: 0, rtime: 9 });
    clock.advance(2000);
    // No boss is here, so the fall does not end the fight. `actionNext` answers true without doing
    // anything while the player waits to rise, and he stays where he fell.
    expect([player().isDie, player().x, obiter.actionNext()]).toEqual([true, 2000, true]);
    game.receive(In.message31020, { id: own, h: 50 });
    clock.advance(100);
    expect([player().isDie, player().x, player().y]).toEqual([false, 300, 400]);
    // So do all others.
    join(4);
    for (const h of [0, 80]) game.receive(In.message31020, { id: 4, h });
    clock.advance(100);
    expect([roles()[4].isDie, roles()[4].x, roles()[4].y]).toEqual([false, 300, 400]);
  });
});

test('who leaves the map of a team leaves the team', () => {
  App.campaign.funnyCopyInfo.teamList = [];
  // `exit` looks up what to do by the map's type, so the type given here is what makes it leave
  // the team.
  enter([], 1, { type: SceneType.ACTIVITY_TEAM }).exit();
  expect(asked(Team.teamOperation)).toEqual([[8], [3]]);
  expect(App.campaign.funnyCopyInfo).not.toHaveProperty('teamList');
});
