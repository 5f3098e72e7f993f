import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { instanceOf } from '#core/services';
import { MapEffectView } from './presentation/MapEffectView.ts';

/** An animation that stands on the map. */
export interface MapEffect {
  /** Effects of some types have a view of their own. */
  type?: number;
  /** The effect sheet. */
  name: string;
  x?: number;
  y?: number;
  /** How many times it plays; without end when absent. */
  loop?: number;
  /** Drawn below the avatars. */
  below?: boolean;
}

type ViewClass = new () => MapEffectView;

export class MapEffectAction {
  private readonly views = new Map<number, ViewClass>();

  static get instance(): MapEffectAction {
    return instanceOf(MapEffectAction);
  }

  /** Whoever wants it to end before the map holds the view. */
  static do(effect: MapEffect | null | undefined): MapEffectView | null {
    if (!effect || !App.scene.watched) return null;
    const view = GObj.create(MapEffectAction.instance.views.get(effect.type ?? 0) ?? MapEffectView);
    view.play(effect);
    return view;
  }

  addAction(type: number, view: ViewClass): void {
    this.views.set(type, view);
  }
}
