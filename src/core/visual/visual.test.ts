/*
 * Tests the curves, the colour matrices, the colour tween and the icon cache. The engine's `clock`
 * is moved by hand, so frames pass only when a test advances it, and the loader is replaced by a
 * mock that answers on demand.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Bitmap, clock, type Texture } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { LoaderManager } from '../loading/LoaderManager.ts';
import type { LoaderVO } from '../loading/LoaderVO.ts';
import { forgetServices } from '../services.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { ColorMatrixUtil } from './ColorMatrixUtil.ts';
import { FilterHelp } from './FilterHelp.ts';
import { GEase } from './GEase.ts';
import { IconCache } from './IconCache.ts';
import { MatrixFilterTween } from './MatrixFilterTween.ts';

beforeEach(forgetServices);

it('finds points on curves of any degree', () => {
  expect(GEase.bezier(0, 50, 100, 0.5)).toBe(50);
  // The middle point weighs 2 * 0.5 * 0.5 = 0.5, and half of 160 is 80.
  expect(GEase.bezier(0, 160, 0, 0.5)).toBe(80);
  expect(GEase.bezier4(3, 3, 3, 3, 3, 0.7)).toBeCloseTo(3);
  expect([GEase.bezierN(0.5), GEase.bezierN(0.5, 7)]).toEqual([0, 7]);
});

it('takes whatever is given of a colour matrix', () => {
  expect(ColorMatrixUtil.format([9, 9, 9, 9])).toEqual([9, 9, 9, 9, ...ColorMatrixUtil.initMatrix.slice(4)]);
  // The result follows the 20 entries of `initMatrix`, so the 5 surplus ones are dropped.
  expect(ColorMatrixUtil.format(new Array(25).fill(2))).toHaveLength(20);
});

it('changes the colours of a view over time', () => {
  const view = new Bitmap();
  // Entry 4 is the offset of the red row.
  const red = () => view.filters?.[0].matrix[4];
  MatrixFilterTween.to(view, 500, FilterHelp.damageWhite);
  clock.advance(250);
  // A precision of -1 allows a difference of less than 5, so the last frame need not fall on
  // exactly 250 ms.
  expect(red()).toBeCloseTo(127, -1);
  clock.advance(300);
  expect(red()).toBe(255);

  MatrixFilterTween.from(view, 500, FilterHelp.damageWhite);
  clock.advance(600);
  // Without an end matrix the tween takes its filter off again.
  expect(view.filters).toBeNull();

  MatrixFilterTween.to(view, 500, FilterHelp.damageWhite);
  clock.advance(250);
  const halfWay = red();
  MatrixFilterTween.removeTweens(view);
  clock.advance(500);
  expect(red()).toBe(halfWay);
});

it('loads a picture once for all who show it, and frees it when nobody does', () => {
  const loads: string[] = [];
  let answer = () => {};
  let texture: Texture | undefined = {} as Texture;
  const dispose = vi.fn();
  vi.spyOn(LoaderManager, 'load').mockImplementation((url, complete, receiver, _priority, args) => {
    loads.push(url);
    // `texture` is read when the answer is given, so setting it to undefined beforehand makes a
    // load fail.
    answer = () =>
      complete?.call(receiver, { data: texture, args, dispose } as unknown as LoaderVO<never, never>);
  });
  const icons = IconCache.instance;
  const first = vi.fn();
  const second = vi.fn();

  icons.getIcon('dropped', first);
  // It is given up before the next frame, so `$delayExecute` finds no asker and loads nothing.
  icons.clearIcon('dropped', first);
  icons.getIcon('a', first);
  icons.getIcon('a', second);
  clock.advance(50);
  answer();
  expect(loads).toEqual(['a']);
  expect([first.mock.calls, second.mock.calls]).toEqual([[[texture, 'a']], [[texture, 'a']]]);

  const collect = () => {
    // Before `cacheLastTime` a call of `gc` would do nothing.
    clock.advance(GConfig.cacheLastTime);
    icons.gc();
    clock.advance(50);
  };
  icons.clearIcon('a', first);
  collect();
  // The second user still holds the picture, so the collection passes it over.
  expect(dispose).not.toHaveBeenCalled();
  icons.clearIcon('a', second);
  collect();
  expect(dispose).toHaveBeenCalledOnce();

  texture = undefined;
  const late = vi.fn();
  icons.getIcon('lost', late);
  clock.advance(50);
  answer();
  texture = {} as Texture;
  // The failed record is thrown away and the load starts again. Its asker was kept, so `late`
  // hears of the failure and then of the picture.
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  clock.advance(50);
  answer();
  expect(late.mock.calls).toEqual([
    [undefined, 'lost'],
    [texture, 'lost'],
  ]);
});
