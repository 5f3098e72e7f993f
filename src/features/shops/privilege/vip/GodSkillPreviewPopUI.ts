/*
 * Describes the god skill from the first day's gifts and plays its effect on demand. The texts are
 * filled in once, when the popup gets its data. A tap on the play button hides it and runs the
 * effect, and mayPlay brings it back at the end of the effect or after a time limit.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { SkillEffect } from '#scene/presentation/SkillEffect';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { godSkillEffect, keyOfDay, Prize } from './firstCharge.ts';

const INTERVAL = 100;
const LONGEST = 5000;

/** The god skill of the first recharge, in words and in action. */
export class GodSkillPreviewPopUI extends PopUI {
  declare descTitleLab: Label;
  declare previewTitleLab: Label;
  declare descLab: Label;
  declare skillName: Label;
  declare skillIcon: ImageIcon;
  declare playBtn: Button;
  private readonly effect = new SkillEffect();

  override initView(): void {
    this.descTitleLab.text = Language.getString('416');
    this.previewTitleLab.text = Language.getString('firstCharge013');
  }

  override initEvent(): void {
    this.playBtn.addEventListener(Events.TOUCH_TAP, this.__playHandler, this);
    this.effect.addEventListener(Events.COMPLETE, this.mayPlay, this);
  }

  override initData(): void {
    const skill = TemplateManager.getPreviewGInfoByKey(keyOfDay(1))[Prize.GOD_SKILL];
    // Without the gift or its template the labels stay as they are, but the button still works,
    // since the effect has a source of its own.
    if (!skill?.templateInfo) return;
    this.descLab.textFlow = parseMarkup(skill.templateInfo.desc ?? '');
    this.skillName.text = skill.name;
    this.skillIcon.icon = IconManager.getGoodsBigIconURL(skill.tid);
  }

  private __playHandler(): void {
    const attack = godSkillEffect();
    if (!attack) return;
    const { playBtn, effect } = this;
    // Hidden, the button cannot be tapped again during the effect.
    playBtn.visible = false;
    // Beside the button in the same parent, the effect can use its coordinates: a button at x 100
    // with a width of 80 puts it at 140.
    playBtn.parent?.addChild(effect);
    Object.assign(effect, { x: playBtn.x + playBtn.width / 2, y: playBtn.y });
    effect.play(attack, INTERVAL, 1);
    // A picture that never comes has no end.
    later(this, LONGEST, () => this.mayPlay());
  }

  /**
   * Can be called twice for one play, by the effect and by the timer, which does no harm as it
   * only sets the button visible.
   */
  private mayPlay(): void {
    this.playBtn.visible = true;
  }
}
