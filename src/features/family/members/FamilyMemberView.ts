/*
 * Runs the members' tab: the family's header, its notice, the sorted list of members and the
 * buttons that lead to popups and actions. The state lives in App.family; on opening, the view
 * asks for fresh members, draws what is held already, and redraws header or list as events arrive.
 * Actions of officers pass their gates before a popup opens or a message goes out. A new notice
 * takes the longest way: the field loses focus, the waiting gate and the word check agree, and
 * checkDirty sends it.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type TextInput,
} from '#engine';
import { type Door, Doors } from '#hud/base/doors';
import { checkWords } from '#platform/game/checkWords';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';
import { OPEN_TO_ALL } from '../join/joinGates.ts';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { type Member, Office } from '../state/protocol.ts';
import { memberOrder } from './memberOrder.ts';
import { nameWaited, noticeWaited } from './waits.ts';
import './parts.ts';

/**
 * Numbers handed to isopen: this one is the first gate of renaming, NOTICES decides with the
 * office whether the notice can be edited.
 */
const RENAMING = 1092;
const NOTICES = 6031;
const GRADE_GAP = -4;

/**
 * The object given here answers false, which lets __exitHandler go on to its question.
 */
const invasion = neighbour('demonsInvade' as string, { isDoFamilyDelete: (): boolean => false });

const events = [GEvent.FAMILY_INFO_UPDATE];

/**
 * A function and not a value, because the office can change while the view is open and must be
 * read when asked for.
 */
const isLeader = () => App.family.info.jobType === Office.LEADER;
/**
 * Gives back a handler instead of opening at once, so it fits listeners and doors. Called directly
 * it needs a second pair of brackets, as in __renameHandler.
 */
const popup = (name: string) => () => void App.ui.popupByName(UIConst.FAMILY_FUNC, name);

/** The members of the family, and all that its officers decide. */
export class FamilyMemberView extends BaseUI {
  declare nameLab: Label;
  declare bossLab: Label;
  declare numLab: Label;
  declare forceLab: Label;
  declare gradeView: NumberView;
  declare badgeImg: Image;
  declare badgeArea: DisplayObject;
  declare noticeInput: TextInput;
  declare noticemask: DisplayObject;
  declare memberList: List;
  declare editBtn: Button;
  declare exitBtn: Button;
  declare recruitBtn: Button;
  declare welfareBtn: Button;
  declare applyBtn: Button;
  declare upgradeBtn: Button;
  declare rankBtn: Button;
  declare helpBtn: Button;
  /**
   * The keys are the names of the buttons declared above, so a renamed button needs its key
   * renamed too. The doors that call private methods wrap them in arrows, which keeps this bound
   * to the view. Those with a dot name the check to ask and the events that can change its answer.
   */
  private readonly doors = {
    rankBtn: { label: 'family_rank', art: 'icons/sign/podium.png', open: popup('FamilyRankingFrame') },
    helpBtn: {
      label: 'family_rules',
      art: 'icons/sign/help.png',
      open: () => void App.ui.popupByName(UIConst.FAMILY_FUNC, 'HelpDescFrame', HelpType.FAMILY_AUTHORITY),
    },
    welfareBtn: {
      label: 'family_welfare',
      art: 'icons/sign/present.png',
      open: popup('FamilyWelfareView'),
      dot: 'checkFamilyWelfare',
      events,
    },
    applyBtn: {
      label: 'family_apply',
      art: 'icons/sign/envelope.png',
      open: () => this.__applyHandler(),
      dot: 'checkApplyRedPoint',
      events,
    },
    upgradeBtn: {
      label: 'family_up',
      art: 'icons/sign/upgrade.png',
      open: popup('FamilyUpgradePopui'),
      dot: 'checkFamilyUpgrade',
      events,
    },
    recruitBtn: {
      label: 'family_recruit',
      art: 'icons/sign/megaphone.png',
      open: () => this.__recruitHandler(),
    },
    exitBtn: { label: 'family_leave', art: 'icons/sign/exit-door.png', open: () => this.__exitHandler() },
  } satisfies Record<string, Door>;
  /**
   * The list is bound to this one collection in initView, so updateList refills it and must not
   * put another in its place.
   */
  private readonly members = new ArrayCollection<Member>([]);

  override initView(): void {
    this.memberList.dataProvider = this.members;
  }

