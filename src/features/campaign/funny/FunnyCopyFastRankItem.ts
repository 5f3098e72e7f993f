/*
 * Draws the rows of the ranking of fast players: a plain row, and a larger one that adds a medal
 * and the trophies of five difficulties. Each row gets a FastPlace from the popup, which may lack
 * its player, so both have to cope with an empty place.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { CORE_MEDAL, showPlace } from '#widgets/goals/showPlace';
import { type FastPlace, secondsOf } from './FunnyCopyFastRankPopUi.ts';

const CARD = 'PlayerInfoAlert';

/** Somebody fast. A tap on the head shows who he is. */
export class FunnyCopyFastRankItem extends BaseItemRenderer<FastPlace> {
  declare rankLab: Label;
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare timeLab: Label;
  declare vipLab: Label;

  /**
   * Paired with removeEvent, which undoes the same setup on the same label.
   */
  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initEvent(): void {
    this.headCell.addEventListener(Events.TOUCH_TAP, this.showPlayer, this);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  protected override draw({ place, rankInfo, difNum }: FastPlace): void {
    // An empty place falls back to head 1, sex 1 and frame 1. These defaults replace only
    // undefined, so the texts below test for empty values themselves.
    const { head, sex = 1, hfrm = 1, name, vip, score } = rankInfo ?? {};
    this.rankLab.text = String(place);
    this.headCell.setData(Number(head) || 1, 0, hfrm, 0, sex);
    this.nameLab.text = Language.getString('public086', name || Language.getString('rank10'));
    // Cleared when there is no score, or a row drawn again would keep the time of the player
    // before.
    this.timeLab.text = score ? Language.getString('funny_copy12', secondsOf(score, difNum)) : '';
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
  }

  private showPlayer(): void {
    const { rankInfo } = this.data ?? {};
    // Does nothing for an empty place, or while no popup of that name is known.
    if (rankInfo && App.ui.hasPopup(CARD)) App.ui.popupByName(null, CARD, rankInfo);
  }
}

/** One of the first, with the trophies of all difficulties. */
export class FunnyCopyTrophyViewItem extends FunnyCopyFastRankItem {
  declare rankImg: Image;
  declare awardList: List;

  override dataChanged(): void {
    super.dataChanged();
    const { place = 0, rankInfo } = this.data ?? {};
    // The parts may not be ready yet, and an empty place has no times to turn into trophies.
    if (!this.initFinish || !rankInfo) return;
    showPlace(this, place, CORE_MEDAL);
    const { funnyCopyInfo: info } = App.campaign;
    const { d1, d2, d3, d4, d5 } = rankInfo;
    // The times go in by order of difficulty, from d1 to d5; sorting comes after, once each trophy
    // knows its own.
    const trophies = info.getTrophyByTimes([d1, d2, d3, d4, d5]).sort(info.trophySort);
    this.awardList.dataProvider = new ArrayCollection(trophies);
  }
}
