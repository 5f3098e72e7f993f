import { App } from '#core/App';

/** Shows the numbers of the damage. */
export class DamageAction {
  /** `kind` is a set of `DamageFlag`. */
  static do(_kind: number, _value: number, _x: number, _y: number, _data?: unknown): void {
    if (!App.scene.watched) return;
  }

  static delayDo(kind: number, value: number, x: number, y: number, delay: number, data?: unknown): void {
    if (!App.scene.watched) return;
    if (delay) App.scene.later(delay, () => DamageAction.do(kind, value, x, y, data));
    else DamageAction.do(kind, value, x, y, data);
  }
}
