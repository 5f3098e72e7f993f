/*
 * Checks figures from the arithmetic of directions up to drawn parts and the cache of their
 * sheets. Loading is replaced by a queue: requests are noted in `loads`, and nothing arrives until
 * a test calls `answerAll`. Time moves only through `game.advance`, so frames and the expiry of
 * the cache can be checked exactly.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { GObj } from '#core/GObj';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ComConst } from '#core/tables/ComConst';
import { GConfig } from '#core/tables/GConfig';
import { Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { AvatarHelp, type Direction } from './AvatarHelp.ts';
import { AvatarSheetCache } from './AvatarSheetCache.ts';
import { FigureView } from './FigureView.ts';

const { B_B, R_B, R_R, R_T, T_T, L_T, L_L, L_B } = AvatarConsts;

// Each angle is the first of its sector: a hundredth of a degree less must give another direction.
// At 0 there is no sector before it, so there the test only asks that some direction comes back.
// 360 is not taken as 0: it gives `B_B`, not `R_R`.
it.each([
  [0, R_R],
  [20, R_B],
  [80, B_B],
  [100, L_B],
  [160, L_L],
  [190, L_T],
  [260, T_T],
  [280, R_T],
  [350, R_R],
  [360, B_B],
])('%i degrees lead in direction %i', (angle, direction) => {
  expect(AvatarHelp.angle2direction(angle)).toBe(direction);
  expect(AvatarHelp.angle2direction(angle - 0.01)).not.toBe(angle ? direction : undefined);
});

it('mirrors exactly the three left directions', () => {
  const all = Array.from({ length: 8 }, (_, i) => (i + 1) as Direction);
  expect(all.filter((direction) => AvatarHelp.direction2mirror(direction) < 0)).toEqual([L_T, L_L, L_B]);
  // Left directions borrow the art of the right ones, so a sheet holds only five directions.
  expect(all.map(AvatarHelp.direction2res)).toEqual([B_B, R_B, R_R, R_T, T_T, R_T, R_R, R_B]);
  expect(all.map(AvatarHelp.reverseDirection8).map(AvatarHelp.reverseDirection8)).toEqual(all);
});

/** Sheets of two frames for each direction; frame n is n + 1 pixels wide. */
const description = {
  frames: Array.from({ length: 10 }, (_, i) => ({ x: 0, y: 0, w: i + 1, h: 10, ox: -5, oy: -10 })),
  size: 2,
  order: [0, 0, 0, 0, 0],
  seat: 40,
};

let game: TestGame;
let loads: string[];
let answers: (() => void)[];
beforeEach(async () => {
  game = await startGame();
  loads = [];
  answers = [];
  // Addresses are cut down to start at `figure/`. Descriptions and pictures are told apart by
  // their ending, and each answer waits in the queue.
  vi.spyOn(LoaderManager, 'load').mockImplementation((url, complete, receiver, _priority, args) => {
    loads.push(url.slice(url.indexOf('figure/')));
    const data = url.endsWith('json') ? description : Texture.from({ width: 100, height: 100 });
    const record = { args, data, dispose() {} } as unknown as LoaderVO<never, never>;
    answers.push(() => complete?.call(receiver, record));
  });
});

const answerAll = () => {
  // Looks at the queue anew each time, so loads that an answer itself sets off are answered too.
  while (answers.length) answers.shift()?.();
};

it('shows all parts by one clock, turned and mirrored', async () => {
  const [figure, twin] = [GObj.create(FigureView), GObj.create(FigureView)];
  for (const view of [figure, twin]) {
    view.updatePart('200031');
    game.stage.addChild(view);
  }
  figure.updatePart(50002, AvatarConsts.PART_MOUNT);
  figure.setAction(AvatarConsts.ACTION_ATTACK);
  figure.direction8 = L_L;
  answerAll();
  // Both figures wear the same body, yet its description is asked for once.
  expect(loads.filter((url) => url === 'figure/body/200031/stand.json')).toHaveLength(1);
  // The figure attacks, but its mount keeps to its walk.
  expect(loads).toContain('figure/mount/50002/run.png');

  const [body, mount] = [figure.getPart('body'), figure.getPart('mount')];
  const widths = () => [body?.width, mount?.width];
  await game.advance(GConfig.PLAY_FIGURE_INTERVAL / 2);
  // `L_L` uses the art of `R_R`, the third direction. With two frames each, its frames are 4 and
  // 5, which are 5 and 6 pixels wide.
  expect(widths()).toEqual([5, 5]);
  await game.advance(GConfig.PLAY_FIGURE_INTERVAL);
  expect(widths()).toEqual([6, 6]);
  // The rider is raised by the seat: -10 - 40 = -50.
  expect([body?.y, mount?.y]).toEqual([-50, -10]);
  // Who takes another form is seen without his mount, and stands on the ground.
  mount!.visible = false;
  figure.direction8 = L_L;
  expect(body?.y).toBe(-10);
});

it('frees the sheets of figures that are gone', async () => {
  const sheet = `${ComConst.RES_URL}figure/body/200031/stand`;
  const figure = GObj.create(FigureView);
  figure.updatePart('200031');
  answerAll();
  // Lets the cache time run out, collects, then asks for the sheet again: a new request means that
  // it had been freed.
  const isHeld = async () => {
    await game.advance(GConfig.cacheLastTime);
    AvatarSheetCache.instance.gc();
    await game.advance(100);
    // Forgets earlier requests, so that only the one made by `getDisplay` counts.
    loads = [];
    AvatarSheetCache.instance.getDisplay(sheet);
    return loads.length === 0;
  };
  expect(await isHeld()).toBe(true);
  figure.dispose();
  expect(await isHeld()).toBe(false);
});
