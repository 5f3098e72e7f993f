import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import { later } from '#core/time/later';
import { Ease, type Group, Tween } from '#engine';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { PopUI } from '#widgets/base/PopUI';
import { FigureView } from '#widgets/figure/FigureView';
import type { AbhijnanaVo } from '../core/AbhijnanaVo.ts';

const INTERVAL = 120;
const GROWS = 300;
/** Where the figure begins, and how large it becomes in two steps: what is well trained keeps its measure. */
const FIRST = 0.8;
const SIZES = { plain: [1.4, 2], trained: [1.2, 1.6] } as const;

/** How the player becomes a memory. It leaves by itself. */
export class AbhijnanaPayPopUi extends PopUI {
  declare avaGroup: Group;
  private readonly figure = new FigureView();
  private effect: MeanEffect | null = null;

  protected override draw(memory?: AbhijnanaVo): void {
    // There is nothing to see, and nothing that would end it.
    if (!memory?.skill) {
      GObj.disposeObject(this);
      return;
    }
    const { figure } = this;
    figure.updatePart(memory.model);
    Object.assign(figure, { scaleX: FIRST, scaleY: FIRST, visible: false });
    this.avaGroup.addChild(figure);
    const [first, last] = SIZES[memory.skillLv > 1 ? 'trained' : 'plain'];
    later(this, 500, () => {
      this.effect = App.uiEffFactory.getUIEffect(EffectData.BIANSHEN, INTERVAL, 1);
      Object.assign(this.effect, { horizontalCenter: 0, verticalCenter: 0 });
      this.addChildAt(this.effect, 0);
      figure.visible = true;
      Tween.get(figure)
        .to({ scaleX: first, scaleY: first }, GROWS, Ease.sineInOut)
        .wait(200)
        .to({ scaleX: last, scaleY: last }, GROWS, Ease.sineInOut)
        .wait(600)
        .call(() => GObj.disposeObject(this));
    });
  }

  override dispose(): void {
    if (this.disposed) return;
    Tween.removeTweens(this.figure);
    GObj.disposeObject(this.figure);
    GObj.disposeObject(this.effect);
    super.dispose();
  }
}
