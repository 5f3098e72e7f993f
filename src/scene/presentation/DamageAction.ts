import { App } from '#core/App';
import { GConfig } from '#core/tables/GConfig';
import { DamageCache } from './damage/DamageCache.ts';

/** Shows the numbers of the damage. */
export class DamageAction {
  /** For looks under work: every number is shown as this kind. */
  static test = 0;

  /** `kind` is a set of `DamageFlag`. */
  static do(kind: number, value: number, x: number, y: number, data?: unknown): void {
    if (!App.scene.watched) return;
    const shown = GConfig.DAMAGE_MULTIPLE > 1 ? value * GConfig.DAMAGE_MULTIPLE : value;
    const { instance: cache } = DamageCache;
    const view = cache.getDamage(DamageAction.test || kind, shown);
    if (!view) return;
    const [dx, dy] = cache.places.next(x, y);
    view.start(x + dx * view.spread, y + dy * view.spread, data);
  }

  static delayDo(kind: number, value: number, x: number, y: number, delay: number, data?: unknown): void {
    if (!App.scene.watched) return;
    if (delay) App.scene.later(delay, () => DamageAction.do(kind, value, x, y, data));
    else DamageAction.do(kind, value, x, y, data);
  }
}
