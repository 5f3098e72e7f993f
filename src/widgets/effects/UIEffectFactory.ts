import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { Events } from '#engine';
import { MeanEffect } from '../base/MeanEffect.ts';
import type { MovieEffect } from '../base/MovieEffect.ts';
import { EffectButton } from './EffectButton.ts';

const INTERVAL = 100;

/**
 * Gives screens their animations, by the names in `EffectData`. Whoever asked for one places it, plays and stops it,
 * and disposes it; only the bursts of `showEffect` belong to the factory.
 */
export class UIEffectFactory {
  private readonly _uiEffectDic = new Map<string, MeanEffect>();

  static get instance(): UIEffectFactory {
    return instanceOf(UIEffectFactory);
  }

  /** Plays from the start; 0 loops have no end. */
  getUIEffect(name: string, interval = INTERVAL, loops = 0, calculateRect = true): MeanEffect {
    const effect = this.getUIEffect2();
    return begin(effect, name, interval, loops, calculateRect);
  }

  /** One whose name its owner learns later, and then starts it. */
  getUIEffect2(): MeanEffect {
    const effect = GObj.create(MeanEffect);
    effect.touchEnabled = effect.touchChildren = false;
    return effect;
  }

  /** An animation to tap. */
  getEffectButton(name: string, interval = INTERVAL, loops = 0, calculateRect = true): EffectButton {
    return begin(GObj.create(EffectButton), name, interval, loops, calculateRect);
  }

  /** Plays once over everything. Place and pace are those of the first time that the name was shown. */
  showEffect(name: string, interval = INTERVAL, horizontalCenter = -45, verticalCenter = 130): void {
    let effect = this._uiEffectDic.get(name);
    if (!effect) {
      effect = this.getUIEffect(name, interval, 1);
      effect.stop();
      Object.assign(effect, { horizontalCenter, verticalCenter });
      effect.addEventListener(Events.COMPLETE, effect.removeFromParent, effect);
      this._uiEffectDic.set(name, effect);
    }
    effect.play(1);
    LayerManager.instance.addToLayer(effect, LayerManager.TOP);
  }

  /** With the game's end. */
  end(): void {
    for (const effect of this._uiEffectDic.values()) effect.dispose();
  }
}

function begin<Effect extends MovieEffect>(
  effect: Effect,
  name: string,
  interval: number,
  loops: number,
  calculateRect: boolean,
): Effect {
  effect.calculateRect = calculateRect;
  effect.start(name, interval, loops);
  return effect;
}
