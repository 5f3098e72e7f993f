/*
 * Shows one active skill as a row of a list: its look, level, power and the buttons that fit its
 * state. New data, a change of selection and the events about skills lead to `update`, which reads
 * the current state again and sets the parts from it. Taps don't change the row themselves: they
 * open the details, dispatch the wish to place the skill, or send a request whose answer comes
 * back as an event. The row also tells the tutorial where its buttons are.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isReduced } from '#core/gates/isReduced';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { int } from '#core/globals';
import { attributesAt } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, Events, type Label, type ProgressBar, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { activeSkills, levelLimit } from './growth.ts';
import { guide } from './guide.ts';
import { SealedBookItemView } from './SealedBookItemView.ts';
import { SkillMsgProxy } from './SkillMsgProxy.ts';
import { skillLook } from './skillLook.ts';

/**
 * Adds the row to the known kinds of parts, under the name that `registerPart` uses at the end.
 * The two have to stay the same.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    SealedBookAllItem: SealedBookAllItem;
  }
}

/** Rows carry no dots of their own while this function is on. */
const PLAIN_ROWS = 1184;
/** The row stands where the tutorial can point at it. */
const IN_PLACE = 50;

/** An active skill in the list. The row that is chosen has the buttons. */
export class SealedBookAllItem extends BaseItemRenderer<UpgradeTemp | null> {
  /**
   * The names match the ids in the skin. With `declare` the class emits no fields of its own,
   * which could otherwise reset these parts to undefined.
   */
  declare cell: GrowthCell;
  declare nameLab: Label;
  declare descLab: Label;
  declare proBar: ProgressBar;
  declare fightLab: Label;
  declare infoBtn: Button;
  declare useBtn: Button;
  declare activeBtn: Button;

  /** With `isReplace` the row stands under the slots and says which skill is being placed. */
  constructor(private readonly isReplace = false) {
    super();
  }

  override initEvent(): void {
    this.infoBtn.addEventListener(Events.TOUCH_TAP, this.__infoHandler, this);
    // Reads `data` at the tap, since a row may have been given another skill after its listeners
    // were set.
    this.useBtn.addEventListener(Events.TOUCH_TAP, () =>
      DispatcherManager.dispatch(GEvent.USE_SKILL_INLAY, true, this.data),
    );
    this.activeBtn.addEventListener(Events.TOUCH_TAP, this.__activeHandler, this);
    this.listen(
      [
        GEvent.SKILL_STATUE,
        GEvent.SKILL_REALM_UPDATE,
        GEvent.ACT_SKILLINFO_UPDATE,
        GEvent.SKILL_INLAY_UPDATE,
        GEvent.FAIRYISM_CHANGE,
      ],
      this.update,
    );
  }

  override dataChanged(): void {
    this.update();
    // An empty row has nothing to point at, so it doesn't report.
    if (this.data) later(this, IN_PLACE, () => this.tellGuide());
  }

  override selectedChange(): void {
    this.update();
    this.tellGuide();
  }

  private get subType(): number {
    return UpgradeTemplate.getSubTypeByTid(this.data?.tid ?? 0);
  }

  private update(): void {
    const { data, subType } = this;
    // Comes before the early return, so that a row without a skill vanishes and takes no touches
    // even if its parts aren't ready.
    this.visible = this.touchEnabled = this.touchChildren = !!data;
    if (!this.initFinish || !data) return;
    const state = raiseState(activeSkills, subType);
    const isReady = state.is === 'ready';
    const worn = App.skill.skillInalyInfo.includes(subType);
    // The dot on the picture is for rows that are not chosen. On the chosen one the details button
    // carries it instead, so it isn't shown twice.
    const hasDot = isReady && !this.selected && !this.isReplace && !isopen(PLAIN_ROWS);
    this.cell.look = { ...skillLook(data), worn, dot: hasDot };
    this.nameLab.text = data.name ?? '';
    this.nameLab.textColor = GoodsQuality.getColorByQuality(data.qua ?? 1);
    this.descLab.text = isReduced() ? '' : (data.desc ?? '');
    this.showLevel(data, state.grade);
    this.showButtons(state.grade > 0, worn);
    showDot(this.infoBtn, isReady);
  }

  /** How far a learnt skill is, or when the others can be learnt. */
  private showLevel({ needgrade = 1 }: UpgradeTemp, level: number): void {
    const limit = levelLimit(standing.rebirth());
    this.proBar.visible = level > 0;
    // Percent of the limit, which depends on the rebirth: level 30 of 120 gives 25. A skill that
    // isn't learnt has level 0, and its bar is hidden.
    this.proBar.value = int((level / limit) * 100);
    this.proBar.labelFunction = () => Language.getString('public022', level, limit);
    // Where no attributes are found for the level, the power counts as 0.
    const power = attributesAt(activeSkills, this.subType, level)?.p1 ?? 0;
    this.fightLab.text =
      level > 0 ? Language.getString('public018', power) : Language.getString('skill_learnt_at', needgrade);
  }

  /** Those of the chosen row; what can be learnt says so in any case. */
  private showButtons(isLearnt: boolean, worn: boolean): void {
    const isChosen = this.selected && !this.isReplace;
    // Power and buttons share the right side, so the power gives way. A chosen, learnt skill that
    // is already worn shows only the details; one that isn't worn can be placed, too.
    showPart(this.fightLab, !(isChosen && isLearnt));
    showPart(this.infoBtn, isChosen && isLearnt);
    showPart(this.useBtn, isChosen && isLearnt && !worn);
    // Doesn't ask for `isChosen`: the learn button appears on unselected rows as well, as long as
    // the skill is ready and not yet learnt.
    const canLearn = !isLearnt && !!App.skill.skillActiveStatue[this.subType];
    showPart(this.activeBtn, canLearn);
    const { TYPE_SKILL_UP_FRAME_1, STEP_3 } = GuideConst;
    // Goes out at each refresh, so lessons must bear repeated reports. The sub type tells them
    // which row the button belongs to.
    if (canLearn) guide.execute(TYPE_SKILL_UP_FRAME_1, STEP_3, this.activeBtn, this.subType);
  }

  private tellGuide(): void {
    const { TYPE_SKILL_FRAME, STEP_2 } = GuideConst;
    // Reports unselected rows, too; `selected` lets the lesson tell them apart.
    guide.execute(TYPE_SKILL_FRAME, STEP_2, this.itemIndex, this.selected, this.infoBtn);
  }

  private __infoHandler(): void {
    App.ui.popup(UIConst.SEALEDBOOK, SealedBookItemView, this.data);
  }

  private __activeHandler(): void {
    // The event named here is also one that the row listens to, so the learnt skill redraws it.
    sendOnce(this, () => SkillMsgProxy.sendActiveSkill(this.subType), GEvent.ACT_SKILLINFO_UPDATE);
  }
}

registerPart('SealedBookAllItem', SealedBookAllItem);
