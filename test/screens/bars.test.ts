import { expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { EntryBtn } from '#hud/base/EntryBtn';
import { isLit } from '#hud/base/entries';
import type { MapData } from '#scene/MapData';
import { give, pay, stacksOf } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { hasDot, visibleIn } from '../hour/eyes.ts';
import { startGame, type TestGame } from '../startGame.ts';
import { viewer } from './pages.ts';

const { TID_JADE_ID: JADE, TID_POINT_ID: GOLD } = StaticData;

/** What happens to players all day, elsewhere than at a button of the bars. */
const changes: Record<string, (game: TestGame) => unknown> = {
  'much jade': (game) => game.hold(JADE, 1_000_000),
  'no jade': (game) => game.hold(JADE, 0),
  'much gold': (game) => game.hold(GOLD, 1_000_000_000),
  'no gold': (game) => game.hold(GOLD, 0),
  'no goods': ({ player }) => {
    for (const { tid, count } of stacksOf(player)) pay(player, { tid, count });
  },
  'all goods': ({ player }) => {
    for (const { tid } of goods) give(player, { tid, count: 500 });
  },
  'all kinds of deeds': ({ player }) => {
    for (const kind of Object.values(Deed)) deed(player, kind, 5);
  },
  'ten chapters': ({ player }) => role.change(player, { chapter: role(player).chapter + 10 }),
  'two hours': (game) => game.world.game.moveBy(7_200_000),
  'a new day': (game) => game.world.game.moveBy(86_400_000),
};

let goods: { tid: number }[] = [];

/** Each button around the map is lit when its rule says so, whatever has changed the answer. */
it('lights and darkens the buttons of the bars with all that happens', async () => {
  const game = await startGame({ startAs: viewer });
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  await game.advance(1000);
  goods = stacksOf(game.player).map(({ tid }) => ({ tid }));
  const complaints: string[] = [];
  for (const [name, happens] of Object.entries(changes)) {
    await happens(game);
    await game.advance(2500);
    const buttons = visibleIn(App.layer.uiLayer).filter((part): part is EntryBtn => part instanceof EntryBtn);
    for (const button of buttons) {
      const shows = hasDot(button);
      if (shows !== isLit(button.entry) && !button.entry.litAtFirst)
        complaints.push(`after ${name}, ${button.entry.type} is ${shows ? 'still lit' : 'dark'}`);
    }
    expect(buttons.length).toBeGreaterThan(10);
  }
  expect(complaints).toEqual([]);
});
