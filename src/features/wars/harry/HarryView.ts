/*
 * Shows the hub page of the war in one of two phases. While the time to worship lasts, a countdown
 * and the worship button are seen; afterwards the rewards and the way into the battle take their
 * place. News of the war redraws the whole page from `App.harry` and decides whether the heartbeat
 * has anything to count. The heartbeat then moves the countdown on and switches the phase when it
 * runs out. Nothing about the war is kept here but that one flag.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Image, Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import './parts.ts';
import { HarryJoinFrame } from './popups/HarryJoinFrame.ts';
import { HarryRankFrame } from './popups/HarryRankFrame.ts';
import { HARRY_PREVIEW, honourOf, lessonsOf, Preview } from './rules.ts';
import { emblemOf, sectName } from './sects.ts';

const { MARTIALART_LIST: SECTS, SEX_BOY } = StaticData;
/** The time to worship goes on for so many seconds longer than it is told. */
const GRACE = 5;
/** The experience that each worship is worth. */
const LESSON = 250;
/** People without a dress of their own. */
const PLAIN = 'roleI';

/** Who has the throne, which sects want it, and the way to the war. */
export class HarryView extends BaseUI {
  /**
   * `declare` gives the parts of the skin a type without creating fields, so nothing here can
   * reset a part once `super` has returned.
   */
  declare appellIcon: AppellIcon;
  declare defImg: Image;
  declare defLab: Label;
  declare atkImg1: Image;
  declare atkImg2: Image;
  declare atkLab: Label;
  declare descTimeLab: Label;
  declare worshipGroup: DisplayObject;
  declare worshipBtn: Button;
  declare worshipTxt: Label;
  declare skilldescTxt: Label;
  declare rewardGroup: DisplayObject;
  declare rewardList: PreviewList;
  declare enterBtn: Button;
  declare joinBtn: Button;
  declare periodBtn: Button;
  declare descBtn: Button;
  /**
   * True while there is a countdown to draw. News of the war sets it, and the heartbeat clears it
   * at the end.
   */
  private ticks = false;

  constructor() {
    super('HarryView');
    CommonMsgProxy.getUiData('HarryFrame');
  }

  override initView(): void {
    this.rewardList.previewKey = `${HARRY_PREVIEW}_${Preview.FIGHT}`;
    this.appellIcon.setData(StaticData.HARRY_APPELL_ID, 1);
  }

  override initEvent(): void {
    this.onTap(this.descBtn, () => App.ui.popup(UIConst.SPORTS, HelpDescFrame, null, HelpType.harry));
    this.onTap(this.periodBtn, () => App.ui.popup(UIConst.SPORTS, HarryRankFrame));
    this.onTap(this.joinBtn, () => App.ui.popup(UIConst.SPORTS, HarryJoinFrame));
    this.onTap(this.worshipBtn, () => this.__worshipHandler());
    this.onTap(this.enterBtn, () => this.__enterHandler());
    // The page and the dot on the enter button follow the same events, so the two stay in step.
    const events = [GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES];
    this.listen(events, this.__infoUpdateHandler);
    dots(this, { on: this.enterBtn, rule: () => RedPointUtils.checkHarryOpen(), events });
    this.listen(KsEvent.HEARTBEAT, () => this.ticks && this.__heartbeatHandler());
  }

  override initData(): void {
    // Draws what is already known, without waiting for the next message.
    this.__infoUpdateHandler();
  }

