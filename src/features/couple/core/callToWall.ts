import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { localStore } from '#engine';

/** Whether this role has looked at the wall, as this device remembers. */
const seen = () => `couple_wall_${App.playerVo.uid}`;

/** Somebody single is called to the wall: by whoever has proposed, and once because nothing else tells him of it. */
export const isCalledToWall = (): boolean =>
  !App.cp.isMarried && (App.cp.proposals.length > 0 || !localStore.get(seen()));

export function lookAtWall(): void {
  if (localStore.get(seen())) return;
  localStore.set(seen(), 'seen');
  DispatcherManager.dispatch(GEvent.CP_WALL_PROPOSEINFO);
}
