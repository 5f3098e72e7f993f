/*
 * Sends a role onto the road with automatic tasks and compares the news that its client hears with
 * the news book of its realm. A listener gathers the lines, and a loop empties that list after
 * each second of game time, until a line with a count has come or 600 seconds are over.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Channel } from '#core/chat/channels';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { TaskBar } from '#hud/task/TaskBar';
import { newsOf } from '#server/core/news';
import { startGame } from './startGame.ts';

const DAY = 86_400_000;
/** What the player reads as having happened: on the tab of the news, and at the top of the map. */
const NEWS: readonly number[] = [Channel.BULLETIN, Channel.HEADLINE];

it('tells as news only what its book says of somebody who exists', async () => {
  const game = await startGame({ startAs: { day: 6, chapter: 9, level: 99, gear: 7 } });
  const { realm } = game.player;
  const heard: ChatVO[] = [];
  DispatcherManager.addListener(GEvent.CHAT_UPDATE, (line: ChatVO) => {
    if (NEWS.includes(line.op)) heard.push(line);
  });
  App.scene.watched = false;
  App.scene.enter(100_004);
  await game.until(() => App.scene.mapId, 'the road');
  TaskBar.instance.autoTaskSelected = true;

  const victories: unknown[] = [];
  for (let second = 0; second < 600 && !victories.length; second++) {
    // Contests end at midnight, and everybody gets what he has won.
    if (second === 5) game.world.game.moveBy(DAY);
    await game.advance(1000);
    for (const { name, gid, count, rtime } of heard.splice(0)) {
      // Entries without a gid or a count get 0 and undefined here, so that they can match a line
      // that carries these values.
      const book = newsOf(realm).map((event) => ({ gid: 0, count: undefined, ...event }));
      expect(book).toContainEqual(expect.objectContaining({ name, gid, count, rtime }));
      expect(game.world.game.players.isNameTaken(realm.id, name)).toBe(true);
      if (count) victories.push(count);
    }
  }
  // Exactly one line with a count may have come, and it must say 10.
  expect(victories).toEqual([10]);
});
