/*
 * Shows one of two goddesses at a time, chosen by a tab, with her stage, pieces, skill and the
 * means to raise her. Nothing about her is kept here: the getters work out goddess, template,
 * phase and power anew from the tab and `App.goddessWar` at each reading. A change of tab or one
 * of the goddess events leads to `updateView`, which redraws everything. Taps open popups or send
 * a request, and the screen changes only when the answer's event arrives.
 */
import { App } from '#core/App';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showInChat } from '#widgets/chat/showInChat';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { GoddessWarMsgProxy } from './GoddessWarMsgProxy.ts';
import {
  GoddessOp,
  goddesses,
  goddessesFed,
  goddessPieces,
  goddessSkills,
  goddessStage,
  piecesOf,
} from './growth.ts';
import type { GoddessPiece } from './parts.ts';
import './parts.ts';
import {
  GoddessWarAttrView,
  GoddessWarNextShowPop,
  GoddessWarSkillPopUI,
  GoddessWarUpPopUI,
} from './popups.ts';
import { GODDESS_EVENTS } from './rules.ts';
import type { StageRow } from './StageRow.ts';

const { FAIRYLAND } = UIConst;
const ALL_POWER = 1000;

/** The light of each goddess. */
const LIGHTS = [0xa9c8ff, 0xffc35c];

/** The goddesses of moon and sun: what they are offered, what they wear, and what they teach. */
export class GoddessWarView extends BaseUI {
  declare lastBtn: ToggleButton;
  declare nextBtn: ToggleButton;
  declare nextShowBtn: Button;
  declare attrBtn: Button;
  declare showBtn: Button;
  declare stageRow: StageRow;
  declare levelLab: Label;
  declare culPro: LevelBar;
  declare equipList: List;
  declare skillBtn: GrowthCell;
  declare skillLab: Label;
  declare skillDescLab: Label;
  declare upLvBtn: RaiseButton;
  declare oneKeyUpLvBtn: RaiseButton;
  declare costLine: CostLine;
  declare waitLab: Label;
  declare maxGradeTip: Label;
  private readonly tabs = new ToggleButtonGroup();
  private readonly pieces = new ArrayCollection<GoddessPiece>();
  /**
   * The goddess drawn last, or 0 before the first drawing. It tells `updateView` whether the level
   * bar must be tied to another one.
   */
  private shown = 0;

  override initView(): void {
    for (const button of [this.lastBtn, this.nextBtn]) this.tabs.addToggleButton(button);
    this.equipList.dataProvider = this.pieces;
  }

  /**
   * The handlers read the getters when the tap comes, so a popup gets the goddess shown at that
   * moment, not the one from the opening.
   */
  override initEvent(): void {
    this.tabs.addEventListener(Events.CHANGE, this.updateView, this);
    this.onTap(this.skillBtn, () => App.ui.popup(FAIRYLAND, GoddessWarSkillPopUI, null, this.goddess));
    this.onTap(this.attrBtn, () =>
      App.ui.popup(FAIRYLAND, GoddessWarAttrView, null, this.template, this.phase.name),
    );
    this.onTap(this.nextShowBtn, () =>
      App.ui.popup(FAIRYLAND, GoddessWarNextShowPop, null, this.index, this.goddess, this.phase.stage),
    );
    this.onTap(this.showBtn, () => this.showHer());
    this.onTap(this.oneKeyUpLvBtn, () => this.goOn());
    this.equipList.addEventListener(Events.ITEM_TAP, () => {
      const { piece } = this.equipList.selectedItem as GoddessPiece;
      App.ui.popup(FAIRYLAND, GoddessWarUpPopUI, null, piece);
    });
    this.skillBtn.touchEnabled = true;
    this.listen(GODDESS_EVENTS, this.updateView);
  }

  /** Opens on a goddess for whom something can be done. */
  override initData(): void {
    // The search gives -1 when neither has anything to do, and the first tab is then opened.
    const due = partsOf(goddesses).findIndex((one) => RedPointUtils.checkGoddessWarAllRedPoint(one));
    this.tabs.selectedIndex = Math.max(due, 0);
    this.updateView();
  }

  /**
   * A second call returns at once, so the tabs are disposed of only once.
   */
  override dispose(): void {
    if (this.disposed) return;
    this.tabs.dispose();
    super.dispose();
  }

  /**
   * With no tab selected the index would be -1; it counts as the first.
   */
  private get index(): number {
    return Math.max(this.tabs.selectedIndex, 0);
  }

  /**
   * The order of the tabs is that of `partsOf(goddesses)`, and `LIGHTS` follows the same order.
   */
  private get goddess(): number {
    return partsOf(goddesses)[this.index];
  }

