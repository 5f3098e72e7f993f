/*
 * Runs the page on which partners are studied, given tasks and activated. The lineup of partners
 * drives it: it gets `show` as a callback, and `show` stores the partner and sets every part to
 * her state. The buttons read that stored partner when they are tapped, so they follow the choice.
 * Studying and activating only send requests; the server's news then updates the lineup. After
 * activation the player is taken to the page where she fights.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { raiseState } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { StudyOp } from '../core/requests.ts';
import { battlerScene, battlers, mayChoose, partners, refuses, shadow } from './battlers.ts';
import { ImmBattleTaskAttrView, lessonOf } from './ImmBattleTaskAttrView.ts';
import './ImmBattlerTaskItem.ts';
import { ImmortalBattleBigSkillView } from './ImmortalBattleBigSkillView.ts';

/** The page of the partners' frame on which they fight. */
const BATTLE = 4;
/**
 * Matches `<br>`, `<br/>`, `<br />` and a plain line break.
 */
const LINE_END = /<br\s*\/?>|\n/;
/**
 * News of the partners' progress and of their tasks; either can change which buttons are due.
 */
const EVENTS = [GEvent.IMMORTAL_BATTLE_INFO, GEvent.TASK_IMM_BATTLE_UPDATE];

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** Where the player wins partners who fight by themselves: each is studied, task by task, and then activated. */
export class ImmBattleStudyFrame extends BaseUI {
  declare skillBtn: EntryButton;
  declare rewardBtn: EntryButton;
  declare battleList: LookLineup;
  declare taskGroup: List;
  declare taskScroller: DisplayObject;
  declare introGroup: DisplayObject;
  declare descLab: Label;
  declare introLab: Label;
  declare doneGroup: DisplayObject;
  declare skillIcon: ImageIcon;
  declare skillName: Label;
  declare skillLab: Label;
  declare lessonIcon: ImageIcon;
  declare lessonName: Label;
  declare lessonLab: Label;
  declare nextLab: Label;
  declare toHerBtn: Button;
  declare studyBtn: Button;
  declare activeBtn: Button;

