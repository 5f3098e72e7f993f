import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GConfig } from '#core/tables/GConfig';
import { StageManager } from '#core/time/StageManager';
import { DamageCache } from './damage/DamageCache.ts';

interface Victim {
  /** How high the head is. Numbers begin above it, and leave the face free; those of the great don't. */
  readonly heady: number;
}

/** The larger somebody is, the wider is the head. */
const HEAD = 0.3;
/** Numbers over the heads of the great would be far from the blow: there they begin at the body. */
const GREAT = 120;
const BODY = 0.35;

/** Shows the numbers of the damage. */
export class DamageAction {
  /** For looks under work: every number is shown as this kind. */
  static test = 0;

  /** `kind` is a set of `DamageFlag`, or `OF_OTHERS`. */
  static do(kind: number, value: number, x: number, y: number, victim?: Victim): void {
    if (!App.scene.watched) return;
    const shown = GConfig.DAMAGE_MULTIPLE > 1 ? value * GConfig.DAMAGE_MULTIPLE : value;
    const { instance: cache } = DamageCache;
    const view = cache.getDamage(DamageAction.test || kind, shown);
    if (!view) return;
    const { heady = 0 } = victim ?? {};
    const top = y - (heady > GREAT ? BODY * heady : heady);
    const place = cache.places.next(x, top, view.room, victim && victim.heady * HEAD, view.isQuiet);
    if (place) view.start(x + intoSight(x, place[0], view.room.width), top + place[1], victim);
    else GObj.disposeObject(view);
  }

  static delayDo(kind: number, value: number, x: number, y: number, delay: number, victim?: Victim): void {
    if (!App.scene.watched) return;
    if (delay) App.scene.later(delay, () => DamageAction.do(kind, value, x, y, victim));
    else DamageAction.do(kind, value, x, y, victim);
  }
}

/** Beside somebody at the edge of the stage a number moves in, so that all of it can be read. */
function intoSight(x: number, aside: number, width: number): number {
  const left = -(App.scene.scene?.x ?? 0) - x;
  const right = left + StageManager.stageWidth;
  // Whoever is out of sight himself keeps his numbers there.
  return left > 0 || right < 0 ? aside : Math.min(Math.max(aside, left + width / 2), right - width / 2);
}
