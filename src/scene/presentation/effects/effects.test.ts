/*
 * Plays effects, shots and skills on a started game whose clock is moved by hand, and checks what
 * the avatar layer shows. Nothing is loaded for them: the cache's `getDisplay` is replaced, so
 * that a sheet in `sheets` answers at once, while a request for another one leaves its answer in
 * `late`. A test that needs a sheet of its own must therefore put it into `sheets` before it
 * starts the effect.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { type Bitmap, type Container, Events, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import type { AvatarView } from '../../AvatarView.ts';
import { MapEffectAction } from '../../MapEffectAction.ts';
import { EffectSheetPlayer } from '../EffectSheetPlayer.ts';
import { SkillAction } from '../SkillAction.ts';
import { SkillEffect } from '../SkillEffect.ts';
import { EffectSheetCache } from './EffectSheetCache.ts';
import { type EffectDescription, EffectSheetData } from './EffectSheetData.ts';
import { SkillImpaleView } from './SkillImpaleView.ts';
import { SkillParabolaView } from './SkillParabolaView.ts';
import { SkillShootView } from './SkillShootView.ts';

const { B_B, R_R, R_T, L_L, L_T } = AvatarConsts;

/** Four frames of 10 × 10, each 5 pixels further to the right than the one before. */
const frames = Array.from({ length: 4 }, (_, i) => ({ x: i * 10, y: 0, w: 10, h: 10, ox: i * 5, oy: -10 }));
/**
 * Cut by EffectSheetData, these frames share a box 25 wide, from 0 to 15 + 10, and 10 high, with
 * its top at −10.
 */
const item = { frames: [0, 1, 2, 3] };

/**
 * Builds a sheet with one item that looks down. What `more` holds is spread last and so replaces
 * the directions or adds a speed or a frame time. The records have just the data and the `dispose`
 * that EffectSheetData uses.
 */
function sheet(more: Partial<EffectDescription> = {}, key = 'slash'): EffectSheetData {
  const record = <T>(data: T) => ({ data, dispose() {} }) as unknown as LoaderVO<T>;
  const description = { frames, directions: { [B_B]: [item] }, ...more };
  const picture = Texture.from({ width: 40, height: 10 });
  return new EffectSheetData(key, description, record(description), record(picture));
}

let game: TestGame;
/** Sheets by name; those that nobody put there never come. */
let sheets: Record<string, EffectSheetData>;
/**
 * Calling one of these delivers a new sheet under the key that was asked for.
 */
