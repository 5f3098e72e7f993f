/*
 * Shows one soul with its grade, its stock, its gains and the buttons that raise it. The soul's
 * number comes in when the popup opens, and draw fills everything from the soul's template, its
 * tier and its raise state. A change of the souls or of the player's goods draws it again.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { peakText } from '../core/caps.ts';
import { allSouls, souls, soulTier } from './casting.ts';

/** One of the three souls: what it has given so far, and how much more of it the player can take. */
export class CastingSoulItemView extends PopUI {
  declare titleLab: Label;
  declare soulIcon: ImageIcon;
  declare descLab: Label;
  declare nowNext: NowNext;
  declare countLab: Label;
  declare ownLab: Label;
  declare tipLab: Label;
  declare useBtn: RaiseButton;
  declare useAllBtn: RaiseButton;

  protected override draw(soul = 1): void {
    const { name = '', desc = '', qua = 1 } = templateOf(souls, soul) ?? {};
    // Souls count from 1, the list of their goods from 0.
    const tid = StaticData.THREE_SOUL_ID[soul - 1];
    const { first, most, next, least } = soulTier(soul, App.store);
    const { grade, limit, shut } = raiseState(souls, soul);
    this.titleLab.text = name;
    this.titleLab.textColor = GoodsQuality.getColorByQuality(qua);
    this.soulIcon.source = IconManager.getGoodsSmallIconSrc(tid);
    this.descLab.text = desc;
    // While the soul can't take any yet, most is 0, and the count is shown against least instead.
    this.countLab.text = Language.getString('revivie13', grade, most || least);
    this.ownLab.text = Language.getString('revivie10', heldCount(tid));
    // The tier would allow more, but the present limit is reached: grade 10 with a limit of 10 and
    // a most of 20, say. The tip then explains the wait and the buttons hide.
    const isHeld = grade < most && grade >= limit;
    // The tips go by urgency: when the soul opens, then the wait at the limit, then the next tier.
    // Without a next tier the label is emptied, so that no older text stays.
    if (!most) this.tipLab.text = Language.getString('revivie11', first);
    else if (isHeld) this.tipLab.text = Language.getString('528');
    else this.tipLab.text = next ? peakText('revivie12', next, MaxLevel.CASTATTR_NORMAL_LEVEL) : '';
    this.nowNext.follow(souls, soul, { attack: attackMean });
    this.useBtn.raise(souls, soul);
    this.useAllBtn.raise(allSouls, soul);
    // Buttons show only if the soul takes some, isn't held back and isn't at the top.
    for (const button of [this.useBtn, this.useAllBtn])
      showPart(button, most > 0 && !isHeld && shut !== 'top');
  }

  override initEvent(): void {
    // The souls' event may be one name or a list, and flat makes a single list of either.
    this.listen([souls.event, GEvent.GOODS_UPDATE].flat(), this.redraw);
  }
}
