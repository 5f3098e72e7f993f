/*
 * Checks how timed actions, map effects and slow steps behave over time. Each test begins with a
 * started game and a freshly entered map, since actions and effects live on a scene and end with
 * it. No real time passes: the tests push the engine's clock on by hand and then look at what
 * views and callbacks have become.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Bitmap, Container, clock, DisplayObject } from '#engine';
import { startGame } from '#test/startGame';
import { ActionConst } from './ActionConst.ts';
import { BattleAction } from './BattleAction.ts';
import { MapEffectAction } from './MapEffectAction.ts';
import { MapEffectView } from './presentation/MapEffectView.ts';
import { stepView } from './stepView.ts';

beforeEach(async () => {
  await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

/**
 * The extra hundredth of a millisecond keeps rounding from leaving the last frame just short of
 * its time.
 */
const frames = (count: number) => clock.advance((count * 1000) / clock.frameRate + 0.01);

describe('a timed action', () => {
  test('tells its owner once, however it ends', () => {
    const ended: string[] = [];
    const begin = (name: string) => BattleAction.do(99, new Bitmap(), 0, 0, () => ended.push(name));
    const action = begin('early');
    GObj.disposeObject(action);
    begin('with the map');
    // The first action has ended by disposal, this one ends by the change of map. The frames after
    // each would reveal a second call.
    frames(2);
    App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
    frames(2);
    expect(ended).toEqual(['early', 'with the map']);
  });

  test('on a view that is gone ends on the next frame', () => {
    let ended = 0;
    const view = new Bitmap();
    // With 5000 milliseconds to vanish, three frames can't end the action, so only the loss of the
    // view can.
    BattleAction.do(ActionConst.ACTION_TELEPORT, view, 300, 0, () => ended++, null, { vanishTime: 5000 });
    frames(3);
    expect(ended).toBe(0);
    view.dispose();
    frames(1);
    expect(ended).toBe(1);
  });

  test('takes a view out of sight while it glides, and shows it on its way to the target', () => {
    const view = new Bitmap();
    let ended = false;
    const done = () => {
      ended = true;
    };
    BattleAction.do(ActionConst.ACTION_TELEPORT, view, 300, 0, done, null, {
      teleport: 100,
      vanishTime: 500,
    });
    frames(1);
    expect([view.visible, view.x]).toEqual([false, 30]);
    clock.advance(500);
    frames(1);
    expect([view.visible, ended]).toEqual([true, true]);
    expect(view.x).toBeCloseTo(100, 2);
  });
});

describe('an effect of the map', () => {
  /** Each frame is a whole time through. */
  class Quick extends MapEffectView {
    /**
     * One update is one time through, so a loop of 3 stops at 3, while 0 or none is still playing
     * after ten frames.
     */
    times = 0;
    override update(): void {
      this.times++;
      this.complete();
    }
  }
  const play = (loop?: number) => {
    MapEffectAction.instance.addAction(1, Quick);
    return MapEffectAction.do({ type: 1, name: 'fire_1', loop }) as Quick;
  };

  test.each([
    [3, 3, false],
    [undefined, 10, true],
    [0, 10, true],
  ])('with %s times has played %i in ten frames', (loop, times, playing) => {
    const effect = play(loop);
    frames(10);
    expect([effect.times, effect.playing]).toEqual([times, playing]);
  });

  test('ends with the map', () => {
    const effect = play();
    App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
    expect(effect.disposed).toBe(true);
  });
});

test('slow steps lead somewhere where views stand on whole pixels', () => {
  DisplayObject.wholePixels = true;
  try {
    const view = new Container();
    // Each step is less than a pixel, yet the parts must add up: 12 × 0.25 = 3 and 12 × −0.5 = −6.
    for (let i = 0; i < 12; i++) stepView(view, 0.25, -0.5);
    expect([view.x, view.y]).toEqual([3, -6]);
    view.x = 100;
    stepView(view, 0.6, 0);
    stepView(view, 0.6, 0);
    expect(view.x).toBe(101);
  } finally {
    // The switch is static and holds for every view, so it goes back even when an expectation
    // fails.
    DisplayObject.wholePixels = false;
  }
});
