import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { enterRoom, leaveRoom, roomOf } from '#server/core/rooms';
import { startGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { marriage } from '../core/sample/couples.ts';
import { BRIDGE_CALL, copyMap } from './scene.ts';

it('calls the partner to the bridge, where he takes the place of his image', async () => {
  const game = await startGame({ startAs: { chapter: 60, day: 10 } });
  const { player: partner } = await game.friend();
  const own = partner.game.players.get(Number(App.playerVo.uid))!;
  marriage(partner).partner = own.id;
  marriage(own).partner = partner.id;
  const answer = vi.fn();
  Alert.show2({ text: 'Buy it?', confirmCall: answer });
  enterRoom(partner, copyMap, 5, 5);
  await game.advance(2000);
  // What the player is about to say yes to stays what it was.
  game.tap(Alert.instance.yesBtn);
  expect(answer).toHaveBeenCalled();
  await game.advance(2000);
  game.tap(Alert.instance.yesBtn);
  await game.until(() => App.scene.mapId === copyMap, 'the bridge');
  await game.advance(3000);
  expect(roomOf(own)).toBe(roomOf(partner));
  expect(roomOf(own)!.ranking(own).score).toBeGreaterThan(0);
  // Where he stands he needn't go, though a server that has begun anew calls him there.
  App.announcements.isFighting = false;
  game.receive(BRIDGE_CALL, { name: partner.name });
  await game.advance(2000);
  expect(Alert.instance.parent).toBeNull();
  // Whoever has lost his page fights on. When the partner goes, his image comes back.
  const { _roleDict: others } = App.scene.scene!.obiter as unknown as { _roleDict: object };
  roomOf(partner)!.lose(partner);
  await game.advance(5000);
  expect(roomOf(own)!.ranking(partner).score).toBeGreaterThan(0);
  leaveRoom(partner);
  await game.advance(300);
  expect(Object.keys(others)).toContain(String(partner.id));
});
