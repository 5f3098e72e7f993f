/*
 * Checks figures, labels, after-images and swaying against a started game whose loader is
 * replaced. Each load is worked out at once, from missing and description as they stand, but its
 * answer waits in a queue until arrive lets it through. A test therefore sets those two before it
 * asks for a part, and can look at a figure before and after its pictures come. Time passes only
 * through game.advance or by calling the update methods by hand.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { GConfig } from '#core/tables/GConfig';
import { type Container, type DisplayObject, type Image, type TextField, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { AvatarLayer } from '../AvatarLayer.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import type { RoleRecord } from '../battle/records.ts';
import { BaseMovePlugin } from './BaseMovePlugin.ts';
import { FigureActionView } from './FigureActionView.ts';
import { GhostView } from './GhostView.ts';
import { NpcView } from './NpcView.ts';
import { RoleName } from './RoleName.ts';
import { RoleView } from './RoleView.ts';

const { PART_BODY, PART_MOUNT, PART_WEAPON, ACTION_ATTACK } = AvatarConsts;
const FRAMES = 4;

let game: TestGame;
/** Folders whose sheets cannot be had, and what the others say beside their frames. */
let missing: string[];
/**
 * Merged into each JSON answer, so a test can give a sheet an action or an effect of its own.
 */
let description: object;
/**
 * Loads that were asked for and not yet answered, oldest first.
 */
let answers: (() => void)[];

beforeEach(async () => {
  game = await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  missing = [];
  description = {};
  answers = [];
  vi.spyOn(LoaderManager, 'load').mockImplementation((url, complete, receiver, _priority, args) => {
    // Twenty frames that differ in width, from 20 to 39.
    const frames = Array.from({ length: 5 * FRAMES }, (_, i) => ({
      x: 0,
      y: 0,
      w: 20 + i,
      h: 10,
      ox: -10,
      oy: -60,
    }));
    const data = url.endsWith('json')
      ? { frames, size: FRAMES, ...description }
      : Texture.from({ width: 100, height: 100 });
    const isThere = !missing.some((folder) => url.includes(folder));
    // A missing file is still answered, only without data; the caller learns of the failure
    // through the same callback.
    const record = { url, args, data: isThere ? data : undefined, dispose() {} };
    answers.push(() => complete?.call(receiver, record as unknown as LoaderVO<never, never>));
  });
});

function arrive(): void {
  // Answers may ask for further files, which join the queue and are answered in the same call.
  while (answers.length) answers.shift()?.();
}

/**
 * Goes through the tree depth first, in the order of the children, so the name of a fresh label
 * comes first.
 */
const textsOf = (object: DisplayObject): TextField[] =>
  'text' in object ? [object as TextField] : ((object as Container).children ?? []).flatMap(textsOf);

