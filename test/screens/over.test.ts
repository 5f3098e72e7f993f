import { expect, it } from 'vitest';
import type { ActivityRecord } from '#activities/records';
import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { Incoming } from '#core/tables/messages';
import { openEntry } from '#hud/base/entries';
import { Alert } from '#widgets/dialogs/Alert';
import { startGame } from '../startGame.ts';

const { funnyTemp } = Incoming.FunnyMsgProxy;

/** The frame that is open, or the popup where there is none. */
const screen = () => App.ui.getExistUIFrame() ?? App.layer.topLayer.screens.at(-1);

/** Whoever looks at one when its event ends would be left with buttons that refuse him. */
it('screens that live from an activity close with it', async () => {
  const records: Partial<ActivityRecord>[] = [];
  const game = await startGame({ startAs: { chapter: 300, day: 30, vip: 5 }, opensAll: true });
  // What runs, as the server has told it.
  const { take } = App.funny;
  App.funny.take = (fields) => {
    records.push(fields);
    return take.call(App.funny, fields);
  };
  await game.loseConnection();
  Reflect.deleteProperty(App.funny, 'take');

  const stay: string[] = [];
  let seen = 0;
  for (const entry of contributions('entries')) {
    if (!entry.activity) continue;
    game.receive(funnyTemp, { index: 0, allAct: records } as never);
    await game.advance(200);
    openEntry(entry);
    await game.advance(500);
    const opened = screen();
    if (!opened) continue;
    seen++;
    game.receive(funnyTemp, { index: 0, allAct: [] } as never);
    await game.advance(10_000);
    if (screen() === opened) stay.push(opened.constructor.name);
    App.ui.closeAll();
    Alert.instance.dispose();
  }
  expect(stay).toEqual([]);
  expect(seen).toBeGreaterThan(20);
});
