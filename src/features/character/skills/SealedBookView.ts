import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { standing } from '#core/gates/standing';
import { msgTip, toChars } from '#core/globals';
import { canRaise } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  Events,
  type Group,
  type ItemEvent,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { activeSkills, activeTemplate } from './growth.ts';
import { guide } from './guide.ts';
import { compareSkills } from './order.ts';
import { SealedBookAllItem } from './SealedBookAllItem.ts';
import './SealedBookGotItem.ts';
import { SealedBookItemView } from './SealedBookItemView.ts';
import { SkillMsgProxy } from './SkillMsgProxy.ts';
import { CLOSED, opensFor } from './slots.ts';

/** The skill whose row was tapped is chosen again once the new rows stand. */
const ROWS_READY = 50;
/** Up to this chapter the tutorial points at the button that places all skills. */
const LAST_GUIDED_CHAPTER = 20;

const PLACE_EVENTS = [
  GEvent.ACT_SKILLINFO_UPDATE,
  GEvent.SKILL_INLAY_UPDATE,
  GEvent.LEVEL_CHANGE,
  GEvent.VIP_INFO_UPDATE,
];
const RAISE_EVENTS = [GEvent.ACT_SKILLINFO_UPDATE, GEvent.SKILL_INLAY_UPDATE, GEvent.FAIRYISM_CHANGE];

/** The page of the active skills: all of them in a list, and the slots of those that fight. */
export class SealedBookView extends BaseUI {
  declare slotTipLab: Label;
  declare slotList: List;
  declare fightView: PowerView;
  declare fairyismIcon: ImageIcon;
  declare fairyismLab: Label;
  declare itemScroller: Scroller;
  declare itemList: List;
  declare autoBtn: Button;
  declare oneKeyBtn: Button;
  declare replaceGroup: Group;
  declare cancelBtn: Button;

  /** The templates of all active skills, in the order of the list. */
  private tempList: UpgradeTemp[] = [];
  /** The template of the row that was tapped last. */
  private preTid = 0;
  /** The row of the skill that looks for a slot. */
  private replaceView: SealedBookAllItem | null = null;
  private readonly rows = new ArrayCollection<UpgradeTemp>();
  private readonly slots = new ArrayCollection<number>();

