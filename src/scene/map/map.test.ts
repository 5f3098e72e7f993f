import { beforeEach, describe, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { GConfig } from '#core/tables/GConfig';
import { KsEvent } from '#core/tables/KsEvent';
import { StageManager } from '#core/time/StageManager';
import { type Bitmap, type Container, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BaseScene } from '../BaseScene.ts';
import { BgMode, type MapData } from '../MapData.ts';
import { BgScaleLayer } from './BgScaleLayer.ts';
import { BgsLayer } from './BgsLayer.ts';
import { BgTileHelp } from './BgTileHelp.ts';
import { BuildView } from './BuildView.ts';
import { KSCamera } from './KSCamera.ts';
import { TileCache } from './TileCache.ts';

const SIZE = 256;
const THUMB = 'thumb.jpg';

let game: TestGame;
/** What was asked for, without its folder, and what waits for its answer. Missing files answer without data. */
let asked: string[];
/**
 * Keyed by the bare file name, so a later request of the same name replaces the earlier one.
 */
let pending: Map<string, () => void>;
/**
 * Read when an answer is given, not when it is asked for, so a test may fill it in between.
 */
const missing = new Set<string>();

beforeEach(async () => {
  game = await startGame();
  GConfig.$TILE_SIZE = SIZE;
  GConfig.$TILE_COL = 2;
  GConfig.$TILE_ROW = 1;
  // The view is 480 by 800, and the camera's target stands 240, 280 from its upper left corner.
  Object.assign(StageManager, { stageWidth: 480, stageHeight: 800, cameraX: 240, cameraY: 280 });
  asked = [];
  pending = new Map();
  missing.clear();
  vi.spyOn(LoaderManager, 'load').mockImplementation((url, complete, receiver, _priority, args) => {
    const name = url.slice(url.lastIndexOf('/') + 1);
    asked.push(name);
    pending.set(name, () => {
      // The thumbnail differs in size from a tile, so a texture's width tells which of them is
      // shown.
      const size = name === THUMB ? 100 : SIZE;
      const data = missing.has(name) ? undefined : Texture.from({ width: size, height: size });
      complete?.call(receiver, { url, args, data, dispose() {} } as unknown as LoaderVO<never, never>);
    });
  });
});

/** Lets these pictures come, or all that are on the way. */
function arrive(...names: string[]): void {
  // The names are copied first, since the loop deletes from the map and an answer may bring new
  // requests.
  for (const name of names.length ? names : [...pending.keys()]) {
    pending.get(name)?.();
    pending.delete(name);
  }
}

describe('a grid place shows', () => {
  const shown = (row: number, column: number, w = 1000, h = 600) => {
    const { br, bc, x, y } = BgTileHelp.getTiteVO(7, w, h, row, column);
    return [br, bc, x, y];
  };

  // A picture of 1000 by 600 has 4 columns and 3 rows, the last ones cut short. Column 4 begins at
  // 1024, which is 24 into the repeated picture, so tile 0. Column -1 begins at -256, which is 744
  // in the picture, so tile 2 and not the cut tile 3.
  test.each([
    ['its own tile inside the picture', [1, 2], [1, 2, 512, 256]],
    ['the first column after the last one', [0, 4], [0, 0, 1024, 0]],
    ['where its left edge lies, before the first one', [0, -1], [0, 2, -256, 0]],
    ['the first row after the last one', [3, 0], [0, 0, 0, 768]],
  ])('%s', (_, [row, column], tile) => {
    expect(shown(row, column)).toEqual(tile);
  });

  test('neighbours without a gap, when the picture ends with a tile', () => {
    // With 1024 the tiles fit exactly: -1 begins at 768 and gives 3, and 4 begins at 1024 and
    // gives 0.
    const columns = [-2, -1, 0, 3, 4, 5].map((column) => shown(0, column, 1024)[1]);
    expect(columns).toEqual([2, 3, 0, 3, 0, 1]);
  });
});

describe('the background', () => {
  // The empty layer takes folder and size from the map: 4 columns and 2 rows.
  const map: MapData = { mapId: 7, w: 1024, h: 512, layers: [{}] };

  function show(data: Partial<MapData> = {}) {
    const background = App.layer.sceneLayer.addChild(new BgsLayer());
    background.updateData({ ...map, ...data });
    const [layer] = background.children as Container[];
    // Read afresh at each call; a tile without a texture counts as width 0.
    const tiles = () =>
      (layer.children as Bitmap[]).map(({ x, y, texture }) => [x, y, texture?.width ?? 0]).sort(byPlace);
    return { background, layer, tiles };
  }
  // By row, then by column, so the first three entries are the top row.
  const byPlace = (a: number[], b: number[]) => a[1] - b[1] || a[0] - b[0];

  test('has only the tiles around the view, and they serve again as it moves', () => {
    const { background, layer, tiles } = show();
    background.updateCamera(0, 0);
    const first = [...layer.children];
    expect(asked.sort()).toEqual(['0_0.jpg', '0_1.jpg', '0_2.jpg', '1_0.jpg', '1_1.jpg', '1_2.jpg', THUMB]);
    // 544 lies in column 2, and the grid begins one column earlier, at 256.
    background.updateCamera(544, 0);
    expect(tiles().map(([x]) => x)).toEqual([256, 512, 768, 256, 512, 768]);
    // Tiles that leave on one side are used again on the other, so no new ones may appear.
    expect(new Set(layer.children)).toEqual(new Set(first));
  });

  test('shows pieces of the thumbnail until the tiles come, and for those that never do', () => {
    const { background, tiles } = show();
    missing.add('0_1.jpg');
    background.updateCamera(0, 0);
    // The tile that came before the thumbnail must keep its picture.
    arrive('0_0.jpg', THUMB);
    // The map is 10.24 times as wide as the thumbnail, so a tile of 256 covers 25 of its pixels.
    const piece = (SIZE * 100) / map.w;
    expect(tiles().slice(0, 3)).toEqual([
      [0, 0, SIZE],
      [256, 0, piece],
      [512, 0, piece],
    ]);
    arrive();
    // The missing tile was answered without data and keeps its piece.
    expect(tiles().map(([, , width]) => width)).toEqual([SIZE, piece, SIZE, SIZE, SIZE, SIZE]);

    missing.clear();
    // The cache forgets its failures, and then the tile without a picture asks again.
    DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
    arrive();
    expect(tiles()[1]).toEqual([256, 0, SIZE]);
  });

  test('goes on as its own reflection where a wide view reaches over its sides', () => {
    const { background, layer, tiles } = show();
    const looks = () => (layer.children as Bitmap[]).map(({ x, scaleX }) => [x, Math.sign(scaleX)]);
    // Columns -1 and -2 show tiles 0 and 1 from behind, with their right edges at 0 and -256.
    background.updateCamera(-300, 0);
    // Those that look the other way hang on their right edge.
    expect(looks()).toEqual(
      expect.arrayContaining([
        [0, -1],
        [-256, -1],
        [0, 1],
      ]),
    );
    // Column 4 reflects tile 3 with its right edge at 1280, and column 5 reflects tile 2 at 1536.
    background.updateCamera(900, 0);
    expect(looks()).toEqual(
      expect.arrayContaining([
        [768, 1],
        [1280, -1],
        [1536, -1],
      ]),
    );
    // The reflection uses the tiles 0 to 3 again; a fifth column does not exist.
    expect(asked).not.toContain('0_4.jpg');
    arrive();
    expect(tiles().every(([, , width]) => width === SIZE)).toBe(true);
  });

  test('fills a stage that has grown, though the view begins where it did', () => {
    // Wide enough that the larger view still ends inside the picture, without reflections.
    const { background, tiles } = show({ w: 4096 });
    background.updateCamera(0, 0);
    GConfig.$TILE_COL = 5;
    StageManager.stageWidth = 1200;
    // The place is the same as before, so it is the changed stage size that must trigger the new
    // layout.
    background.updateCamera(0, 0);
    expect(Math.max(...tiles().map(([x]) => x))).toBe(5 * SIZE);
  });

  test('repeats without borders, and a tile that is there twice is loaded once', () => {
    const { background, tiles } = show({ mode: BgMode.noborder, w: 512 });
    // The grid starts at column -2. With two columns in the picture, -2 and 0 both show tile 0,
    // and the cache must answer both from one request.
    background.updateCamera(-SIZE, 0);
    expect(tiles().map(([x]) => x)).toContain(-2 * SIZE);
    expect(asked.filter((name) => name === '0_0.jpg')).toHaveLength(1);
    arrive();
    expect(tiles().every(([, , width]) => width === SIZE)).toBe(true);
  });

  test('forgets a picture that comes after its tile has gone elsewhere', () => {
    const { background, tiles } = show({ w: 4096 });
    background.updateCamera(0, 0);
    background.updateCamera(3000, 0);
    // These answers belong to addresses that the tiles have given up. No thumbnail has come
    // either, so the widths stay 0.
    arrive('0_0.jpg', '0_1.jpg', '0_2.jpg');
    expect(tiles().every(([, , width]) => width === 0)).toBe(true);
  });

  test('lets go of everything when the map is left', () => {
    const { background } = show();
    background.updateCamera(0, 0);
    // The move makes tiles change their address, so releases on the way are covered as well as
    // those at the end.
    background.updateCamera(600, 0);
    background.dispose();
    // An entry left here would mean that a tile was added to the cache without being taken out
    // again.
    expect(Reflect.get(TileCache.instance, 'users')).toEqual(new Map());
  });

  test('draws what is far away smaller, slower, and with more tiles', () => {
    const { background, layer } = show({ layers: [{ scale: 0.5 }] });
    background.updateCamera(100, 40);
    expect(layer).toBeInstanceOf(BgScaleLayer);
    // The layer is shifted by (1 - 0.5) times the camera's place, so it seems to move at half
    // speed.
    expect([layer.x, layer.y, layer.scaleX]).toEqual([50, 20, 0.5]);
    // Half the scale doubles the grid to 4 columns and 2 rows, and both ends count: 5 times 3.
    expect(layer.numChildren).toBe((2 * 2 + 1) * (2 * 1 + 1));
    // The setter warns and leaves the scale as it is.
    layer.scaleX = 3;
    expect(layer.scaleX).toBe(0.5);
  });

  test('has buildings that stand on their foot', async () => {
    const building = GObj.create(BuildView);
    building.start({ key: 'pagoda.png', x: 300, y: 200 });
    // A second start must not move the building or change its picture.
    building.start({ key: 'gate.png', x: 9, y: 9 });
    await game.advance(50);
    arrive();
    const [picture] = building.children;
    expect([building.x, building.y, picture.x, picture.y]).toEqual([300, 200, -SIZE / 2, -SIZE]);
    expect(building.parent).not.toBeNull();
  });
});

describe('the camera', () => {
  // Shared by the tests and changed in place, as the camera reads it anew at each update.
  const target = { x: 0, y: 0 };

  function film(map: Partial<MapData> = {}) {
    const scene = new BaseScene();
    scene.enter({ mapId: 7, w: 2000, h: 2000, ...map });
    const camera = new KSCamera();
    // This also registers the camera for every frame, which is why each test disposes of it.
    camera.scene = scene;
    camera.target = target;
    // Subtracting from 0 avoids -0, which `toEqual` tells apart from 0.
    return { scene, camera, at: () => [0 - scene.x, 0 - scene.y] };
  }

  // The view's corner is the target less 240, 280, then held within the map. The far end stops at
  // 2000 - 480 = 1520 and 2000 - 800 = 1200. A map 400 wide in a view of 480 begins at -40.
  test.each([
    ['stays within the map', { x: 100, y: 100 }, {}, [0, 0]],
    ['as well at its far end', { x: 1990, y: 1990 }, {}, [1520, 1200]],
    ['goes on where there is no border', { x: 100, y: 100 }, { mode: BgMode.noborder }, [-140, -180]],
    ['keeps a map that is too small in the middle', { x: 300, y: 100 }, { w: 400 }, [-40, 0]],
  ])('%s', (_, place, map, edges) => {
    const { camera, at } = film(map);
    Object.assign(target, place);
    camera.update();
    expect(at()).toEqual(edges);
    camera.dispose();
  });

  test('keeps him between the bars of a wide stage, whatever lies beside the map', () => {
    Object.assign(StageManager, { stageWidth: 1500, cameraX: 750 });
    const { camera, at } = film();
    Object.assign(target, { x: 300, y: 1000 });
    camera.update();
    // The view may pass the map's edge here, since the limits apply to the part between the bars.
    expect(at()[0]).toBe(300 - 750);
    // As at the edge of a phone.
    target.x = 0;
    camera.update();
    // The middle part stops at 0, and the bar's width of 502 lies to the left of it.
    expect(at()[0]).toBe(-502);
    camera.dispose();
  });

  test('can follow gently, by a tenth of the way', () => {
    const { camera, at } = film({ mode: BgMode.noborder });
    camera.tween = true;
    Object.assign(target, { x: 100, y: 0 });
    const way = Array.from({ length: 3 }, () => {
      camera.update();
      // Adding the 240 back gives the point looked at.
      return at()[0] + 240;
    });
    // Each step is a tenth of what is left, cut to a whole number: 19 + 8.1 gives 27.
    expect(way).toEqual([10, 19, 27]);
    camera.dispose();
  });

  test('follows nobody while it is locked, but keeps its target in place when the stage changes', () => {
    const { camera, at } = film();
    Object.assign(target, { x: 1000, y: 1000 });
    camera.update();
    camera.locked = true;
    Object.assign(target, { x: 1200, y: 1000 });
    camera.update();
    // Still 1000 - 240 and 1000 - 280; the target's move to 1200 has no effect.
    expect(at()).toEqual([760, 720]);
    StageManager.cameraX = 200;
    DispatcherManager.dispatch(KsEvent.RESIZE);
    // The resize looks at the target's present place, 1200 - 200, although the camera stays
    // locked.
    expect(at()).toEqual([1000, 720]);
    camera.dispose();
  });
});
