/*
 * Two players hear smallTalk directly, first each as a family of one and then as a whole realm, to
 * show that both kinds of talk share one memory of what was heard.
 */
import { expect, it } from 'vitest';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { unpackMessage } from '#server/wire';
import { Incoming } from '../../tables/messages.ts';
import { Channel } from '../channels.ts';
import { company } from './people.ts';
import { smallTalk } from './talk.ts';

it('says as much in each family as if it were the only one, and nothing twice to anybody within the hour', () => {
  const game = new GameServer({ features: [] });
  const heard: string[] = [];
  const [mei, bao] = ['Mei', 'Bao'].map((name) => {
    const player = game.createRole(130, name);
    const send = (frame: Uint8Array) => {
      const [id, lines] = unpackMessage(frame) as [number, { text: string }[]];
      if (id === Incoming.ChatMsgProxy.chatInfo) heard.push(`${name}: ${lines[0].text}`);
    };
    game.connect(game.players.issueKey(player), { send, close() {} });
    return player;
  });
  const { realm } = mei;
  const talk = (hearers?: Player[]) => {
    const channel = hearers ? Channel.FAMILY : Channel.WORLD;
    smallTalk(realm, channel, ['Soup!', 'Cake!'], company(realm), hearers);
    // Emptying the list leaves each call only its own lines; sorting makes the order of delivery
    // irrelevant.
    return heard.splice(0).sort();
  };
  for (const one of [mei, bao])
    expect([...talk([one]), ...talk([one]), ...talk([one])].sort()).toEqual([
      `${one.name}: Cake!`,
      `${one.name}: Soup!`,
    ]);
  expect(talk()).toEqual([]);

  // Exactly the 3600 seconds that a saying is remembered: the comparison in smallTalk includes the
  // boundary.
  game.moveBy(3_600_000);
  const [toBao, toMei] = talk();
  // Both prefixes, "Bao: " and "Mei: ", are five characters long, so only the saying is compared.
  expect(toBao.slice(5)).toBe(toMei.slice(5));
  // What all have heard is no news in a family.
  expect([...talk([mei]), ...talk([mei])]).toEqual([toMei.endsWith('Soup!') ? 'Mei: Cake!' : 'Mei: Soup!']);
});