  override initEvent(): void {
    new Doors(this, this.doors);
    this.editBtn.addEventListener(Events.TOUCH_TAP, this.__renameHandler, this);
    this.badgeArea.addEventListener(Events.TOUCH_TAP, popup('FamilyEmblemPopui'), this);
    // The mask covers the input for whoever may not edit and explains why; updateHeader hides it
    // from a leader who may.
    this.noticemask.addEventListener(Events.TOUCH_TAP, () => msgTip(Language.getString('famadmin13')), this);
    this.noticeInput.addEventListener(Events.FOCUS_OUT, this.__noticeHandler, this);
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.bossLab);
    this.listen(GEvent.FAMILY_MEMBER_LIST, this.updateList);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.updateHeader);
    this.listen(GEvent.FAMILYLAR_INFO_UPDATE, this.updateHeader);
  }

  override removeEvent(): void {
    // Counterpart of initBlueGroup in initEvent, for the same label.
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.bossLab);
  }

  override initData(): void {
    // Only asks for the list. The two calls below draw what is held now, and FAMILY_MEMBER_LIST
    // draws the rows again when it comes.
    App.family.refreshMembers();
    this.updateHeader();
    this.updateList();
  }

  /** The platform has nothing against the new notice. */
  checkDirty(text: string): void {
    // The view may have been closed while the words were being checked; then nothing is sent.
    if (!this.disposed) whenConnected(() => FamilyMsgProxy.sendNewNotice(text));
  }

  private updateList(): void {
    const { memberList } = App.family.info;
    // Sorted as a copy, since sort works in place and would reorder the array held by App.family.
    // The time is read once, so all members are measured against the same moment.
    this.members.replaceAll([...memberList].sort(memberOrder(App.clock.serverSecond)));
  }

  /**
   * Draws everything but the list. If the info counts 12 members and the held list has 11, the
   * last step asks for the members again, and the rows follow through updateList.
   */
  private updateHeader(): void {
    const { info, larInfo } = App.family;
    // After leave has cleared the info there is no family to draw, though the event may still
    // come.
    if (!info.isJoin) return;
    this.nameLab.text = info.name;
    this.bossLab.text = Language.getString('famSel2', info.bossName);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.bossLab, info.blueInfo);
    this.numLab.textFlow = Language.getFlow('famSel3', info.membersNum, info.memberLimit);
    this.forceLab.text = Language.getString('famadmin1', NumberUtil.goodsCount(larInfo.larForce));
    this.gradeView.setNumber(info.grade, BitmapNumberType.FIGHTING_1_TYPE, GRADE_GAP);
    this.badgeImg.source = IconManager.getFamilyEmblem(info.useBadge);
    // Nobody takes the brush from the leader's hand.
    if (!this.noticeInput.focused) this.noticeInput.text = info.notice;
    const mayEdit = isLeader() && isopen(NOTICES);
    this.noticeInput.touchEnabled = mayEdit;
    showPart(this.noticemask, !mayEdit);
    showPart(this.editBtn, isLeader());
    // Somebody has come or gone.
    if (info.memberList.length !== info.membersNum) App.family.refreshMembers();
  }

  private __renameHandler(): void {
    const gates = [gate(() => isopen(RENAMING), 'public112'), gate(isLeader, 'famadmin13'), nameWaited];
    if (passes(...gates)) popup('FamilyRenamePopui')();
  }

  private __noticeHandler(): void {
    const text = this.noticeInput.text.trim();
    // Compared after trimming, so a mere tap into the field and out again, or added spaces at the
    // ends, cost neither a word check nor a message. If the waiting gate refuses, the field goes
    // back to the stored notice.
    if (text === App.family.info.notice) return;
    if (passes(noticeWaited)) checkWords(text, () => this.checkDirty(text), 'CP30');
    else this.noticeInput.text = App.family.info.notice;
  }

  private __applyHandler(): void {
    if (passes(gate(() => App.family.isPower, 'famadmin13'))) popup('FamilyApplyPopui')();
  }

  private __recruitHandler(): void {
    const { info } = App.family;
    // All three are asked before the question is shown, not again on confirming. The last one is
    // strict: were the maximum 3, a trc of 2 would pass and 3 would not.
    const gates = [
      gate(() => info.jobType !== Office.MEMBER, 'family08'),
      gate(() => info.membersNum < info.memberLimit, 'famadmin35'),
      gate(() => info.trc < MaxLevel.FAMILY_RECRUIT_MAX_COUNT, 'family05'),
    ];
    if (!passes(...gates)) return;
    const confirmCall = () => {
      FamilyMsgProxy.sendFamilyRecruit();
      msgTip(Language.getString('family10'));
    };
    Alert.show2({ text: Language.getString('family07'), confirmCall });
  }

  private __exitHandler(): void {
    // While this answers true, the tap ends here without a question.
    if (invasion.isDoFamilyDelete()) return;
    // Free if the switch is open or nobody left today by this count: 0 passes, 1 doesn't. It only
    // picks the wording below; leave does the same in both cases.
    const isFree = isopen(OPEN_TO_ALL) || App.family.info.dayExitCount < 1;
    // The middle entry is false unless the player is the last member, and filter(Boolean) drops
    // it, so that the text never contains the word 'false'.
    const lines = [
      Language.getString('famadmin19'),
      App.family.info.membersNum === 1 && Language.getString('family_last'),
      Language.getString(isFree ? 'famadmin19_2' : 'famadmin19_1'),
    ];
    Alert.show2({
      text: lines.filter(Boolean).join('\n'),
      confirmCall: leave,
      yesText: Language.getString('famadmin40'),
      noText: Language.getString('famadmin41'),
      exchangeBtn: true,
    });
  }
}

/**
 * Clears the held family and ship info at once, without waiting for an answer, and closes the
 * whole interface, so no open view goes on showing the family that was left.
 */
function leave(): void {
  App.family.info.clearInfo();
  App.family.shipInfo.clearInfo();
  whenConnected(FamilyMsgProxy.sendExitFamily);
  msgTip(Language.getString('famadmin36'));
  App.ui.closeAll();
}