describe('somebody on the map', () => {
  test('has a mount that walks whatever the rider does', () => {
    const view = GObj.create(RoleView);
    view.updatePart('200011');
    view.updatePart('50001', PART_MOUNT);
    view.setAction(ACTION_ATTACK);
    expect([PART_BODY, PART_MOUNT].map((kind) => view.getPart(kind)?.action)).toEqual([
      ACTION_ATTACK,
      AvatarConsts.ACTION_WALK,
    ]);
  });

  test('hides a part and shows it again without loading it anew', () => {
    const view = GObj.create(RoleView);
    view.updatePart('20001', PART_WEAPON);
    // Kept to compare later: the same object must come back, not merely another weapon that looks
    // alike.
    const weapon = view.getPart(PART_WEAPON);
    view.updateVisible('20001', PART_WEAPON, false);
    expect(weapon?.visible).toBe(false);
    view.updateVisible('20001', PART_WEAPON, true);
    expect([view.getPart(PART_WEAPON), weapon?.visible]).toEqual([weapon, true]);
  });

  test('has no mount in a form without one, whoever lets it come back after a jump', () => {
    const view = GObj.create(RoleView);
    view.updatePart('50001', PART_MOUNT);
    const isSeen = () => view.getPart(PART_MOUNT)?.visible;
    const jump = () => {
      view.hideMount();
      view.showMount();
      return isSeen();
    };
    // The form hides the mount through updateVisible, the jump through hideMount. showMount may
    // only take back its own hiding, so the mount stays away until the form allows it too.
    view.updateVisible('50001', PART_MOUNT, false);
    expect(jump()).toBe(false);
    view.updateVisible('50001', PART_MOUNT, true);
    expect([isSeen(), jump()]).toEqual([true, true]);
  });

  test('is a shadow when there are no pictures, until there are', async () => {
    const view = GObj.create(NpcView);
    // Must be set before updatePart, as the loader decides on the data when it is asked.
    missing = ['ghost'];
    view.updatePart('ghost');
    view.show();
    arrive();
    // Children without a source, such as the parts themselves, are dropped, which leaves the
    // missing-figure picture.
    const sources = () => (view.children as Image[]).map(({ source }) => source).filter(Boolean);
    await game.advance(300);
    expect(sources()).toEqual([]);
    await game.advance(600);
    expect(sources()).toEqual(['game_json.figure_missing_png']);
    view.updatePart('wolf');
    arrive();
    await game.advance(100);
    expect(sources()).toEqual([]);
  });

  test('tells its name when it is the chosen foe, or nobody to be fought', () => {
    const attr = Object.assign(new BattleAttr(), { lefthp: 50, maxhp: 100 });
    const wolf = { id: 1, x: 0, y: 0, name: 'Wolf', showName: true, attr };
    const named = (record: object, selected = false) => {
      const view = GObj.create(NpcView);
      // The record comes before the selection, because the view passes the selection on only to a
      // label that exists.
      view.updateData(record as typeof wolf);
      view.selected = selected;
      view.show();
      view.update();
      return textsOf(view)
        .filter((text) => text.isVisible)
        .map(({ text }) => text);
    };
    // Half its life is left, so an unchosen wolf has a bar but no name. Without attributes it
    // cannot be fought and is named unchosen; without showName even the chosen one has no label.
    expect(named(wolf)).toEqual([]);
    expect(named(wolf, true)).toEqual(['Wolf']);
    expect(named({ ...wolf, attr: undefined })).toEqual(['Wolf']);
    expect(named({ ...wolf, showName: false }, true)).toEqual([]);
  });
});

describe('after-images', () => {
  const body = { ghost: Texture.from({ width: 10, height: 10 }), gx: 0, gy: 0, gscaleX: 1 };

  // Walks the chain from the head, which has no parent and so does not turn up. Alpha is rounded
  // because 0.5 - 0.05 * 3 is not exact in floating point.
  const images = (head: GhostView) => {
    const shown: [x: number, alpha: number][] = [];
    for (let ghost: GhostView | null = head; ghost; ghost = ghost.next)
      if (ghost.parent) shown.push([ghost.x, Math.round(ghost.alpha * 100)]);
    return shown;
  };

  test('show where somebody was in the last frames, and are gone soon after the end', () => {
    GConfig.GHOST_NUM = 3;
    const trail = new GhostView();
    const step = () => {
      body.gx += 10;
      // Calls the private frame handler directly, so one step is exactly one frame and no clock is
      // involved.
      (Reflect.get(trail, '__enterFrame') as () => void).call(trail);
    };
    trail.start(body);
    for (let i = 0; i < 6; i++) step();
    // The body is at 60 after six steps. Segment 1 shows it one frame earlier at 50, segment 2 at
    // 40 and segment 3 at 30; with GHOST_NUM at 3 no fourth is made.
    expect(images(trail)).toEqual([
      [50, 45],
      [40, 40],
      [30, 35],
    ]);
    trail.stop();
    // The first step after stop only passes the end on to segment 1, and the next three take away
    // one image each. The fourth also brings the count to 4, above GHOST_NUM, which clears the
    // trail.
    for (let i = 0; i < 4; i++) step();
    expect(images(trail)).toEqual([]);
  });
});

