/*
 * Shows the stars of the chosen slot and offers four ways to more: by chance, surely for points,
 * with perfect stones, or for all slots at once. updateView redraws the stars and then leaves
 * prices and chances to updateCosts, which the check box also calls by itself. The field shown
 * remembers the last slot and star, so that a redraw can tell a new star from another slot.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { canRaise, raiseState } from '#core/growth/raiseState';
import { shieldPlace } from '#core/screens/shieldPlace';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { Language } from '#core/text/Language';
import { type CheckBox, Events, type Group, Image, type Label } from '#engine';
import { onRise } from '#widgets/base/onRise';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { StarOp } from '../core/operations.ts';
import { StoreMsgProxy } from '../core/StoreMsgProxy.ts';
import { SLOTS } from '../core/slots.ts';
import { ForgeView } from '../ForgeView.ts';
import {
  PERFECT_FROM,
  perfectStars,
  stars,
  starTemplate,
  sureStarPoints,
  sureStars,
  vipLuck,
} from './growth.ts';

/** So many stars stand on the arc; further ones light it in another colour. */
const ARC = { stars: 10, step: 34, rise: 14, size: 30 };

/**
 * Takes parts of a thousand: 155 becomes 15.5%. What is missing or not a number becomes 0%.
 */
const percent = (perMille: unknown) => `${(Number(perMille) || 0) / 10}%`;

/** Tries the chosen slot for its next star, surely for points or with perfect stones, or all slots. */
export class UpstarView extends ForgeView {
  override readonly master = UpgradeAttrSonType.UPSTAR_MASTER;
  declare starGroup: Group;
  declare attrTxt: Label;
  declare nextAttrTxt: Label;
  declare succRateTxt: Label;
  declare upgradeSuccessRate: Label;
  declare needEusTxt: CostLine;
  declare usePointBox: CheckBox;
  declare upstarBtn: RaiseButton;
  declare oneKeyBtn: RaiseAllButton;
  declare perfectGroup: Group;
  declare countLab: CostLine;
  declare perfectBtn: RaiseButton;
  /** The slot and its stars. */
  private shown = '';

  override initView(): void {
    for (let place = 0; place < ARC.stars; place++) {
      const image = this.starGroup.addChild(new Image());
      // Runs from -1 at the first star to 1 at the last. Its square bends the row into an arc: the
      // outer stars hang 14 lower, while those in the middle stay near 0.
      const side = (2 * place) / (ARC.stars - 1) - 1;
      Object.assign(image, {
        x: place * ARC.step,
        y: ARC.rise * side ** 2,
        width: ARC.size,
        height: ARC.size,
      });
    }
    this.upgradeSuccessRate.text = `+${percent(vipLuck(standing.vip()))} VIP`;
  }

  override initEvent(): void {
    this.oneKeyBtn.raiseAll(stars, SLOTS, () => StoreMsgProxy.sendStarsAll(StarOp.ALL));
    // The choice changes only prices and chance, so the stars need not be drawn again.
    this.usePointBox.addEventListener(Events.CHANGE, this.updateCosts, this);
    this.listen(GEvent.UPSTAR_FAIL, () => msgTip(Language.getString('forge_star_failed')));
    // The sum covers all slots, so a star won anywhere brings the message, even when the chosen
    // slot stays as it was.
    const total = () => SLOTS.reduce((sum, slot) => sum + (App.store.upstarInfo[slot] ?? 0), 0);
    onRise(this, GEvent.UPSTAR_UPDATE, total, () => msgTip(Language.getString('store096')));
  }

  protected override updateView(): void {
    const star = App.store.upstarInfo[this.equipType] ?? 0;
    const next = starTemplate(star + 1);
    // Points are paid for one star at a time.
    const shown = `${this.equipType}:${star}`;
    // This holds for another slot as well as for another star; a failed try that leaves the star
    // as it was keeps the box ticked.
    if (shown !== this.shown) {
      // A second tap on a sure star shall not try for the next one with luck alone.
      if (this.usePointBox.selected && this.shown.startsWith(`${this.equipType}:`))
        shieldPlace(this.upstarBtn);
      // Cleared only after the check above has read it, and before updateCosts sets the price.
      this.usePointBox.selected = false;
    }
    // Kept only now, since the comparison above needs the earlier value.
    this.shown = shown;
    this.showStars(star);
    this.attrTxt.text = Language.getString('store008', percent(starTemplate(star)?.p1));
    // Past the last star there is no template, and a fixed text stands in for the next value.
    this.nextAttrTxt.text = next
      ? Language.getString('store008', percent(next.p1))
      : Language.getString('store009');
    this.nextAttrTxt.textColor = next ? Color.B : Color.C;
    this.updateCosts();
  }

  private updateCosts(): void {
    const star = App.store.upstarInfo[this.equipType] ?? 0;
    const next = starTemplate(star + 1);
    const isSure = this.usePointBox.selected;
    // At 1000 of 1000 the star is certain anyway, so there is nothing to pay points for.
    showPart(this.usePointBox, !!next && Number(next.p2) < 1000);
    this.usePointBox.label = Language.getString('forge_star_sure', sureStarPoints(star + 1));
    this.succRateTxt.text = next ? (isSure ? '100%' : percent(next.p2)) : '--';
    // The box decides which growth the button raises, so price and tap change together.
    this.needEusTxt.cost = this.upstarBtn.raise(isSure ? sureStars : stars, this.equipType).cost;
    const { limit } = raiseState(perfectStars, this.equipType);
    // Perfect stones are offered from PERFECT_FROM up to, but not including, the limit.
    showPart(this.perfectGroup, star >= PERFECT_FROM && star < limit);
    this.countLab.cost = this.perfectBtn.raise(perfectStars, this.equipType).cost;
  }

  /** Each ten of them have a colour of their own. */
  private showStars(star: number): void {
    // With 13 stars the tier is 2 and 3 are lit: three places take colour 2, the other seven keep
    // colour 1. Exactly 10 stay in tier 1, all lit.
    const tier = Math.max(1, Math.ceil(star / ARC.stars));
    const lit = star - (tier - 1) * ARC.stars;
    for (const [place, image] of (this.starGroup.children as Image[]).entries()) {
      // In the first tier the unlit places get 0, which picks the picture of a star that is off.
      const own = place < lit ? tier : tier - 1;
      image.source = own ? `game_json.big_star_${own}_png` : 'game_json.store_star_off_png';
    }
  }

  override get power(): number {
    return App.store.upstarCap;
  }

  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    const star = App.store.upstarInfo[slot] ?? 0;
    // No stars give an empty text, and the dot appears when either chance or perfect stones can
    // raise the slot.
    return {
      grade: star ? `★${star}` : '',
      dot: canRaise(stars, slot) || canRaise(perfectStars, slot),
    };
  }
}
