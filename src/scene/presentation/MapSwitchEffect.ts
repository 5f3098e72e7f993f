import type { Callback } from '#core/PairList';

/** Covers the stage while the map changes. */
export class MapSwitchEffect {
  playing = false;

  /** Calls back once everything is covered. */
  switchout(callback: Callback, owner?: unknown): void {
    if (this.playing) return;
    this.playing = true;
    callback.call(owner);
  }

  /** Calls back once the map is to be seen again. */
  switchover(callback?: Callback | null, owner?: unknown): void {
    this.playing = false;
    callback?.call(owner);
  }

  dispose(): void {
    this.playing = false;
  }
}
