/*
 * Shows the line-up of gods and, for the chosen one, the scene, the steps, the attributes now and
 * next, the battle skill and the cost of the next step. The line-up drives the view: it calls back
 * with a god's record, and everything else is drawn from that. The chosen god is also remembered,
 * because the preview and the skill tip need it when they are tapped. Server news goes to the
 * line-up, which holds the records.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Growth } from '#core/growth/Growth';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { StarRow } from '#widgets/base/StarRow';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { battleText } from '../core/battleSkill.ts';
import { type GodRecord, godTemplate, stepAttr } from '../core/gods.ts';
import { godSteps } from '../core/growth/gods.ts';
import { godFigures, listedGods } from '../core/lineup.ts';
import { GodWillPreviewFrame } from './GodWillPreviewFrame.ts';
import { godScene } from './godScene.ts';

/** Where gods come, and take their steps. Each makes their battle skill stronger. */
export class AdvancedView extends BaseUI {
  declare itemList: LookLineup;
  /** Shows the form that belongs to the god. */
  declare previewBtn: Button & { artImg: Image };
  declare stepRow: StarRow;
  declare nowNext: NowNext;
  declare skillIcon: ImageIcon;
  declare skillName: Label;
  declare skillLab: Label;
  declare infoBtn: DisplayObject;
  declare stepBtn: RaiseButton;
  declare costLine: CostLine;
  /** The chosen god. */
  private gType = 0;

  override initView(): void {
    this.previewBtn.artImg.source = 'icons/sign/tiger-head.png';
  }

  override initEvent(): void {
    this.itemList.follow({
      look: godFigures,
      growth: godSteps,
      listed: listedGods,
      show: (god) => this.show(god),
    });
    // The arrow function reads the chosen god at the tap. An argument fixed here would still be
    // the 0 from the start.
    this.previewBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.GOD_WILL, GodWillPreviewFrame, null, this.gType),
    );
    this.infoBtn.addEventListener(Events.TOUCH_TAP, this.explain, this);
    this.listen([GEvent.GOD_WILL_EQUIP_INFO, GEvent.GOD_ARTIFAC_INFO, GEvent.GOD_WILL_SKILL_INFO], () =>
      this.itemList.update(),
    );
  }

  /**
   * Opened without a god, or with 0, the view leaves the choice to the line-up.
   */
  override preData(god?: number): void {
    if (god) this.itemList.select(god);
  }

  private show(record: LookRecord): void {
    const { subType: god, grade } = record;
    const { godwill } = App;
    this.gType = god;
    setScene(this, godScene(record));
    // Shown only if a template is found for this god; templates that aren't there count as none.
    showPart(this.previewBtn, !!TemplateManager.upgradeTempCate?.get209SubType(god));
    this.stepRow.stars = grade;
    // A god without an entry counts as phase 0. The phase is built into the growth, so the
    // attributes shown include it.
    this.nowNext.follow(withMaster(godwill.masterDic[god] ?? 0), god, {
      grade: (step) => Language.getString('godwill05', step),
      lines: 3,
    });
    const skill = godTemplate(MasterType.GOD_BATTLE_SKILL, god);
    this.skillIcon.source = IconManager.getGodWillSkillIcon(god);
    this.skillName.text = skill?.name ?? '';
    // Before the god has come, the text of step 1 is shown, telling what the skill will do.
    this.skillLab.text = battleText(godwill, god, Math.max(grade, 1));
    // The button gets the plain godSteps, as the phase matters just for the attributes shown. Its
    // state also decides the rest: at the top, cost and button both go.
    const { is } = this.stepBtn.raise(godSteps, god);
    this.stepBtn.label = Language.getString(grade ? 'godwill08' : 'godwill04');
    this.costLine.cost = costOf(godSteps, god, grade);
    for (const part of [this.costLine, this.stepBtn]) showPart(part, is !== 'top');
  }

  private explain(): void {
    // A god who hasn't come has no entry, and the tip is then built with step 0.
    const { gwStepDic, skillgrade } = App.godwill;
    const record = App.tip.createBattleVo(gwStepDic[this.gType] ?? 0, this.gType, skillgrade);
    App.ui.popupByName(UIConst.GOD_WILL, 'GodWillBattleTip', record);
  }
}

/** The steps as a master of this phase makes them. */
const withMaster = (phase: number): Growth<GodRecord> => ({
  ...godSteps,
  attributes(god, step) {
    // Groups 1 and 2 are put together and index 0 is passed over. If there are no groups, that
    // empty result is handed on instead of being added up.
    const groups = stepAttr(god, step, phase);
    return groups && AttributeUtil.multiAttrAdd2([groups[1], groups[2]]);
  },
});
