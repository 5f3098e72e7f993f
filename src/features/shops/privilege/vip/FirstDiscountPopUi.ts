import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, motion } from '#engine';
import { SkillEffect } from '#scene/presentation/SkillEffect';
import { PopUI } from '#widgets/base/PopUI';

/** Of these the ones that come true. */
const QUESTIONS = ['first_discount1', 'first_discount2', 'first_discount4', 'first_discount5'] as const;
const LINES = 30;
const GAP = 5;
const INTERVAL = 80;

/** What the first recharge could make the player's own, in lines that pass by. */
export class FirstDiscountPopUi extends PopUI {
  /** Tells more of the greatest of it. */
  declare descImg: DisplayObject;
  declare showBtn: Button;
  /** All of the rest. */
  declare overGroup: DisplayObject;
  declare recordView_1: Label;
  declare recordView_2: Label;
  private readonly starBoneEffect = new SkillEffect();
  /** Both have the same lines. The upper one comes first. */
  private viewArr: Label[] = [];

  override initView(): void {
    const name = App.playerVo.name;
    const dataArr = Array.from({ length: LINES }, (_, line) =>
      Language.getString(QUESTIONS[line % QUESTIONS.length], name),
    );
    this.viewArr = [this.recordView_1, this.recordView_2];
    for (const view of this.viewArr) view.text = dataArr.join('\n');
  }

  override initEvent(): void {
    this.overGroup.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    for (const part of [this.descImg, this.showBtn])
      part.addEventListener(Events.TOUCH_TAP, () => void App.ui.popupByName(null, 'GodSkillPreviewPopUI'));
    this.starBoneEffect.addEventListener(Events.COMPLETE, this.stop, this);
    // Whoever has recharged needs no question.
    this.listen(GEvent.FIRST_CHARGE_INFO, () => App.vip.hasFirstCharge && this.__closeHandler());
    App.enterFrame.registeEnterFrame2(this.passBy, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.passBy, this);
    this.starBoneEffect.dispose();
  }

  override initData(): void {
    const { descImg, starBoneEffect } = this;
    descImg.parent?.addChild(starBoneEffect);
    Object.assign(starBoneEffect, { x: descImg.x + descImg.width / 2, y: descImg.y + descImg.height });
    starBoneEffect.play('burst_gold_2', INTERVAL, 1);
  }

  private stop(): void {
    this.starBoneEffect.removeFromParent();
  }

  /** A pixel up. What has gone by joins again below. */
  private passBy(): void {
    if (!motion.isWanted || !this.stage) return;
    const [first, second] = this.viewArr;
    first.y -= App.enterFrame.steps;
    second.y = first.y + first.height + GAP;
    if (second.y <= 0) this.viewArr.reverse();
  }
}
