/*
 * Shows the goods that a fallen boss leaves and lets the player claim them. `initView` prepares
 * the opening effect hidden and at rest, and `draw` lists the goods by the `qua` of the boss. A
 * tap on the button only sends the request; `open` runs when AC_REWARDE_GET arrives, plays the
 * effect and clears the fallen bosses. Until the popup lets go of its events, the light turns with
 * the frames.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type List,
} from '#engine';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { Preview } from './rules.ts';

/** Degrees a frame. */
const TURN = 2;

/** The box that a fallen boss leaves to whoever called it. */
export class ActiveCampResultPopui extends PopUI {
  declare youLab: Label;
  declare nameLab: Label;
  declare rewardLab: Label;
  declare rewardList: List;
  declare boxGroup: Group;
  declare boxImg: DisplayObject;
  /** The light behind the box. */
  declare effect: DisplayObject;
  declare getBtn: Button;
  private readonly goods = new ArrayCollection<GoodsInfo>();
  private bossVo: ActiveCampBossTvo | null = null;
  /**
   * Null until `initView` has made it, hence the check in `open`.
   */
  private boxEffect: MeanEffect | null = null;

  protected override draw(boss?: ActiveCampBossTvo): void {
    this.bossVo = boss ?? null;
    if (this.bossVo) this.goods.replaceAll(TemplateManager.getPreviewGInfo(Preview.KILL, this.bossVo.qua));
  }

  override initView(): void {
    this.youLab.text = Language.getString('acboss28');
    this.nameLab.text = App.playerVo.name;
    this.rewardLab.text = Language.getString('acboss30');
    this.getBtn.label = Language.getString('acboss26');
    this.rewardList.dataProvider = this.goods;
    this.boxEffect = UIEffectFactory.instance.getUIEffect(EffectData.OPEN_BOX1, 100, 1);
    this.boxEffect.stop();
    // Hidden as well as stopped, so that no still frame of it lies over the closed box.
    this.boxEffect.visible = false;
    this.boxEffect.horizontalCenter = this.boxEffect.verticalCenter = 0;
    // Added after the children from the skin, so it plays in front of the box.
    this.boxGroup.addChild(this.boxEffect);
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, () =>
      sendOnce(this, ActiveCampMsgProxy.getReward, GEvent.AC_REWARDE_GET),
    );
    // The box opens on the answer and not on the tap, so it stays closed if the claim brings none.
    this.listen(GEvent.AC_REWARDE_GET, this.open);
    App.enterFrame.registeEnterFrame(this.turn, this);
  }

  override removeEvent(): void {
    // The same function and context as in `initEvent`; without this the light would go on turning
    // after the popup is gone.
    App.enterFrame.unRegisteEnterFrame(this.turn, this);
  }

  private open(): void {
    if (this.boxEffect) {
      this.boxEffect.visible = true;
      this.boxEffect.play(1);
    }
    showPart(this.getBtn, false);
    this.boxImg.visible = false;
    // Comes after the answer, since it wipes the state, life and time of the fallen bosses.
    App.ac.resetBossInfo();
  }

  private turn(): void {
    // Scaled by the steps of the frame: 3 steps turn the light by 6 degrees.
    this.effect.rotation += TURN * App.enterFrame.steps;
  }
}
