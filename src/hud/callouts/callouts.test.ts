/*
 * Starts a whole game for each test and looks at the map as a player would, at three stages of
 * play: how many named buttons and red dots are seen, and where. Both are read from the display
 * tree under the UI layer. A dot counts only while its button is lit and its picture has an alpha
 * above zero, which is what `Callouts` changes.
 */
import { describe, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { StageManager } from '#core/time/StageManager';
import { Button, type DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import type { StartAs } from '#server/startAs';
import { visibleIn } from '#test/hour/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { EntryBtn } from '../base/EntryBtn.ts';
import { TopToolsBaseBtn } from '../base/TopToolsBaseBtn.ts';

interface Bounds {
  startAs: StartAs;
  buttons: number;
  dots: number;
}

/**
 * Upper limits, not exact counts. Eight is also the most that `Callouts` lets call at once.
 */
const ROLES: Bounds[] = [
  { startAs: { day: 1 }, buttons: 19, dots: 2 },
  { startAs: { day: 8, chapter: 70, vip: 3 }, buttons: 38, dots: 8 },
  { startAs: { day: 30, chapter: 300, vip: 10 }, buttons: 38, dots: 8 },
];

/** All ways around the map that have a name. */
const buttons = () =>
  visibleIn(App.layer.uiLayer).filter(
    (object) => object instanceof TopToolsBaseBtn || (object instanceof Button && !!object.label),
  );

/** The dots that somebody sees on the map. */
const dots = () =>
  visibleIn(App.layer.uiLayer)
    .map((object): DisplayObject | null | undefined => {
      if (object instanceof TopToolsBaseBtn) return object.showRedPoint ? object.redPointImg : null;
      return object instanceof Button && object.icon === StaticData.RED_POINT_PNG ? object.iconDisplay : null;
    })
    .filter((dot) => !!dot && dot.alpha > 0);

/** The middle half of the screen, where the fight is. */
function isInTheWay(button: DisplayObject): boolean {
  const { stageWidth, stageHeight } = StageManager;
  const { x, y } = button.localToGlobal(button.width / 2, button.height / 2);
  // Only the button's centre counts. On a stage 1000 wide, a centre at x = 300 is 0.2 from the
  // middle and in the way if its y is as central; at 250 it is exactly 0.25 off and passes.
  return Math.abs(x / stageWidth - 0.5) < 0.25 && Math.abs(y / stageHeight - 0.5) < 0.25;
}

async function onTheRoad(startAs: StartAs): Promise<TestGame> {
  const game = await startGame({ startAs });
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(3000);
  return game;
}

describe.each(ROLES)('on day $startAs.day', ({ startAs, ...most }) => {
  it('leaves the map to the fight', async () => {
    await onTheRoad(startAs);
    expect(App.ui.existUI).toBe(false);
    expect(buttons().length).toBeLessThanOrEqual(most.buttons);
    expect(buttons().filter(isInTheWay)).toEqual([]);
    expect(dots().length).toBeGreaterThan(0);
    expect(dots().length).toBeLessThanOrEqual(most.dots);
  });

  it('gives no two ways the same name', async () => {
    const game = await onTheRoad(startAs);
    App.topToolsBar.displayState = true;
    await game.advance(600);
    const names = buttons().flatMap((button) => (button instanceof EntryBtn ? button.labelTxt.text : []));
    // Keeps each repeat after the first: of a, b, a it leaves the last a, so a failure shows which
    // name is double.
    expect(names.filter((name, i) => names.indexOf(name) < i)).toEqual([]);
  });

  it('puts out each dot with its reason', async () => {
    const game = await onTheRoad(startAs);
    const deeds = App.topToolsBar.getBtnByType(Type.ACHIEVEMENT);
    if (!deeds) throw new Error('There are no deeds.');
    deeds.showRedPoint = true;
    await game.advance(1100);
    // Only three buttons come before this one in `free`, and gains take four of the eight places
    // at most, so it is called whatever else is lit.
    expect(dots()).toContain(deeds.redPointImg);
    deeds.showRedPoint = false;
    // No time passes here: the button's own flag puts the dot out, without waiting for the next
    // choice.
    expect(dots()).not.toContain(deeds.redPointImg);
  });
});

it.each([true, false])('calls to the hall of rewards for gifts alone: %s', async (hasGift) => {
  const gifts = vi.spyOn(RedPointUtils, 'checkHallGifts').mockReturnValue(hasGift);
  await onTheRoad(ROLES[1].startAs);
  const hall = App.topToolsBar.getBtnByType(Type.REWARD_HALL);
  // The button stays lit either way, since `Callouts` changes only the alpha of its dot.
  expect([hall?.showRedPoint, dots().includes(hall?.redPointImg)]).toEqual([true, hasGift]);
  gifts.mockRestore();
});