  private __infoUpdateHandler(): void {
    const { harryVo, defFid } = App.harry;
    const { name, fid = 0, b, w } = harryVo.winner;
    // Until somebody reigns, the first sect stands in as the defender. The others are the
    // attackers, and as the skin has two images for them, the list has to leave exactly two.
    const defender = defFid || SECTS[0];
    const attackers = SECTS.filter((sect) => sect !== defender);
    this.defLab.text = sectName(defender);
    this.defImg.source = emblemOf(defender);
    this.atkLab.text = attackers.map(sectName).join(' · ');
    [this.atkImg1, this.atkImg2].forEach((image, index) => {
      image.source = emblemOf(attackers[index]);
    });
    // Somebody without a dress, or with the plain one, gets the plain body with a sex added, taken
    // from the player who is looking on: a sex of 2 gives `roleI2`. A plain weapon takes `SEX_BOY`
    // for everybody.
    const body = b && b !== PLAIN ? b : `${PLAIN}${App.playerVo.sex || SEX_BOY}`;
    const weapon = w && w !== PLAIN ? w : `${PLAIN}${SEX_BOY}`;
    setScene(this, {
      name: name || Language.getString('rank10'),
      note: fid ? sectName(fid) : '',
      // A vacant throne is all there is to see of nobody.
      ...(name
        ? { figure: { [AvatarConsts.PART_BODY]: body, [AvatarConsts.PART_WEAPON]: weapon } }
        : { relic: 'pagoda' }),
    });
    showPart(this.appellIcon, !!name);
    // The server may tell of the war a second before this clock has it.
    this.ticks = (harryVo.secs || 0) - App.clock.serverSecond + GRACE > 0;
    // Called even when `ticks` is false. The heartbeat would skip the page then, and the parts of
    // the right phase would not be shown.
    this.__heartbeatHandler();
    showDot(this.joinBtn, RedPointUtils.checkHarryDayReward());
    this.updataWorshipInfo();
  }

  private __heartbeatHandler(): void {
    // With `secs` at 1000 and the clock at 998 there are 2 + 5 = 7 seconds left, and the phase
    // changes at 1005. If `secs` is unknown it counts as 0, so the worship is over.
    const left = (App.harry.harryVo.secs || 0) - App.clock.serverSecond + GRACE;
    const isOver = left <= 0;
    if (isOver) this.ticks = false;
    else this.descTimeLab.text = Language.getString('harry6') + DateUtil.formatDateBySec4(left);
    // Both phases use the same place in the skin, so one set of parts has to go when the other
    // comes.
    for (const part of [this.descTimeLab, this.worshipGroup, this.worshipBtn]) showPart(part, !isOver);
    for (const part of [this.rewardGroup, this.enterBtn]) showPart(part, isOver);
  }

  private updataWorshipInfo(): void {
    // Before the first message both numbers are 0. Three worships make 250 * 3 = 750 experience in
    // the text.
    const { admire_num: admired = 0, grade = 0 } = App.harry.harryVo;
    this.worshipBtn.label = Language.getString('harry_worship', admired);
    this.worshipTxt.text = Language.getString('harry50', LESSON * admired);
    this.skilldescTxt.textFlow = Language.getFlow('harry49', honourOf(admired), lessonsOf(grade) / 10);
    showDot(this.worshipBtn, RedPointUtils.checkWorship());
  }

  private __worshipHandler(): void {
    const { winner, an } = App.harry.harryVo;
    // The request goes out only if there is a winner and `an` is set. The tip follows at once,
    // without waiting for an answer: no winner gives `harry52`, a worship sent gives
    // `martialart43`, and a winner without `an` gives `harry51`.
    if (winner.name && an) App.harry.sendWorship();
    msgTip(Language.getString(!winner.name ? 'harry52' : an ? 'martialart43' : 'harry51'));
  }

  private __enterHandler(): void {
    // Taken once at the tap, so the test and the refusal speak of the same number: with `nsecs` at
    // 1000 and the clock at 940, the tip names 60.
    const wait = (App.harry.harryVo.nsecs || 0) - App.clock.serverSecond;
    const gates = [
      gate(() => !!App.playerVo.fid, 'harry13'),
      gate(() => !!App.harry.defFid, 'harry14'),
      { test: () => wait <= 0, refuse: () => msgTip(Language.getString('harry16', wait)) },
    ];
    enterMap(StaticData.HARRY_MAP_ID, { gates });
  }
}
