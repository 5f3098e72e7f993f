/*
 * Sets up the shared raising popup for the stars of one token kind. The growth tokenStars supplies
 * grade, cost and request, while the overrides add the wording, the red dot and the scene. For a
 * player without a partner, a tap on the raise button closes the popup and leads to the marriage
 * frame.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { Scene } from '#widgets/figure/SceneView';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { tokenStars } from './growth.ts';
import { toMarriage } from './toMarriage.ts';

/** Adds a star to a token. */
export class CpTokenUpStarView extends RaisePopup {
  protected override readonly growth = tokenStars;
  protected override readonly celebrates = 2;
  protected override readonly style = {
    lines: 3,
    attack: attackMean,
    grade: (star: number) => Language.getString('store134', star),
  };

  /**
   * Callers hand over a template, as CpTokenView does, but the base is given the sub type found by
   * its tid. Without a token, undefined goes on.
   */
  protected override draw(token?: UpgradeTemp): void {
    super.draw(token && UpgradeTemplate.getSubTypeByTid(token.tid));
  }

  override initView(): void {
    // A function, so that the part is read when the dot is asked for and not now.
    this.upgradeBtn.isDue = () => RedPointUtils.checkOneCpTokenRedPoint(this.part);
  }

  override initEvent(): void {
    super.initEvent();
    this.upgradeBtn.addEventListener(Events.TOUCH_TAP, this.__singleHandler, this);
    this.listen(GEvent.OUTPUT_CLOSE, this.__closeHandler);
  }

  /** The button has told why; the way to a partner lies under this popup. */
  private __singleHandler(): void {
    // toMarriage opens nothing for the married, so the popup must stay open for them.
    if (App.cp.isMarried) return;
    this.__closeHandler();
    toMarriage();
  }

  protected override sceneOf(token: number, star: number): Scene {
    const { name = '', p5 } = templateOf(tokenStars, token) ?? {};
    return { name, relic: String(p5), note: Language.getString('store134', star) };
  }
}