  private readonly tasks = new ArrayCollection<TaskVO>([]);
  /**
   * Undefined until the lineup first shows somebody, hence the optional reads in the handlers.
   */
  private partner: ImmotalUpVo | undefined;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.taskGroup.dataProvider = this.tasks;
    this.rewardBtn.artImg.source = 'icons/sign/spell-book.png';
  }

  /**
   * Wires the lineup first, then the buttons.
   */
  override initEvent(): void {
    const row = partners();
    this.battleList.follow({
      look: row,
      growth: row.raise,
      listed: battlers,
      show: (partner) => this.show(partner),
      // Worked out for each card. For a partner who isn't hidden, the last spread adds nothing.
      card: ({ temp }) => ({
        locked: !mayChoose(temp),
        dot: RedPointUtils.checkSingleImmBattleStudyPoint(temp),
        ...(temp.hide && shadow()),
      }),
      refuses,
    });
    // Goes through the lineup rather than calling `show`, so that the locks and dots of the cards
    // are renewed too.
    this.listen(EVENTS, () => this.battleList.update());
    this.studyBtn.addEventListener(Events.TOUCH_TAP, this.study, this);
    this.activeBtn.addEventListener(Events.TOUCH_TAP, this.activate, this);
    // An arrow function, so the partner is looked up at the tap and not when the page is set up.
    this.toHerBtn.addEventListener(Events.TOUCH_TAP, () =>
      SwitchHelps.openFereFrame(BATTLE, this.partner?.subType),
    );
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_BATTLE, ImmortalBattleBigSkillView, null, this.partner?.temp),
    );
    this.rewardBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_BATTLE, ImmBattleTaskAttrView, null, this.partner?.subType),
    );
  }

  /**
   * Asks the server for the state of the studies; the answer comes as news and not as a return
   * value.
   */
  override initData(): void {
    ImmortalMsgProxy.sendBattleHime(StudyOp.ASK);
  }

  /** Shows the partner that is named, if it is her turn. */
  override preData(partner?: number): void {
    // With no number given nobody matches, and the lineup's choice stays as it is.
    const named = battlers().find(({ subType }) => subType === partner);
    if (named && mayChoose(named.temp)) this.battleList.select(named.subType);
  }

  private show(partner: ImmotalUpVo): void {
    const { subType, temp, grade } = partner;
    // Stored before anything is drawn, since the button handlers have no other source for her.
    this.partner = partner;
    setScene(this, battlerScene(partner));
    this.skillBtn.artImg.source = IconManager.getImmBattleBigSkillIcon(subType);
    for (const button of [this.skillBtn, this.rewardBtn]) showPart(button, !temp.hide);
    const { battleHimeStudyInfo, battleHimeActiveInfo } = App.imm.immBattleInfo;
    // A partner never studied may have no entry; undefined is not above 0, so this is false.
    const isStudied = battleHimeStudyInfo[subType] > 0;
    // An empty list passes `every`, so a partner with a grade and no tasks counts as done. At
    // grade 0 she is never done, even with every task claimed.
    const tasks = App.imm.getTaskList(subType);
    // Those that have been claimed stay on the list until the next log-in.
    const isDone =
      grade > 0 && tasks.every(({ taskTemplate }) => battleHimeActiveInfo[String(taskTemplate.p2)] > 0);
    this.tasks.replaceAll(tasks);
    // Tasks are in view between the start of the study and its end.
    this.taskScroller.visible = isStudied && !isDone;
    this.descLab.text = temp.hide ? Language.getString('imm168') : (temp.desc ?? '');
    this.introLab.text = temp.hide ? '' : Language.getString('battle_intro');
    // The introduction fills the page before the study, and also during it while there are no
    // tasks to list.
    showPart(this.introGroup, !isDone && !(isStudied && tasks.length));
    for (const part of [this.doneGroup, this.toHerBtn]) showPart(part, isDone);
    // Her gains are filled in only when the group that holds them is shown.
    if (isDone) this.showGains(partner);
    // Only a partner not yet studied, without a grade and whose turn has come can be begun.
    showPart(this.studyBtn, !isStudied && !grade && mayChoose(temp));
    showPart(this.activeBtn, RedPointUtils.checkImmbattleTaskActive(subType));
    // The dots need no condition: these buttons are shown only when there is something to press.
    for (const button of [this.studyBtn, this.activeBtn]) showDot(button, true);
  }

  /** What she has brought, and who comes next. */
  private showGains({ subType, temp }: ImmotalUpVo): void {
    // May be undefined; the icon and the text then become empty instead of keeping those of the
    // partner before.
    const lesson = lessonOf(subType);
    this.skillIcon.source = IconManager.getImmBattleBigSkillIcon(subType);
    this.skillName.text = Language.getString('battle_form', temp.name ?? '');
    this.skillLab.text = Language.getString('battle_form_effect', temp.name ?? '');
    this.lessonIcon.source = lesson?.icon ?? '';
    this.lessonName.text = Language.getString('battle_lessons');
    // Puts the lines of the effect on one, with two spaces between: "A<br/>B" becomes "A  B".
    this.lessonLab.text = lesson?.effect.split(LINE_END).join('  ') ?? '';
    // The first in the lineup's order who has no grade and isn't hidden. If there is none, the
    // label goes.
    const next = battlers().find(({ grade, temp: { hide } }) => !grade && !hide);
    showPart(this.nextLab, !!next);
    this.nextLab.text = next ? Language.getString('battle_next', next.temp.name ?? '') : '';
  }

  /**
   * Sends the beginning of the study and names the event that brings the answer; the page changes
   * when that news comes.
   */
  private study(): void {
    const { subType = 0 } = this.partner ?? {};
    sendOnce(
      this.studyBtn,
      () => ImmortalMsgProxy.sendBattleHime(StudyOp.BEGIN, subType),
      GEvent.IMMORTAL_BATTLE_INFO,
    );
  }

  /** She joins the others, who are on the page where she fights. */
  private activate(): void {
    const { subType = 0 } = this.partner ?? {};
    // Checked again at the tap, although the button is shown by a rule of its own.
    const { refuse, shut } = raiseState(partners().raise, subType);
    // Whatever bars her is told by `refuse`, if there is one, and nothing is sent.
    if (shut) {
      refuse?.();
      return;
    }
    const hasGone = sendOnce(
      this,
      () => ImmortalMsgProxy.activateImmSkin(MasterType.PARTNER, subType),
      GEvent.IMM_INFO_UPDATE,
    );
    // Leaves only if the request went out, but doesn't wait here for the answer.
    if (hasGone) SwitchHelps.openFereFrame(BATTLE, subType);
  }
}
