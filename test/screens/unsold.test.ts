/*
 * Walks the entries shown in four bars with HIDE_RECHARGE set, and collects texts that speak of
 * real money. Each entry is opened on a cleared stage; a TabFrame is then turned through its other
 * listed tabs. moneyOn searches the whole screen each time, and isForWhatWaits decides whether
 * plain labels count or just buttons. The test passes if nothing was collected and enough views
 * were seen.
 */
import { afterEach, expect, it } from 'vitest';
import type { ActivityPage } from '#activities/ActivityPage';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { Button, type Container, type DisplayObject, Label } from '#engine';
import { type EntryBar, entriesOf, isShown, openEntry } from '#hud/base/entries';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabListed, type Tab } from '#widgets/base/tabs';
import { startGame } from '../startGame.ts';
import { askedRole, closeAll } from './pages.ts';

const BARS: EntryBar[] = ['top', 'topRight', 'left', 'right'];
const MONEY = /¥|recharg/i;

// The flag is static and outlives the test, so it is put back even after a failure.
afterEach(() => {
  StaticData.HIDE_RECHARGE = false;
});

/** What speaks of real money there. Buttons that do so ask for it. */
function moneyOn(part: DisplayObject, onlyButtons: boolean): string[] {
  // A hidden part hides its children too, so the search stops here.
  if (!part.visible) return [];
  // Returns before the children, so a button's own label isn't reported a second time.
  if (part instanceof Button && MONEY.test(part.label)) return [part.label];
  const own = part instanceof Label && !onlyButtons && MONEY.test(part.text) ? [part.text] : [];
  return [...own, ...((part as Container).children ?? []).flatMap((child) => moneyOn(child, onlyButtons))];
}

/** What waits in an event for those who recharge is still there, and may say what it is for. */
function isForWhatWaits(view: DisplayObject | undefined): boolean {
  // Without a view, or with one that has no record, the answer is false and labels count as well.
  const { record } = (view ?? {}) as Partial<ActivityPage>;
  return !!record && App.funny.isInMoney(record);
}

it('no way around the map leads to a page that asks for money where nothing is sold', async () => {
  const game = await startGame({ startAs: askedRole('day:12,chapter:300'), opensAll: true });
  StaticData.HIDE_RECHARGE = true;
  const asking = new Set<string>();
  let seen = 0;
  for (const entry of BARS.flatMap(entriesOf).filter(isShown)) {
    await closeAll(game);
    openEntry(entry);
    await game.advance(700);
    const screen = App.ui.getExistUIFrame() ?? App.layer.topLayer.screens.at(-1);
    if (!screen) continue;
    const look = () => {
      const view = screen instanceof TabFrame ? (screen.currView as DisplayObject | undefined) : undefined;
      const name = (view ?? screen).constructor.name;
      for (const words of moneyOn(screen, isForWhatWaits(view))) asking.add(`${name}: ${words}`);
      seen++;
    };
    look();
    if (!(screen instanceof TabFrame)) continue;
    for (const { index } of (Reflect.get(screen, 'tabs') as Tab[]).filter(isTabListed)) {
      // The tab that the frame opened with has already been looked at.
      if (index === screen.tabIndex) continue;
      screen.showTab(index);
      await game.advance(500);
      look();
    }
  }
  await closeAll(game);
  // Guards against an empty walk, which would find no complaints either. Each tab looked at
  // counts.
  expect(seen).toBeGreaterThan(100);
  expect([...asking]).toEqual([]);
});
