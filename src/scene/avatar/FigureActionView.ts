import { GObj } from '#core/GObj';
import { usable } from '#core/globals';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { later } from '#core/time/later';
import { Events } from '#engine';
import { FigureView } from '#widgets/figure/FigureView';
import { SkillEffect } from '../presentation/SkillEffect.ts';

/** A figure on a screen that can show what it has beyond standing: an action of its own, and an effect. */
export class FigureActionView extends FigureView {
  /** The action was asked for before its pictures were known. */
  private isPending = false;
  private isActing = false;
  private effect: SkillEffect | null = null;

  /** Plays the figure's own action once, if it has one. */
  doAction(): void {
    this.isPending = true;
    this.isActing = false;
    this.setAction(AvatarConsts.ACTION_STAND);
    this.beginAction();
  }

  /** Plays the effect that one of the parts brings, the body's before all others. */
  doEffect(): void {
    const parts = [this.getPart(), ...this.parts.values()];
    const effect = parts.find((part) => part?.effect)?.effect;
    if (!effect?.res) return;
    if (!this.effect) {
      this.effect = GObj.create(SkillEffect);
      this.effect.addEventListener(Events.COMPLETE, this.endEffect, this);
    }
    this.addChild(this.effect);
    this.effect.play(effect.res, undefined, 1);
    if (!effect.show) this.showParts(false);
    if (effect.time) later(this, effect.time, () => this.showParts(true));
  }

  override update(): void {
    const lead = this.leadPart;
    if (!lead?.frameSize) return;
    if (this.isPending) this.beginAction();
    super.update();
    // The pictures of the action may still be on their way.
    if (!this.isActing || !lead.frameSize || lead.frame < lead.frameSize) return;
    this.isActing = false;
    this.setAction(AvatarConsts.ACTION_STAND);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.isPending = this.isActing = false;
    this.effect?.removeEventListener(Events.COMPLETE, this.endEffect, this);
    GObj.disposeObject(this.effect);
    this.effect = null;
    super.dispose();
  }

  private beginAction(): void {
    const lead = this.leadPart;
    if (!lead?.frameSize) return;
    this.isPending = false;
    if (!usable(lead.otherAction)) return;
    this.isActing = true;
    this.setAction(lead.otherAction as string);
  }

  private endEffect(): void {
    this.effect?.stop();
    this.effect?.removeFromParent();
    this.showParts(true);
  }

  private showParts(visible: boolean): void {
    for (const part of this.parts.values()) part.visible = visible;
  }
}
