import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { LingXiaoMemberVo } from './protocol.ts';

/** One of the two highest seats, and who holds it. A tap on the head shows the holder's card. */
export class LeagueSeat extends BaseUI {
  declare headIcon: HeadCell;
  declare nameTxt: Label;
  declare leagueTxt: Label;
  declare capTxt: Label;
  declare jobName: Label;
  declare vipGrade: Label;
  private member: LingXiaoMemberVo | null = null;

  override initEvent(): void {
    this.headIcon.addEventListener(Events.TOUCH_TAP, this.headIconHandler_click, this);
  }

  /** Nobody is named until somebody is known to sit there. */
  reset(): void {
    this.completeSkin();
    this.nameTxt.text = Language.getString('rank10');
    this.jobName.text = '';
  }

  /** Answers whether anybody holds it. */
  show(member: LingXiaoMemberVo): boolean {
    const { uid = 0, name, league_name = '', master_name = '', cap = 0, vip = 0 } = member;
    showPart(this.vipGrade, uid > 0 && vip > 0);
    if (uid <= 0) return false;
    this.member = member;
    this.vipGrade.text = Language.getString('seat_vip', vip);
    this.leagueTxt.text = league_name;
    this.nameTxt.text = name || Language.getString('rank10');
    this.capTxt.text = Language.getString('public018', cap);
    this.jobName.text = master_name;
    this.headIcon.showPlayer(member);
    return true;
  }

  private headIconHandler_click(): void {
    const { uid, name = '', sex } = this.member ?? {};
    if (uid) App.rank.showPlayerDetailsInfo({ uid, name, sex });
  }
}
