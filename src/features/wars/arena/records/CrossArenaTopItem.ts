/*
 * Draws one row of the list behind the champion. The name label is handed to qqhallSDK on set-up,
 * updated with each draw and given up in removeEvent, so these three calls belong together.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import type { TopPlayer } from '../protocol.ts';

/** The first so many wear the titles that they have won. */
const TITLED = 4;

/** One of the best of a season, behind its champion. A tap on the head shows the card. */
export class CrossArenaTopItem extends BaseItemRenderer<TopPlayer> {
  declare headCell: HeadCell;
  declare headBtn: Button;
  declare nameTxt: Label;
  declare gradeTxt: Label;
  declare capTxt: Label;
  declare rankTxt: Label;
  declare appellIcon: AppellIcon;
  declare vipGrade: Label;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameTxt);
  }

  override initEvent(): void {
    // Reads the data at the moment of the tap, so a row that has since been given another player
    // opens that one's details, and a row without data does nothing.
    this.headBtn.addEventListener(
      Events.TOUCH_TAP,
      () => this.data && App.rank.showPlayerDetailsInfo(this.data),
    );
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameTxt);
  }

  protected override draw(data: TopPlayer): void {
    const { name, grade, cap, rank, p2 = 0, vip = 0, blueInfo } = data;
    this.headCell.showPlayer(data);
    this.nameTxt.text = Language.getString('public020', name);
    this.gradeTxt.text = Language.getString('public013', grade);
    this.capTxt.text = Language.getString('public018', NumberUtil.goodsCount(cap));
    // Rank 3 with p2 above 0 shows the icon instead of the number; rank 5, or a missing p2, which
    // counts as 0, shows the number.
    const hasTitle = rank <= TITLED && p2 > 0;
    this.appellIcon.setData(hasTitle ? p2 : 0, 1);
    showPart(this.appellIcon, hasTitle);
    showPart(this.rankTxt, !hasTitle);
    // The champion is not in this list, so index 0 is place 2.
    this.rankTxt.text = String(this.itemIndex + 2);
    this.vipGrade.text = vip > 0 ? Language.getString('seat_vip', vip) : '';
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameTxt, blueInfo);
  }
}
