import { vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { Button, clock, type DisplayObject, Label, ToggleButton, page as tab } from '#engine';
import { BarPopup } from '#hud/base/BarPopup';
import { give, pay } from '#server/core/bag';
import { role } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabListed, isTabOpen, type Tab, tabsOf } from '#widgets/base/tabs';
import { hasDot, nameOf, popup, screen, visibleIn } from '../hour/eyes.ts';
import { startGame, type TestGame } from '../startGame.ts';
import { differences, lookAt, showsOther, some } from './facts.ts';
import { enter, type Page } from './pages.ts';

/** Seconds before midnight where the game's days begin. */
const MIDNIGHT = Date.UTC(2024, 0, 1, 16);
const NOON = Date.UTC(2024, 0, 1, 4);
const EARLY = 8000;
/** In seconds. */
const MINUTE = 60;
const HOUR = 60 * MINUTE;

interface Change {
  /** When the page is opened. */
  at: number;
  /** The player holds something else afterwards, and can do something else. */
  isOther?: true;
  /** Only asked of pages that `PAGES` names. */
  isRare?: true;
  /** What is so already as the page opens. */
  begins?: (game: TestGame) => void;
  happens: (game: TestGame) => Promise<void>;
}

/** Nothing happens. What a page does by itself meanwhile, such as counting down and closing, is no fault of a change. */
const quiet: Change = { at: NOON, happens: (game) => game.advance(EARLY + 5000) };

export const changes = {
  midnight: { at: MIDNIGHT - EARLY, happens: (game) => game.advance(EARLY + 5000) },
  /** What the page asks for as the day begins reaches nobody. */
  'a midnight without connection': {
    at: MIDNIGHT - EARLY,
    isRare: true,
    happens: (game) => game.loseConnection(() => game.advance(EARLY + 5000)),
  },
  /** What the page asks for as it opens reaches nobody. */
  'an opening without connection': {
    at: NOON,
    isRare: true,
    begins: (game) => game.silence('requests'),
    happens: (game) => game.loseConnection(),
  },
  /** What opens, closes or comes back by an hour of its own does so before the player's eyes. */
  'a time that ran down on it': {
    // Much opens at noon.
    at: NOON - 1_800_000,
    isRare: true,
    happens: async (game) => {
      const left = await firstEnd(game);
      if (!left) return;
      // Lists that others change are asked for anew each minute.
      game.world.game.moveBy((left - MINUTE - 5) * 1000);
      await game.advance((MINUTE + 10) * 1000);
    },
  },
  /** Meanwhile the player has come further, elsewhere. */
  'a lost connection': {
    at: NOON,
    isOther: true,
    happens: (game) =>
      game.loseConnection(() => {
        const { player } = game;
        role(player).chapter++;
        give(player, { tid: StaticData.TID_JADE_ID, count: 1234 });
        pay(player, { tid: StaticData.TID_POINT_ID, count: role(player).point });
      }),
  },
  /** The player has looked elsewhere in the same frame, and comes back. */
  'a look at another tab': {
    at: NOON,
    happens: async (game) => {
      const frame = screen();
      if (!(frame instanceof TabFrame)) return;
      const { id, tabIndex } = frame;
      const isThere = (tab: Tab) => !!tab.view && isTabListed(tab) && isTabOpen(id, tab);
      const other = tabsOf(id).find((tab) => tab.index !== tabIndex && isThere(tab));
      for (const index of other ? [other.index, tabIndex] : []) {
        frame.showTab(index);
        await game.advance(1500);
      }
    },
  },
} satisfies Record<string, Change>;

/** "00:59:30" or "59:30", with nothing behind it. */
const COUNT = /(?:(\d+):)?(\d\d?):(\d\d)$/;

function secondsIn(label: DisplayObject): number {
  const [, hours = 0, minutes = 0, seconds = 0] = (label instanceof Label && COUNT.exec(label.text)) || [];
  return Number(hours) * HOUR + Number(minutes) * MINUTE + Number(seconds);
}

/** Seconds until the first of the times is over that run down on what is open, before the day is. */
async function firstEnd(game: TestGame): Promise<number> {
  const labels = visibleIn(popup() ?? screen() ?? game.stage).filter((part) => secondsIn(part) > 2 * MINUTE);
  const before = labels.map(secondsIn);
  await game.advance(2000);
  const running = labels.filter((label, index) => secondsIn(label) < before[index]).map(secondsIn);
  const [first = 0] = running.filter((left) => left < 11 * HOUR).sort((a, b) => a - b);
  return first;
}

const CLOSES = 'closes without a word';

/** Holds a page that was open while something happened against one that is opened anew. */
export async function complaintsAfter(
  change: Change,
  page: Page,
  startAs: StartAs,
): Promise<string | undefined> {
  const complaint = await complaintOf(change, page, startAs);
  const isOwnWay = complaint === CLOSES && (await complaintOf(quiet, page, startAs)) === CLOSES;
  return isOwnWay ? undefined : complaint;
}

async function complaintOf(change: Change, { name }: Page, startAs: StartAs): Promise<string | undefined> {
  clock.setDate(change.at);
  const game = await startGame({ startAs });
  vi.spyOn(App.scene, 'enter').mockReturnValue();
  vi.spyOn(tab, 'reload').mockReturnValue();
  const said = vi.spyOn(App.msgtip, 'show');
  try {
    change.begins?.(game);
    const open = await enter(game, name);
    if (!open) return undefined;
    const page = pageOf(open);
    await change.happens(game);
    // A menu beside the bars goes with the last of its buttons.
    const isTold = said.mock.calls.length > 0 || popup() || open instanceof BarPopup;
    if (!open.stage) return isTold ? undefined : CLOSES;
    game.stage.layoutNow();
    const live = lookAt(open);
    const calls = visibleIn(open).filter(isCalling).map(nameOf);
    const turned = pageOf(open);
    const anew = await enter(game, name);
    // A tab that has closed gave way to another one.
    if (turned !== page && (!anew || turned !== pageOf(anew))) return undefined;
    if (!anew) return calls.length ? `can't be opened any more, and stays with ${some(calls)}` : undefined;
    const { old, missing } = differences(live, anew);
    if (change.isOther && showsOther(old, missing)) return undefined;
    return old.length + missing.length ? `still says ${some(old)} ## anew says ${some(missing)}` : undefined;
  } finally {
    vi.restoreAllMocks();
  }
}

/** The tab on show, for frames that have some. */
const pageOf = (view: DisplayObject) =>
  view instanceof TabFrame ? `${view.tabIndex} ${view.currView?.constructor.name}` : '';

/** A button that is lit, or the main one while it shines. */
function isCalling(part: DisplayObject): boolean {
  if (!(part instanceof Button) || part instanceof ToggleButton) return false;
  return hasDot(part) || (part.kind === 'main' && part.getCurrentState() === 'up');
}