describe('a player’s label', () => {
  const record = (changes: Partial<RoleRecord> = {}) =>
    Object.assign(new RoleVO(), { uid: 5, name: 'Somebody', attr: new BattleAttr() }, changes) as RoleRecord;
  const colourOf = (changes: Partial<RoleRecord>) => {
    const label = new RoleName();
    label.updateData(record(changes));
    return textsOf(label)[0].textColor;
  };

  test('says by its colour whose side somebody is on', () => {
    // The last case is the player himself in camp 2, and the camp's colour wins over his own.
    const own = { uid: App.playerVo.uid };
    expect([{}, own, { camp: 1 }, { ...own, camp: 2 }].map(colourOf)).toEqual([
      Color.F,
      Color.H,
      Color.C,
      Color.Q3,
    ]);
  });

  test('puts the partner over the name, and takes the line away after a parting', () => {
    const label = new RoleName();
    label.updateData(record({ partnerName: 'Jade' }));
    // A larger y is lower on the screen, so the name at -12 sorts before the partner at -32.
    const [name, partner] = textsOf(label).sort((a, b) => b.y - a.y);
    expect(partner.text).toContain('Jade');
    expect(name.y - partner.y).toBe(20);
    label.updateData(record());
    // Only the name is left in the tree; the partner's field still exists but has no parent.
    expect(textsOf(label)).toEqual([name]);
  });

  test('leaves the place in a crowd to the own name, and to whoever stands in front', () => {
    const layer = new AvatarLayer();
    // Two pairs that are too close: 20 by 4 apart around the player himself, and 20 by 10 apart
    // between strangers, where the one with the larger y stands in front.
    const views = [
      { uid: 1, x: 100, y: 100 },
      { uid: App.playerVo.uid, x: 120, y: 104 },
      { uid: 2, x: 500, y: 300 },
      { uid: 3, x: 520, y: 310 },
    ].map(({ uid, ...place }) => {
      const view = Object.assign(GObj.create(RoleView), place);
      view.updateData(record({ uid }));
      layer.register(view);
      return view;
    });
    const named = () => views.map(({ nameLabel }) => nameLabel?.isNamed);
    layer.update();
    expect(named()).toEqual([false, true, false, true]);
    // Moved 180 away from the own figure, the first one has room for its name again.
    views[0].x = 300;
    // The change need not show at the very first update, so the layer gets twenty before the names
    // are read.
    for (let frames = 0; frames < 20; frames++) layer.update();
    expect(named()).toEqual([true, true, false, true]);

    // Whose partner is named there, too, needs more room.
    views[2].y = 285;
    for (let frames = 0; frames < 20; frames++) layer.update();
    expect(named()).toEqual([true, true, true, true]);
    // The figures are 25 apart in height, 285 and 310, which is enough for one line of words. The
    // partner's line makes nameRise 20, and the front label reaches the one behind it again.
    views[3].updateData(record({ uid: 3, partnerName: 'Jade' }));
    for (let frames = 0; frames < 20; frames++) layer.update();
    expect(named()).toEqual([true, true, false, true]);
  });
});

describe('a figure on a screen', () => {
  const show = () => {
    const figure = game.stage.addChild(GObj.create(FigureActionView));
    figure.updatePart('200031');
    return figure;
  };

  test('plays its own action once, as soon as it is known', async () => {
    description = { otherAction: 'dance' };
    const figure = show();
    // Asked for before the sheet has come, so the name of the action is not known yet and the wish
    // has to be remembered.
    figure.doAction();
    await game.advance(500);
    expect(figure.getPart()?.action).toBe(AvatarConsts.ACTION_STAND);
    arrive();
    await game.advance(100);
    expect(figure.getPart()?.action).toBe('dance');
    // The dance has pictures of its own, which are asked for only once the action is known and
    // need a second round of answers.
    arrive();
    // Four frames and one interval to spare, enough to play once and go back to standing.
    await game.advance(GConfig.PLAY_FIGURE_INTERVAL * (FRAMES + 1));
    expect(figure.getPart()?.action).toBe(AvatarConsts.ACTION_STAND);
  });

  test('is hidden by its effect for the time that this says', async () => {
    description = { effect: { res: 'light', time: 500 } };
    const figure = show();
    arrive();
    // Nothing is answered from here on, so hiding and showing the body must not depend on the
    // pictures of the effect.
    figure.doEffect();
    const seen = [figure.getPart()?.visible];
    await game.advance(500);
    expect([...seen, figure.getPart()?.visible]).toEqual([false, true]);
  });
});

test('something sways along its line, step by step', async () => {
  const target = { x: 50, y: 20 };
  const sway = new BaseMovePlugin();
  // An angle of 90 makes the line upright: only y moves, by up to 8 around 20, while x stays at
  // 50.
  sway.registerTarget(target, { speed: 0.5, radius: 8, angle: 90 });
  const places: number[] = [];
  for (let i = 0; i < 4; i++) {
    await game.advance(120);
    places.push(Math.round(target.y));
  }
  // Offsets of 8, 0, -8 and 0: each 120 is a quarter of a full swing.
  expect(places).toEqual([28, 20, 12, 20]);
  expect(Math.round(target.x)).toBe(50);
  sway.dispose();
  await game.advance(500);
  expect(Math.round(target.y)).toBe(20);
});
