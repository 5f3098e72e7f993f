/*
 * Shows a boss banner on a watched map and calls back once, when it hides; on an unwatched map no
 * call comes.
 */
import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { GObj } from '#core/GObj';
import { BossBanner } from './BossBanner.ts';

/** A boss comes onto the map. */
export class MapBossEnterEffect extends BossBanner {
  private complete: Callback | null = null;
  private owner: unknown = null;

  static show(complete?: Callback | null, owner?: unknown): void {
    if (!App.scene.watched) return;
    const banner = GObj.create(MapBossEnterEffect);
    banner.complete = complete ?? null;
    banner.owner = owner;
    banner.show();
  }

  override hide(): void {
    const { complete, owner } = this;
    // Emptied before super.hide(), so a second hide() finds nothing left to call.
    this.complete = this.owner = null;
    super.hide();
    complete?.call(owner);
  }
}