  override initView(): void {
    this.itemList.dataProvider = this.rows;
    this.slotList.dataProvider = this.slots;
    this.fairyismIcon.source = IconManager.getSmallIcon(StaticData.TID_FAIRYISM_ID);
    this.useSkillInlay(false);
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.ITEM_TAP, this.__itemTapHandler, this);
    this.slotList.addEventListener(Events.ITEM_TAP, this.__slotTapHandler, this);
    this.autoBtn.addEventListener(Events.TOUCH_TAP, this.__autoHandler, this);
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    this.cancelBtn.addEventListener(Events.TOUCH_TAP, () =>
      DispatcherManager.dispatch(GEvent.USE_SKILL_INLAY, false),
    );
    // Another page of the book was chosen: its way back leads to the list.
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => this.useSkillInlay(false));
    this.listen(GEvent.ACT_SKILLINFO_UPDATE, this.__skillInfoHandler);
    this.listen(GEvent.SKILL_INLAY_UPDATE, this.__inlayHandler);
    this.listen(GEvent.USE_SKILL_INLAY, this.useSkillInlay);
    this.listen([GEvent.LEVEL_CHANGE, GEvent.VIP_INFO_UPDATE], this.updateSlots);
    this.listen(GEvent.FAIRYISM_CHANGE, this.updateFairyism);
    dots(
      this,
      { on: this.autoBtn, rule: RedPointUtils.checkActSkillWith, events: PLACE_EVENTS },
      { on: this.oneKeyBtn, rule: RedPointUtils.checkSkillAllRedPoint, events: RAISE_EVENTS, rests: true },
    );
    this.listen(PLACE_EVENTS, () => {
      if (this.stage) this.guideToPlacing();
    });
  }

  override initData(): void {
    this.updateItemView();
    this.updateSlots();
    this.updateFairyism();
    this.itemList.once(Events.CHILD_ADDED, this.showDue, this);
    const { TYPE_SKILL_UP_FRAME, TYPE_SKILL_UP_FRAME_1, ONEKEY_UPGRADE_SKILL, STEP_0, STEP_1, STEP_2 } =
      GuideConst;
    if (guide.execute(TYPE_SKILL_UP_FRAME, STEP_0)) guide.execute(TYPE_SKILL_UP_FRAME, STEP_1, this);
    guide.execute(TYPE_SKILL_UP_FRAME_1, STEP_2, this.oneKeyBtn, this.autoBtn, this.itemScroller);
    guide.execute(ONEKEY_UPGRADE_SKILL, STEP_2, this.oneKeyBtn);
    this.guideToPlacing();
  }

  override removeEvent(): void {
    guide.execute(GuideConst.TYPE_SPECIFIC_GUIDE, GuideConst.STEP_2);
  }

  /** Fills the list anew, in its order, and chooses the skill that was tapped last. */
  private updateItemView(): void {
    const skills = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.ACTIVE_SKILL) ?? {};
    this.tempList = Object.values(skills)
      .map((grades) => grades[1])
      .sort(compareSkills);
    this.rows.replaceAll(this.tempList);
    this.updateScene();
    this.fightView.update(App.skill.totalCap);
    const index = this.tempList.findIndex(({ tid }) => tid === this.preTid);
    if (index >= 0) later(this, ROWS_READY, () => (this.itemList.selectedIndex = index));
  }

  /** A skill that fights for nobody has no button above the list. Whoever comes for its dot has it in sight. */
  private showDue(): void {
    if (RedPointUtils.checkActSkillWith() || RedPointUtils.checkSkillAllRedPoint()) return;
    const due = this.tempList.findIndex(({ tid }) =>
      canRaise(activeSkills, UpgradeTemplate.getSubTypeByTid(tid)),
    );
    const { itemScroller, tempList } = this;
    const row = (itemScroller.maxScrollV + itemScroller.height) / tempList.length;
    if (due > 0) itemScroller.scrollV = Math.min(due * row, itemScroller.maxScrollV);
  }

  /** The best skill, and how many are learnt. */
  private updateScene(): void {
    const { length } = Object.values(App.skill.actSkillInfos).filter(({ grade }) => grade > 0);
    setScene(this, {
      name: this.tempList[0]?.name,
      note: Language.getString('skill_known'),
      value: Language.getString('public022', length, this.tempList.length),
    });
  }

  private updateSlots(): void {
    this.slots.replaceAll(App.skill.skillInalyInfo);
    const { openGradeArr, openVipArr, skillInalyInfo } = App.skill;
    const next = skillInalyInfo.findIndex(
      (skill, slot) => skill === CLOSED && !opensFor(slot, standing.level(), standing.vip()),
    );
    this.slotTipLab.text =
      next < 0 ? '' : Language.getString('skill036', openGradeArr[next], openVipArr[next]);
  }

  private updateFairyism(): void {
    this.fairyismLab.text = toChars(App.playerVo.fairyism ?? 0);
  }

  /** Shows the slots for a skill to be placed, or the list again. */
  private useSkillInlay(isPlacing: boolean, skill?: UpgradeTemp): void {
    GObj.disposeObject(this.replaceView);
    this.replaceView = skill ? this.replaceGroup.addChildAt(GObj.create(SealedBookAllItem, true), 0) : null;
    if (this.replaceView) this.replaceView.data = skill ?? null;
    this.replaceGroup.visible = isPlacing;
    this.itemScroller.visible = !isPlacing;
    showPart(this.autoBtn, !isPlacing);
  }

  /** Whoever has come to raise skills does that first. In a fight with a boss no other lesson has led here. */
  private guideToPlacing(): void {
    const isDue = RedPointUtils.checkActSkillWith() && standing.chapter() <= LAST_GUIDED_CHAPTER;
    const { taskOver, taskTemplate } = App.task.taskTurnVo;
    const raises = taskTemplate.type === Deed.SKILL && !taskOver && RedPointUtils.checkSkillAllRedPoint();
    const isLed = guide.isNoviceing && !App.announcements.isFighting;
    if (!isDue || raises || isLed) return;
    guide.do(GuideConst.ID_SPECIFIC_OBJ);
    const text = Language.getString('guid46');
    guide.execute(GuideConst.TYPE_SPECIFIC_GUIDE, GuideConst.STEP_1, this.autoBtn, text);
  }

  private __skillInfoHandler(changed: number[]): void {
    this.fightView.update(App.skill.totalCap);
    const tapped = UpgradeTemplate.getSubTypeByTid(this.preTid);
    if (changed.includes(tapped) && App.skill.getActSkillInfoBySonType(tapped)) this.updateItemView();
    this.updateSlots();
  }

  /** Placing ends with the skill in its slot. Slots also change by themselves, as with a new level. */
  private __inlayHandler(): void {
    this.updateSlots();
    const placing = this.replaceView?.data;
    if (placing && App.skill.skillInalyInfo.includes(UpgradeTemplate.getSubTypeByTid(placing.tid)))
      this.useSkillInlay(false);
  }

  private __itemTapHandler({ item }: ItemEvent): void {
    this.preTid = (item as UpgradeTemp).tid;
  }

  /** A slot takes the skill that looks for one; otherwise it shows the skill in it. */
  private __slotTapHandler({ item, itemIndex: slot }: ItemEvent): void {
    const placing = this.replaceView?.data;
    if (item === CLOSED && !opensFor(slot, standing.level(), standing.vip())) {
      msgTip(Language.getString('skill036', App.skill.openGradeArr[slot], App.skill.openVipArr[slot]));
    } else if (placing) {
      const skill = UpgradeTemplate.getSubTypeByTid(placing.tid);
      sendOnce(this, () => SkillMsgProxy.sendSkillInlay(skill, slot), GEvent.SKILL_INLAY_UPDATE);
    } else if (Number(item) > 0) {
      App.ui.popup(UIConst.SEALEDBOOK, SealedBookItemView, activeTemplate(Number(item)));
    }
  }

  private __autoHandler(): void {
    if (RedPointUtils.checkActSkillWith())
      sendOnce(this, SkillMsgProxy.sendSkillAutoInlay, GEvent.SKILL_INLAY_UPDATE);
    else msgTip(Language.getString('skill049'));
  }

  private __oneKeyHandler(): void {
    if (!RedPointUtils.checkSkillAllRedPoint()) {
      msgTip(Language.getString('skill085'));
      return;
    }
    sendOnce(this, SkillMsgProxy.sendOneKeyUpActSkill, GEvent.ACT_SKILLINFO_UPDATE);
    guide.execute(GuideConst.TYPE_SKILL_UP_FRAME, GuideConst.STEP_2);
  }
}
