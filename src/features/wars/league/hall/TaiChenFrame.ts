/*
 * Shows who sits in the league and lets the player open red bags, read the help or, as master,
 * change the title. The seats come from App.wulinLeague and are copied into the frame by update,
 * which runs on opening and after each seat message. The heartbeat drives ask, which requests the
 * seats again once they are old. The reply is not awaited: it comes back as an event.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import type { LingXiaoMemberVo } from '../protocol.ts';
import { Seat } from '../rules.ts';
import { TaiChenRedBagFrame } from './TaiChenRedBagFrame.ts';
import { TaiChenTitlePopUi } from './TaiChenTitlePopUi.ts';

/** Milliseconds for which the seats that are known are new enough. */
const FRESH = 60_000;
const BANNERS = [1, 2, 3, 4];

/** The hall where the league sits: its master and mate with their red bags, all seats, and the banners. */
export class TaiChenFrame extends BaseUI {
  declare figureView1: SubjectView;
  declare figureView2: SubjectView;
  declare figureBtn1: Button;
  declare figureBtn2: Button;
  declare masterTxt1: Label;
  declare masterTxt2: Label;
  declare vipGrade: Label;
  declare buffLab: Label;
  declare buffGroup: List;
  declare itemGroup: List;
  declare descBtn: Button;
  declare managerBtn: Button;
  private master: LingXiaoMemberVo | undefined;
  private mate: LingXiaoMemberVo | undefined;
  /**
   * One collection for the life of the frame: the list is bound to it once, and update only
   * replaces what is in it.
   */
  private readonly seats = new ArrayCollection<LingXiaoMemberVo>();
  /** When the seats were asked for last, in the server's milliseconds. */
  private asked = 0;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.buffLab.text = Language.getString('taichen04');
    this.buffGroup.dataProvider = new ArrayCollection(BANNERS);
    this.itemGroup.dataProvider = this.seats;
  }

  override initEvent(): void {
    // The arrow reads this.master when tapped; passing the member itself would fix it at
    // undefined, as no seat is known yet.
    this.onTap(this.figureBtn1, () => this.figureviewHandler_click(this.master));
    this.onTap(this.figureBtn2, () => this.figureviewHandler_click(this.mate));
    this.onTap(this.descBtn, this.__descBtnClickHandler);
    this.onTap(this.managerBtn, this.__managerBtnClickHandler);
    this.listen(GEvent.TAICHEN_ZHENWU_INFO, this.update);
    this.listen(GEvent.ZHEN_MANAGER_RENAME, (text: string) => msgTip(text));
    // Runs on every heartbeat, and ask itself holds back all but the due requests.
    this.listen(KsEvent.HEARTBEAT, this.ask);
  }

  override initData(): void {
    this.ask();
    // Draws the seats already known, without waiting for the answer to ask.
    this.update();
  }

  /** Others open red bags meanwhile. */
  private ask(): void {
    const now = App.clock.serverTime;
    // Counts from the later of the last answer and the last request. If that was at 100,000, then
    // 160,000 is still fresh and 160,001 asks.
    if (now - Math.max(App.wulinLeague.time, this.asked) <= FRESH) return;
    // Noted before any answer comes, so a slow or lost one does not cause a request on each
    // heartbeat.
    this.asked = now;
    CommonMsgProxy.getUiData('leaguelog');
  }

  private update(): void {
    const { memberList } = App.wulinLeague.memberList;
    // An entry without a uid is an empty seat and counts as no holder, though it still appears in
    // the list of all seats.
    const holderOf = (seat: number) => memberList.findLast(({ type, uid }) => type === seat && !!uid);
    this.master = holderOf(Seat.MASTER);
    this.mate = holderOf(Seat.MATE);
    const show = (
      figure: SubjectView,
      label: Label,
      button: Button,
      member: LingXiaoMemberVo | undefined,
    ) => {
      // An empty seat passes undefined on to the view, and its label falls back to a standard
      // text.
      figure.show(member && { figure: figureOfPlayer(member) });
      label.text = member?.name ?? Language.getString('rank10');
      showDot(button, !!member?.bag);
    };
    show(this.figureView1, this.masterTxt1, this.figureBtn1, this.master);
    show(this.figureView2, this.masterTxt2, this.figureBtn2, this.mate);
    // Without a master vip is 0, which hides the grade.
    const { vip = 0 } = this.master ?? {};
    showPart(this.vipGrade, vip > 0);
    this.vipGrade.text = Language.getString('seat_vip', vip);
    showPart(this.managerBtn, App.wulinLeague.isMaster);
    this.seats.replaceAll(memberList);
  }

  private figureviewHandler_click(member: LingXiaoMemberVo | undefined): void {
    // Nobody sits there, so there is no bag to open and the tap does nothing.
    if (member) App.ui.popup(UIConst.LINGXIAO, TaiChenRedBagFrame, null, member);
  }

  private __descBtnClickHandler(): void {
    App.ui.popup(null, HelpDescFrame, null, HelpType.LEAGUE);
  }

  private __managerBtnClickHandler(): void {
    App.ui.popup(UIConst.LINGXIAO, TaiChenTitlePopUi);
  }
}
