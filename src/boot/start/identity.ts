import { localStore } from '#engine';

const KEY = 'playerId';

/** Stands for the player of this browser. Whoever knows it is that player, so it goes to nobody but the login server. */
export function localPlayerId(): string {
  const known = localStore.get(KEY);
  if (known) return known;
  const id = Array.from(crypto.getRandomValues(new Uint8Array(24)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  );
  localStore.set(KEY, id.join(''));
  return id.join('');
}
