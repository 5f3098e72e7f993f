/*
 * Draws one seat of a list from its member record and opens the holder's details on a tap. The uid
 * alone decides whether the seat counts as held, and the texts and the head follow from that. The
 * tap handler reads this.data anew, so it acts on the record the row has at that moment.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { LingXiaoMemberVo } from '../protocol.ts';

/** A seat of the league, held or empty. A tap on the head shows the holder's card. */
export class TaiChenItem extends BaseItemRenderer<LingXiaoMemberVo> {
  declare headIcon: HeadCell;
  declare nameTxt: Label;
  declare noheadTxt: DisplayObject;
  declare capTxt: Label;
  declare vipGrade: Label;
  declare dutyTxt: Label;

  override initEvent(): void {
    this.headIcon.addEventListener(Events.TOUCH_TAP, this.__headHandler, this);
  }

  protected override draw(data: LingXiaoMemberVo): void {
    const { uid = 0, name = '', cap = 0, vip = 0, master_name = '' } = data;
    // An absent uid becomes 0, so such a row is drawn as empty even if a name came with it.
    const isHeld = uid > 0;
    showPart(this.vipGrade, isHeld && vip > 0);
    showPart(this.noheadTxt, !isHeld);
    this.headIcon.showPlayer(isHeld ? data : undefined);
    this.nameTxt.text = isHeld ? name : '';
    this.capTxt.text = isHeld ? Language.getString('public018', cap) : '';
    this.vipGrade.text = Language.getString('seat_vip', vip);
    // Written for an empty seat too, unlike the name and the cap.
    this.dutyTxt.text = master_name;
  }

  private __headHandler(): void {
    const { uid, name = '', sex } = this.data;
    if (uid) App.rank.showPlayerDetailsInfo({ uid, name, sex });
  }
}
