/*
 * Plays gifts and step rewards in a started game: it taps real buttons and looks at which parts
 * are shown. The server is left out: `claim` is a mock, and a test changes the state itself and
 * dispatches the event that an answer would bring.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { rewardSteps } from '#core/growth/rewardSteps';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { type Gift, giftDot } from './Gift.ts';
import { GiftFrame } from './GiftFrame.ts';
import { progressOf, StepBar } from './StepBar.ts';

const ANSWER = GEvent.PRIVILEGE_REWARD_UPDATE;
let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

const isShown = (part: string) => !!findPart(game.stage, part);

describe('a gift', () => {
  let state = { open: false, taken: false };
  const claim = vi.fn();
  const gift: Gift = {
    preview: '119_1',
    isTaken: () => state.taken,
    isOpen: () => state.open,
    claim,
    events: [ANSWER],
  };
  class SampleFrame extends GiftFrame {
    override readonly gift = gift;
  }
  // The frame reads `state` anew only when one of the gift's events arrives, so the change has to
  // come before the dispatch.
  const become = (next: Partial<typeof state>) => {
    Object.assign(state, next);
    DispatcherManager.dispatch(ANSWER);
  };

  it('is taken once it is open, and once only', () => {
    state = { open: false, taken: false };
    claim.mockClear();
    LayerManager.instance.addToLayer(GObj.create(SampleFrame), LayerManager.TOP);
    game.tap('getBtn');
    expect([claim.mock.calls.length, giftDot(gift).rule()]).toEqual([0, false]);

    become({ open: true });
    expect(giftDot(gift).rule()).toBe(true);
    // No answer comes between these two taps, so `sendOnce` lets only the first one reach `claim`.
    game.tap('getBtn');
    game.tap('getBtn');
    expect(claim).toHaveBeenCalledTimes(1);

    become({ taken: true });
    expect([isShown('getBtn'), isShown('getImg'), giftDot(gift).rule()]).toEqual([false, true, false]);
  });
});

describe('rewards along the way', () => {
  it.each([
    [0, 0],
    [5, 0.25],
    [10, 0.5],
    [20, 0.75],
    [99, 1],
  ])('fill the bar step by step: %d', (value, share) => {
    // For 20 the second step is ahead: one full step plus 10 of the 20 between the needs, (1 +
    // 0.5) / 2 = 0.75. At exactly 10 the first step counts as reached.
    expect(progressOf([{ need: 10 }, { need: 30 }], value)).toBe(share);
  });

  it('are shown by a tap, and given once they are reached', async () => {
    const claim = vi.fn();
    const bar = Object.assign(GObj.create(StepBar), { width: 400, y: 300 });
    LayerManager.instance.addToLayer(bar, LayerManager.TOP);
    // The value 2 reaches the need 1 but not 5, so the first box claims with its index 0, while a
    // tap on the second opens the preview.
    bar.show(rewardSteps([1, 5], 2, 0), { preview: () => '119_1', claim, answer: [ANSWER] });
    const [reached, ahead] = bar.boxGroup.children;
    game.tap(reached);
    game.tap(reached);
    expect(claim.mock.calls).toEqual([[0]]);
    game.tap(ahead);
    await game.advance(100);
    expect(isShown('previewList')).toBe(true);
  });
});
