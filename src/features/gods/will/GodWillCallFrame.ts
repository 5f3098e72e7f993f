/*
 * Shows the gods that can be called and, for the chosen one, his words, his skill or his tasks,
 * and the button that fits his phase. A choice goes through show, which stores the god in call,
 * marks him in the list and runs update; game events run update alone, so the choice outlives
 * them. update asks phaseOf afresh each time instead of keeping a phase. The start button only
 * sends a request, and the page follows once an event reports the new state.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { battleText } from '../core/battleSkill.ts';
import { CallOp, calledGods, callNeeds } from '../core/calls.ts';
import { GodWillMsgProxy } from '../core/GodWillMsgProxy.ts';
import { godTemplate } from '../core/gods.ts';
import { godSteps } from '../core/growth/gods.ts';
import './GodCallTaskItem.ts';
import './GodWillCallItem.ts';
import { type CallPhase, phaseOf } from './rules.ts';

/**
 * Goods and chapter belong here too: a task with a p3 counts what is in the bag, and a closed call
 * can be waiting for a chapter.
 */
const EVENTS = [
  GEvent.GOD_WILL_CALL_INFO,
  GEvent.GODWILL_TASK_UPDATE,
  GEvent.GOD_WILL_INFO,
  GEvent.GOODS_UPDATE,
  GEvent.CHAPTER_CHANGE,
];

/** What is said of a call, as long as it isn't closed. */
const TEXTS = {
  here: 'gods_with_you',
  answered: 'gods_has_answered',
  called: 'gods_wants',
  open: 'gods_waits',
} as const;

/** The stairs on which the gods wait. Each is called, wants something done, and then comes. */
export class GodWillCallFrame extends BaseUI {
  declare callList: List;
  declare nameLab: Label;
  declare descLab: Label;
  /** What the god can do, until he asks for something. */
  declare skillCard: DisplayObject;
  declare skillIcon: ImageIcon;
  declare skillName: Label;
  declare skillLab: Label;
  declare taskScroller: DisplayObject;
  declare taskList: List;
  declare startBtn: Button;
  declare activateBtn: RaiseButton;
  declare goBtn: Button;

  private readonly calls = new ArrayCollection<UpgradeTemp>([]);
  private readonly tasks = new ArrayCollection<TaskVO>([]);
  /**
   * 0 means that no god is chosen yet; initData relies on this when it falls back to the next one.
   */
  private call = 0;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.callList.dataProvider = this.calls;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.callList.addEventListener(Events.CHANGE, () => this.choose(this.callList.selectedIndex));
    this.startBtn.addEventListener(Events.TOUCH_TAP, this.start, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.GOD_WILL, 0, this.call));
    this.listen(EVENTS, this.update);
  }

  /** Opens on the god whose turn it is, unless another one is named. */
  override initData(): void {
    const gods = calledGods();
    this.calls.replaceAll(gods.flatMap((god) => godTemplate(MasterType.GOD, god) ?? []));
    // A god without an entry counts as not here, because undefined > 0 is false. With gods 1, 2, 3
    // and only god 1 at a step, next is 1 and god 2 opens. If all are here, next is -1, gods[-1]
    // is undefined and the last god is taken.
    const next = gods.findIndex((god) => !(App.godwill.gwStepDic[god] > 0));
    this.show(this.call || gods[next] || gods.at(-1) || 0);
  }

  /**
   * A god named before initData runs is in call by then and wins over the one whose turn it is.
   */
  override preData(call?: number): void {
    if (call) this.show(call);
  }

  private show(call: number): void {
    this.call = call;
    this.callList.selectedIndex = calledGods().indexOf(call);
    this.update();
  }

  /**
   * Rows hold templates, so the god's number is read back from the tid. An index without a row
   * changes nothing.
   */
  private choose(index: number): void {
    const template = this.calls.getItemAt(index);
    if (template) this.show(UpgradeTemplate.getSubTypeByTid(template.tid));
  }

  private update(): void {
    const { call } = this;
    const template = godTemplate(MasterType.GOD, call);
    // call is already stored when this returns early, so a later update picks the choice up.
    if (!this.initFinish || !template) return;
    const phase = phaseOf(call);
    // The templates in the list stay the same while phases change, so the rows have to be told to
    // work out their state and dot again.
    this.calls.refresh();
    this.nameLab.text = template.name ?? '';
    this.descLab.text = this.says(phase);
    this.tasks.replaceAll(phase === 'called' ? App.godwill.getTaskList(call) : []);
    showPart(this.taskScroller, phase === 'called');
    showPart(this.skillCard, phase !== 'called');
    this.skillIcon.source = IconManager.getGodWillSkillIcon(call);
    this.skillName.text = godTemplate(MasterType.GOD_BATTLE_SKILL, call)?.name ?? '';
    // A god who hasn't come has step 0, and his skill is described as it would be at step 1; at
    // step 4 the text is that of step 4.
    this.skillLab.text = battleText(App.godwill, call, Math.max(App.godwill.gwStepDic[call] ?? 0, 1));
    showPart(this.startBtn, phase === 'open');
    showDot(this.startBtn, true);
    showPart(this.activateBtn, phase === 'answered');
    this.activateBtn.raise(godSteps, call);
    showPart(this.goBtn, phase === 'here');
  }

  private says(phase: CallPhase): string {
    if (phase !== 'closed') return Language.getString(TEXTS[phase]);
    // The chapter is named first. If chapter 5 is needed and the player is in 3, the text names 5;
    // from chapter 5 on it names the god who has to come before.
    const { before, chapter } = callNeeds(this.call);
    return standing.chapter() < chapter
      ? Language.getString('gods_call_from', chapter)
      : Language.getString('gods_call_first', before);
  }

  /**
   * The god is fixed at the tap, so choosing another one afterwards can't change whom the request
   * is for.
   */
  private start(): void {
    const { call } = this;
    sendOnce(
      this.startBtn,
      () => GodWillMsgProxy.sendGodWillCall(CallOp.START, call),
      GEvent.GOD_WILL_CALL_INFO,
    );
  }
}
