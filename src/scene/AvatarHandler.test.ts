/*
 * Drives a minimal walker through AvatarHandler by advancing the engine's clock, and checks where
 * it stands, which poses it took and how often its end was reported. The last test checks the
 * drawing order in the avatar layer instead. Every test starts a fresh game, and nothing moves
 * until frames are advanced.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { App } from '#core/App';
import { Handler } from '#core/Handler';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { clock, Shape } from '#engine';
import { startGame } from '#test/startGame';
import { AvatarHandler } from './AvatarHandler.ts';
import { UnseenView } from './AvatarView.ts';

class View extends UnseenView {
  readonly poses: string[] = [];
  override setAction(action?: string): void {
    this.poses.push(action ?? '');
  }
}

class Walker extends AvatarHandler<{ id: number; x: number; y: number }, View> {
  readonly carried: number[] = [];

  constructor() {
    // This already runs init, before carried has its array, so init must not touch that field.
    super({ id: 1, x: 0, y: 0 });
  }

  protected override init(): void {
    this._avatar = new View();
    this.speed = 10;
    this.start();
  }

  /** Type 4 carries at once, on the next frame; no other type does. */
  override acrAction(type: number, x: number, y: number): boolean {
    if (type !== 4) return false;
    this._onaction = true;
    this.carried.push(x);
    clock.setTimeout(() => {
      this.initPos(x, y);
      this.acrOver();
    }, 100);
    return true;
  }
}

/**
 * The extra hundredth of a millisecond keeps rounding from leaving out the last frame.
 */
const frames = (count: number) => clock.advance((count * 1000) / clock.frameRate + 0.01);

beforeEach(() => startGame());

describe('a walk', () => {
  let walker: Walker;
  let ends: number[];
  beforeEach(() => {
    ends = [];
    walker = new Walker();
    walker._actionOverHandler = Handler.create(null, () => ends.push(walker.x));
  });

  // The first frame only picks the point and the second walks 10 pixels, hence y 10. The remaining
  // steps end exactly on each point, and the corner brings no second walk pose because the goal
  // stays set.
  test('goes from point to point, tells of its end once, and stands', () => {
    walker.paths = [
      { x: 0, y: 35 },
      { x: 30, y: 35 },
    ];
    frames(2);
    expect([walker.x, walker.y, walker.isMoving, walker.avatar?.direction8]).toEqual([
      0,
      10,
      true,
      AvatarConsts.B_B,
    ]);
    frames(20);
    expect([walker.x, walker.y, ends, walker.isIdle]).toEqual([30, 35, [30], true]);
    expect(walker.avatar?.poses).toEqual([AvatarConsts.ACTION_WALK, AvatarConsts.ACTION_STAND]);
  });

  // After three frames the timer is still pending, so x is 0. Walking 500 pixels at 10 a step
  // would take far longer than the frames given here.
  test('is carried to points that name a timed action, and walks to those that name another', () => {
    walker.paths = [
      { x: 500, y: 0, a: 4 },
      { x: 520, y: 0, a: 5 },
    ];
    frames(3);
    expect([walker.carried, walker.x, walker.isIdle]).toEqual([[500], 0, false]);
    frames(12);
    expect([walker.x, ends]).toEqual([520, [520]]);
  });

  test('that stops tells nobody', () => {
    walker.paths = [{ x: 500, y: 0 }];
    frames(5);
    walker.paths = [];
    const { x } = walker;
    frames(5);
    expect([walker.x, walker.isIdle, ends]).toEqual([x, true, []]);
  });

  // One frame takes up the point at distance 0, and the next finds the path used up and reports
  // the end.
  test('to where one stands ends, but never within the call that began it', () => {
    walker.paths = [{ x: 0, y: 0 }];
    expect(ends).toEqual([]);
    frames(3);
    expect(ends).toEqual([0]);
  });

  test('ends with its walker', () => {
    walker.paths = [{ x: 500, y: 0 }];
    frames(2);
    walker.dispose();
    frames(5);
    expect([walker.avatar, ends]).toEqual([null, []]);
  });
});

// Views 1 and 3 share y 10 and keep the order in which they were registered. Moved to 25, view 1
// belongs between view 2 at 20 and view 0 at 30.
test('who stands further down hides those behind', () => {
  const layer = App.avatarLayer;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  const views = [30, 10, 20, 10].map((y, i) => Object.assign(new Shape(), { y, name: `${i}` }));
  for (const view of views) layer.register(view);
  const order = () => views[0].parent?.children.filter((view) => view.name).map((view) => view.name);
  frames(1);
  expect(order()).toEqual(['1', '3', '2', '0']);
  views[1].y = 25;
  frames(1);
  expect(order()).toEqual(['3', '2', '1', '0']);
});