let late: (() => void)[];
beforeEach(async () => {
  game = await startGame();
  sheets = { slash: sheet() };
  late = [];
  vi.spyOn(EffectSheetCache.instance, 'getDisplay').mockImplementation((key, callback, receiver) => {
    if (sheets[key]) callback?.call(receiver, sheets[key]);
    else if (callback) late.push(() => callback.call(receiver, sheet({}, key)));
  });
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

/** What is to be seen of effects on the map. */
const onMap = () =>
  App.avatarLayer.children
    .flatMap((layer) => (layer as Container).children)
    .filter((view) => view instanceof EffectSheetPlayer);

/** Whether it shows a picture at this moment. */
const isSeen = (view: EffectSheetPlayer) =>
  (view.children as readonly Container[]).some(
    (layer) => layer.visible && (layer.children[0] as Bitmap).texture !== null,
  );

it('looks the same from the left as from the right, and from below when nothing fits better', () => {
  const data = sheet({ directions: { [R_R]: [item], [B_B]: [item] } });
  const right = data.getBySkillByDir(R_R);
  expect(data.getBySkillByDir(L_L)).toMatchObject({ scaleX: -1, items: right?.items });
  // There is no R_T to use or to mirror, so both get the very object that looks down; `mirrored`
  // would have made a new one.
  for (const direction of [R_T, L_T]) expect(data.getBySkillByDir(direction)).toBe(data.$eff[`eff${B_B}`]);
});

describe('an effect of a figure', () => {
  it('ends after the times it was given, and tells once', async () => {
    const effect = GObj.create(SkillEffect);
    const ended = vi.fn();
    effect.addEventListener(Events.COMPLETE, ended);
    effect.play('slash', 0, 2);
    // Two plays are asked for: after 700 ms it is still busy, after 1300 ms both are over and the
    // event has come once.
    await game.advance(700);
    expect([effect.playing, ended.mock.calls.length]).toEqual([true, 0]);
    await game.advance(600);
    expect([effect.playing, ended.mock.calls.length]).toEqual([false, 1]);

    effect.play('slash');
    // Without a number of plays it doesn't end; the one call counted below is that of the first
    // run.
    await game.advance(60_000);
    expect([effect.playing, ended.mock.calls.length]).toEqual([true, 1]);
    expect(isSeen(effect)).toBe(true);
  });

  it('stays as its owner has turned it', () => {
    const effect = GObj.create(SkillEffect);
    effect.scaleX = -1;
    effect.play('slash');
    // Starting must leave the owner's scale alone; recycling sets it back for the next user.
    expect(effect.scaleX).toBe(-1);
    effect.recycle();
    expect(effect.scaleX).toBe(1);
  });
});

it('of the map leaves nothing on the ground when it has ended, though nobody takes it away', async () => {
  sheets.slash = sheet({ directions: { [B_B]: [item, { ...item, below: true }] } });
  const [ground] = App.avatarLayer.children as readonly Container[];
  // Counted beforehand, because the layer may have children of its own.
  const before = ground.numChildren;
  MapEffectAction.do({ name: 'slash', x: 100, y: 100, loop: 1 });
  // Of the two items, the one marked `below` adds a child to the ground.
  expect(ground.numChildren).toBe(before + 1);
  await game.advance(1000);
  expect([ground.numChildren, onMap()]).toEqual([before, []]);
});

describe('a shot', () => {
  /** Every place that it has on its way. */
  const wayOf = async (shot: EffectSheetPlayer) => {
    const way: string[] = [];
    // A shot that has ended has no parent any more. The limit of 100 places stops the loop if one
    // should never end.
    while (shot.parent && way.length < 100) {
      way.push(`${Math.round(shot.x)} ${Math.round(shot.y)}`);
      await game.advance(16);
    }
    // A frame of flight can last longer than one step of the clock and then gives the same place
    // twice. The set keeps the first of each, in the order of the flight.
    return [...new Set(way)];
  };

  // 120 pixels at 30 a frame make 4 frames of flight, which is five places with the start. A shot
  // at its own starting point has a flight of 0 and knows just one place.
  it.each([
    { way: 'ahead', target: [120, 0], places: ['0 0', '30 0', '60 0', '90 0', '120 0'] },
    { way: 'down', target: [0, 120], places: ['0 0', '0 30', '0 60', '0 90', '0 120'] },
    { way: 'nowhere', target: [0, 0], places: ['0 0'] },
  ])('flies straight $way at the speed of its sheet', async ({ target: [tx, ty], places }) => {
    sheets.slash = sheet({ shootSpeed: 30 });
    const shot = new SkillShootView();
    shot.shoot('slash', 0, 0, tx, ty);
    expect(await wayOf(shot)).toEqual(places);
  });

  it('rises in an arc and lands on its target', async () => {
    const shot = new SkillParabolaView();
    shot.shoot('slash', 0, 100, 200, 100);
    const way = await wayOf(shot);
    // One place for the start and one for each frame; 0.8 is the `SLOWER` of SkillParabolaView.
    expect(way).toHaveLength(1 + Math.ceil(200 / (0.8 * GConfig.SHOOT_SPEED)));
    // The last frame is the whole of the flight, part 1 of the curve, so it meets the target
    // exactly however the flight was rounded.
    expect(way.at(-1)).toBe('200 100');
    // The curve is drawn towards 100 − 0.8 × 200 = −60 and so rises to about 20 halfway; a smaller
    // y is higher up.
    expect(Math.min(...way.map((place) => Number(place.split(' ')[1])))).toBeLessThan(30);
  });

  it('through the ground breaks out on its way and at the target', async () => {
    // At 20 pixels a frame, 200 pixels take 10 frames. The stretches of 60 are full at frames 3, 6
    // and 9, which gives 60, 120 and 180; the target at 200 comes with the end.
    const moving = { ...item, impaleSpeed: 20, impaleDis: 60 };
    sheets.slash = sheet({ ftime: 10, directions: { [B_B]: [item, moving] } });
    const view = new SkillImpaleView();
    const seen = vi.spyOn(view, 'showFollow');
    view.shoot('slash', 0, 0, 200, 0);
    // The sheet has answered within `shoot`, so the view has already hidden itself and sent off
    // the moving part.
    expect(view.visible).toBe(false);
    await game.advance(120);
    expect([view.visible, isSeen(view)]).toEqual([true, true]);
    await game.advance(1000);
    // The moving part leaves `last` out on its way, and the spy records the arguments as passed,
    // hence undefined and not false.
    expect(seen.mock.calls.map(([x, , , last]) => [x, last])).toEqual([
      [60, undefined],
      [120, undefined],
      [180, undefined],
      [200, true],
    ]);
    expect(onMap()).toEqual([]);
  });
});

describe('a skill', () => {
  const at = (x: number) => ({ x, y: 500, footy: 500, direction8: R_R }) as AvatarView;

  it('shows all that its record names, and none of it stays', async () => {
    const skill = { attack: 'slash', shoot: 'slash', parabola: 'slash', trail: ['slash'] };
    SkillAction.action(skill, at(100), at(400));
    // One view each for attack, shoot and parabola. The trail adds nothing yet, because its
    // effects are left when the parabola is placed.
    expect(onMap()).toHaveLength(3);
    await game.advance(3000);
    expect(onMap()).toEqual([]);

    SkillAction.action(skill, at(100), at(400));
    // The second round is still playing when the map changes, and all of it has to go.
    App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
    expect(onMap()).toEqual([]);
  });

  it('whose pictures come too late, or never, is not shown any more', async () => {
    SkillAction.do('unheard_of', R_R, 100, 100);
    // Longer than the 600 ms that a PassingEffect waits for its sheet.
    await game.advance(1000);
    expect(onMap()).toEqual([]);
    // The answers reach a view that has already ended, and must not bring it back to the map.
    for (const answer of late) answer();
    expect(onMap()).toEqual([]);
  });
});
