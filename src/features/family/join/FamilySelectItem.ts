/*
 * Draws one row of the family list and handles its button. The button has two roles: without a
 * family it asks to join, and in the row of the player's own family it leads home. Drawing and
 * tapping both go by joinGates and App.family.info, and each change of that info redraws the row.
 */
import { App } from '#core/App';
import { areOpen, passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import type { FamilyEntry } from '../state/protocol.ts';
import { joinGates } from './joinGates.ts';

/** A family that takes members. */
export class FamilySelectItem extends BaseItemRenderer<FamilyEntry> {
  declare badgeImg: Image;
  declare nameLab: Label;
  declare gradeLab: Label;
  declare bossLab: Label;
  declare numLab: Label;
  declare limitLab: Label;
  declare joinBtn: Button;

  override initEvent(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.bossLab);
    this.joinBtn.addEventListener(Events.TOUCH_TAP, this.__joinHandler, this);
    // A row without an entry has nothing to draw yet, hence the guard.
    this.listen(GEvent.FAMILY_INFO_UPDATE, () => this.data && this.draw(this.data));
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.bossLab);
  }

  protected override draw({
    name,
    grade,
    useBadge,
    bossName,
    blueInfo,
    membersNum,
    isLimitCap,
    limitCap,
    isAsked = false,
  }: FamilyEntry): void {
    this.nameLab.text = name;
    this.gradeLab.text = Language.getString('famSel1', grade);
    this.badgeImg.source = IconManager.getFamilyEmblem(useBadge);
    this.bossLab.text = Language.getString('famSel2', bossName);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.bossLab, blueInfo);
    const places = App.family.getMaxMemberCountByGrade(grade);
    this.numLab.textFlow = Language.getFlow('famSel3', membersNum, places);
    // A limit of 0 shuts nobody out by strength, so the line stays hidden even when isLimitCap is
    // set.
    showPart(this.limitLab, isLimitCap && limitCap !== 0);
    this.limitLab.text = Language.getString('famSel9', NumberUtil.goodsCount(limitCap));
    if (App.family.info.isJoin) {
      this.showHome();
      return;
    }
    this.joinBtn.enabled = !isAsked;
    this.joinBtn.label = Language.getString(isAsked ? 'family_is_asked' : 'famSel10');
    const takes = (one: FamilyEntry) => areOpen(...joinGates(one));
    // Shut gates only change the look. The button stays enabled, so a tap still reaches the gates
    // in the handler.
    if (!isAsked) this.joinBtn.skinState = takes(this.data!) ? undefined : 'later';
    // Whoever has no family yet need not search for one that takes him, and whoever has asked one waits.
    const { applyList } = App.family;
    // The first family in list order whose gates are all open. If the first is full and the next
    // two would take the player, only the second row gets the dot.
    const taking = applyList.find(takes);
    // Compared by identity, so the row must hold the very object that stands in applyList. One
    // asked family anywhere in the list puts out the dot in all rows.
    showDot(this.joinBtn, this.data === taking && !applyList.some((one) => one.isAsked));
  }

  /** One of them has taken the player in. */
  private showHome(): void {
    const { isHome } = this;
    this.joinBtn.enabled = isHome;
    this.joinBtn.label = Language.getString(isHome ? 'family_go_home' : 'famSel10');
    showDot(this.joinBtn, isHome);
  }

  /**
   * Ids are compared as strings, so 7 and '7' match. Without isJoin, two missing ids would both
   * read 'undefined' and count as home.
   */
  private get isHome(): boolean {
    const { isJoin, familyId } = App.family.info;
    return isJoin && String(this.data?.familyId) === String(familyId);
  }

  private __joinHandler(): void {
    const { data } = this;
    // The gates are built afresh at the tap, because the waiting time, the strength or the member
    // count may have changed since the row was drawn.
    if (this.isHome) App.ui.open(UIConst.FAMILY);
    else if (data && passes(...joinGates(data))) FamilyMsgProxy.joinFamily(data.familyId);
  }
}
