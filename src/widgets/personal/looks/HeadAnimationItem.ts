/*
 * Draws one head frame, either as a picture in icon or as an effect added as a child. setHeadBgEff
 * is the main way in: it clears the last look, then lets the template decide between the two. The
 * effect is owned by this item, which disposes of it before making another and when it is disposed
 * of itself.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import type { UpgradeTemp } from '#core/tables/templates';
import { BaseUI } from '#widgets/base/BaseUI';
import { headFrameLook } from '#widgets/base/headFrame';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';

const FRAMES = 5;
/** Lights reach beyond the picture. */
const OFFSET = -15;

/** A head frame alone: a picture, or an animation that may change with the grade. */
export class HeadAnimationItem extends BaseUI {
  /** How a frame is drawn: as a head, a picture, or an animation of either kind. */
  static readonly TYPE_1 = 1;
  static readonly TYPE_2 = 2;
  static readonly TYPE_3 = 3;
  static readonly TYPE_4 = 4;

  declare icon: ImageIcon;
  canShowLink = false;
  urlLink = '';
  private uieff: MeanEffect | null = null;

  /**
   * Without a template the previous look stays, as the return comes before the reset.
   */
  setHeadBgEff(template: UpgradeTemp | undefined, subType: number, grade: number): void {
    if (!template) return;
    this.resetItem();
    const { TYPE_2, TYPE_3, TYPE_4 } = HeadAnimationItem;
    // p3 may come as text, hence Number. With other values subType is read as a head for the
    // player's sex, not as a frame.
    if (![TYPE_2, TYPE_3, TYPE_4].includes(Number(template.p3))) {
      this.icon.source = this.showHeadIcon(App.playerVo.sex, subType);
      return;
    }
    const { image, movie } = headFrameLook(template, subType, grade);
    if (movie) this.showFlashHeadBg(movie);
    else this.icon.source = image;
  }

  showHeadBg(frame: number): string {
    return IconManager.getFrameIcon(frame);
  }

  showHeadIcon(sex: number, head: number): string {
    return IconManager.getgameIcon(sex, head);
  }

  showFlashHeadBg(name: string, interval = 100): void {
    this.cleanEff();
    // Enters the frame count under the effect's name before the factory is asked for that effect.
    EffectData.UI_EFFECT[name] = FRAMES;
    this.uieff = App.uiEffFactory.getUIEffect(name, interval);
    this.uieff.x = this.uieff.y = OFFSET;
    this.addChildAt(this.uieff, 2);
  }

  /**
   * Only hides the effect, which is still held; cleanEff is what lets go of it.
   */
  HideFlashHeadBg(): void {
    if (this.uieff) this.uieff.visible = false;
  }

  resetItem(): void {
    this.icon.source = null;
    this.cleanEff();
    this.urlLink = '';
    this.canShowLink = false;
  }

  cleanEff(): void {
    GObj.disposeObject(this.uieff);
    this.uieff = null;
  }

  override dispose(): void {
    this.cleanEff();
    super.dispose();
  }
}