  private get template(): UpgradeTemp | undefined {
    return templateOf(goddesses, this.goddess);
  }

  private get phase() {
    return goddessStage(this.goddess, App.goddessWar.getBodyLevel(this.goddess));
  }

  /** All that she gives, with what she wears. */
  private get power(): number {
    // Adds up `p1` of her own attributes and of each piece at its present level. What has no
    // attributes yet counts as 0: 300 of her own, one piece with 50 and one with none make 350.
    const { goddess } = this;
    const worn = piecesOf(goddess).map((piece) =>
      attributesAt(goddessPieces, piece, App.goddessWar.getSubEquipLevel(piece)),
    );
    const own = attributesAt(goddesses, goddess, App.goddessWar.getBodyLevel(goddess));
    return [own, ...worn].reduce((sum, given) => sum + Number(given?.p1 ?? 0), 0);
  }

  private updateView(): void {
    const { goddess, index, phase, template } = this;
    // Events may come before the view is built, and a goddess may have no template; in both cases
    // nothing is drawn.
    if (!this.initFinish || !template) return;
    setScene(this, {
      name: template.name,
      note: phase.name,
      value: this.power,
      figure: { [AvatarConsts.PART_BODY]: `goddess_${goddess}_${phase.stage}` },
    });
    this.stageRow.show(phase.stage, LIGHTS[index]);
    this.levelLab.text = Language.getString('goddess_level', phase.level);
    // It plays what has been gained since.
    if (this.shown !== goddess) this.culPro.follow(goddesses, goddess);
    // Set only after the comparison above. While the same goddess stays on show, the bar is not
    // tied anew and can run on from where it stood.
    this.shown = goddess;
    // The collection is refilled rather than replaced, so the list keeps the provider it got in
    // `initView`. Each entry carries the piece number that a tap hands to the popup.
    this.pieces.replaceAll(piecesOf(goddess).map((piece) => ({ piece })));
    this.updateSkill();
    this.updateButtons();
    // Both tabs get their dots, not just the open one, so the player sees that something waits
    // with the other goddess.
    for (const [place, button] of [this.lastBtn, this.nextBtn].entries())
      showDot(button, RedPointUtils.checkGoddessWarAllRedPoint(partsOf(goddesses)[place]));
  }

  private updateSkill(): void {
    const { goddess } = this;
    const skill = templateOf(goddessSkills, goddess);
    // Level 0 means that the skill is not learned: the cell is locked and shows no grade. At level
    // 3 it is unlocked and shows 3.
    const level = App.goddessWar.getSkillLevel(goddess);
    this.skillBtn.look = {
      icon: `icons/goddessskill/${goddess}.png`,
      quality: skill?.qua,
      locked: !level,
      grade: level || '',
      dot: RedPointUtils.checkGoddessSkill(goddess),
    };
    this.skillLab.text = skill?.name ?? '';
    this.skillDescLab.text = skill?.desc ?? '';
  }

  private updateButtons(): void {
    const { goddess, phase } = this;
    // `shut` tells why she can't be raised. Any reason hides both buttons and the cost; `top`
    // shows the note on the highest grade instead, and `closed` the one on waiting.
    const { shut } = this.upLvBtn.raise(goddesses, goddess);
    this.oneKeyUpLvBtn.raise(goddessesFed, goddess);
    this.costLine.cost = costOf(goddesses, goddess, 1);
    for (const part of [this.upLvBtn, this.oneKeyUpLvBtn, this.costLine]) showPart(part, !shut);
    showPart(this.maxGradeTip, shut === 'top');
    showPart(this.waitLab, shut === 'closed');
    showPart(this.nextShowBtn, !!phase.next);
    showPart(this.showBtn, this.power > 0);
  }

  /** The first offering only wakes her. What else there is follows at once. */
  private goOn(): void {
    const { goddess } = this;
    // Only at level 1 does the tap send the request for all offerings, and only if `canRaise`
    // allows it. At any other level this handler does nothing.
    const isFirst = App.goddessWar.getBodyLevel(goddess) === 1;
    if (isFirst && canRaise(goddessesFed, goddess))
      GoddessWarMsgProxy.requestBodyData(GoddessOp.OFFER_ALL, goddess);
  }

  private showHer(): void {
    // The chat entry carries level and stage as they are now, so it won't follow her later growth.
    // `gr` is the level that `goddessStage` gives within the phase, not the body level it was
    // worked out from.
    const { goddess, phase } = this;
    showInChat({
      mt: MasterType.GODDESS_BODY,
      st: goddess,
      gr: phase.level,
      star: phase.stage,
      pro: '1',
      cap: this.power || 1,
      sumCap: ALL_POWER,
      sw: 1,
    });
  }
}
