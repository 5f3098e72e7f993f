import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { clock, page as tab } from '#engine';
import { wed } from '#features/couple/core/sample/couples';
import { Office } from '#features/family/state/protocol';
import { admit, contribute, familyOf } from '#features/family/state/sample/families';
import { Deed, deed } from '#server/core/deed';
import { startGame } from '../startGame.ts';
import { differences, lookAt, some } from './facts.ts';
import { enter, viewer, wantedPages } from './pages.ts';

const NOON = Date.UTC(2024, 0, 1, 4);
/** Pages that count down, and those that name others each time. */
const CHANGING = ['WxFirstSharePopUi', 'FriendRecommendView', 'GoldRatFrame'];
/** What tasks count. Money is told by the platform, and standing by itself. */
const DEEDS = Object.values(Deed).filter((kind) => kind !== Deed.CHARGE && kind !== Deed.RISE);
/** Milliseconds after which everybody has been told of what adds up. */
const TOLD = 7000;

const pages = wantedPages().filter(({ name }) => !CHANGING.includes(name));
afterEach(() => vi.restoreAllMocks());

function stay(): void {
  vi.spyOn(App.scene, 'enter').mockReturnValue();
  vi.spyOn(tab, 'reload').mockReturnValue();
}

/** What a relative and partner does while a page is open stands there at once, and not only after a reload. */
it.each(pages.map(({ name }) => name))('%s shows what a friend does meanwhile', async (name) => {
  clock.setDate(NOON);
  const game = await startGame({ startAs: { ...viewer, family: Office.LEADER } });
  const friend = await game.friend({ family: 0 });
  const family = familyOf(game.player);
  if (family) admit(game.player, family, friend.player.id);
  wed(game.player, friend.player.id);
  // The wedding leads to the hub of couples.
  await game.advance(2500);
  stay();
  const open = await enter(game, name);
  if (!open) return;
  contribute(friend.player, 300);
  for (const kind of DEEDS) deed(friend.player, kind, 300);
  await game.advance(TOLD);
  if (!open.stage) return;
  game.stage.layoutNow();
  const live = lookAt(open);

  vi.restoreAllMocks();
  const again = await startGame({ reload: game });
  await again.advance(500);
  stay();
  const anew = await enter(again, name);
  if (!anew) return;
  const { old, missing } = differences(live, anew);
  const complaint = `still says ${some(old)} ## after a reload ${some(missing)}`;
  expect(old.length + missing.length ? complaint : undefined).toBeUndefined();
});
