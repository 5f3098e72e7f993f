import { EffectData } from '#core/tables/EffectData';
import { registerPart } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import type { SkillGauge } from './SkillGauge.ts';
import './SkillGauge.ts';

export const FULL = 100;
/** How far the lights reach beyond the button. */
const HALO = 1.25;

/** The big skill that fights on maps, in the colours that its gauge has filled so far. */
export class MapSkillBtn extends BaseUI {
  declare iconView: ImageIcon;
  declare _cool: SkillGauge;
  /** There is a skill; and its gauge is full. */
  private _skillComMc: MeanEffect | null = null;
  private _skillMc: MeanEffect | null = null;

  constructor() {
    super('MapSkillBtn');
    this.touchChildren = false;
  }

  /** Shows the skill by its icon, and its gauge in percent. Without a skill there is nothing to light up. */
  show(icon: string | null, percent: number): void {
    const isFull = icon !== null && percent >= FULL;
    this.iconView.source = icon;
    this._cool.progress = percent;
    this.skinState = isFull ? 'full' : 'up';
    this._skillComMc = this.light(this._skillComMc, EffectData.MAP_SKILL_COM_MC, icon !== null);
    this._skillMc = this.light(this._skillMc, EffectData.MAP_SKILL_MC, isFull);
  }

  /** Made when it is first needed, and put away while it is not. */
  private light(effect: MeanEffect | null, name: string, shown: boolean): MeanEffect | null {
    if (!shown) {
      effect?.stop();
      effect?.removeFromParent();
      return effect;
    }
    if (effect?.parent) return effect;
    const light = effect ?? this.createLight(name);
    this.addChild(light).play();
    return light;
  }

  private createLight(name: string): MeanEffect {
    const light = UIEffectFactory.instance.getUIEffect(name);
    Object.assign(light, { horizontalCenter: 0, verticalCenter: -8 });
    light.setComputeHandler(() => {
      light.scaleX = light.scaleY = (HALO * this.width) / light.width;
    });
    return light;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MapSkillBtn: MapSkillBtn;
  }
}

registerPart('MapSkillBtn', MapSkillBtn);
