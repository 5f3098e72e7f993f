/*
 * Shows the player's prestige in his sect: title, attributes, today's salary and the feats that
 * the next grade takes. It reads App.martialArt.info and sends two requests, for the salary and
 * for the next grade; the game events listened to in initEvent then redraw the view. The arrows
 * browse titles only, while attributes, salary and condition stay with the player's own grade.
 * initData draws from the table that initView fills, so initView has to run first.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { isReduced } from '#core/gates/isReduced';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDue } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { isSalaryDue } from '../hall/rules.ts';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { featsFor, prestigeTitle, SALARY } from '../state/rules.ts';

const LINES = 3;

/** What the player is called in his sect, what that is worth, and what the next grade takes. */
export class PrestigeView extends BaseUI {
  /** The title on view, its grade, and the player's own grade. */
  declare nameLab: Label;
  declare nameLab1: Label;
  declare nameLab2: Label;
  declare attrTxt1: Label;
  declare attrTxt2: Label;
  declare attrTxt3: Label;
  declare fightView: PowerView;
  declare skillNameLab: Label;
  declare skillDescLab: Label;
  declare descLab: Label;
  declare salaryList: List;
  declare salaryBtn: Button;
  declare condGroup_1: DisplayObject;
  declare condition_1_prog: ProgressBar;
  declare condition_1_prog_txt: Label;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare getBtn1: Button;
  declare getBtn2: Button;
  /** The templates by grade. */
  private table: Record<number, UpgradeTemp | undefined> = {};
  /**
   * Kept for the life of the view and refilled in place, so the list and the check for bag room
   * work on the same goods.
   */
  private readonly salary = new ArrayCollection<GoodsInfo>();
  /** The grade on view. */
  private index = 1;
  /**
   * Set by updateCondition and read by __upHandler: a tap is judged by the feats last drawn.
   */
  private isMet = false;

  override initView(): void {
    // If the templates are absent the table stays empty, and __infoHandler then draws blank
    // attribute lines and a power of 0.
    this.table = TemplateManager.upgradeTempCate.getSubTempByMasType(MasterType.SECT_PRESTIGE)?.[1] ?? {};
    this.salaryList.dataProvider = this.salary;
    this.descLab.text = Language.getString('renown5');
    showPart(this.getBtn2, !isReduced() && !App.funny.hideAll());
  }

  override initEvent(): void {
    this.onTap(this.getBtn1, this.__upHandler);
    this.onTap(this.getBtn2, () => OutputAlert.show(StaticData.TID_PRESTIGE));
    this.onTap(this.leftBtn, () => this.browse(-1));
    this.onTap(this.rightBtn, () => this.browse(1));
    this.onTap(this.salaryBtn, () => withBagRoom(this.salary.source, () => this.dayfeat()));
    dots(this, { on: this.salaryBtn, rule: isSalaryDue, events: [GEvent.MARTIALT_DAY_FEAT] });
    this.listen(GEvent.MARTIALT_INFO, this.__infoHandler);
    // The rate in the skill line comes from the player's attributes, which have an event of their
    // own, so only that line is redrawn.
    this.listen(GEvent.PLAYER_ATTR_UPDATE, this.showSkill);
    this.listen(GEvent.MARTIALT_DAY_FEAT, this.updateSalary);
  }

  override initData(): void {
    setScene(this, { figure: ownFigure() });
    this.__infoHandler();
    this.updateSalary();
    // Gives the prestige lesson the upgrade button as the target of its arrow, and only when the
    // next grade can be taken.
    if (RedPointUtils.checkPrestigeUpRedPoint())
      App.guide.execute(GuideConst.TYPE_ROLE_PRESTIGEBTN, GuideConst.STEP_1, this.getBtn1);
  }

  override dispose(): void {
    this.table = {};
    super.dispose();
  }

  /** Over whatever is on show. */
  show(): void {
    void App.ui.popupByName(null, 'PrestigePopui');
  }

  /** Takes today's salary. */
  dayfeat(): void {
    sendOnce(this, MartialArtMsgProxy.dayfeat, GEvent.MARTIALT_DAY_FEAT);
  }

  /**
   * Grades count from 1: a missing or zero fgrade is read as 1, just as in
   * checkPrestigeUpRedPoint.
   */
  private get grade(): number {
    return App.martialArt.info.fgrade || 1;
  }

  /**
   * Sets index back to the player's own grade, so news of the sect that arrives during browsing
   * returns him to his own title.
   */
  private __infoHandler(): void {
    const { grade } = this;
    this.skillNameLab.text = Language.getString('renown15', grade);
    this.showSkill();
    this.index = grade;
    this.showTitles(grade);
    showPart(this.leftBtn, grade > 1);
    showPart(this.rightBtn, grade < MaxLevel.PRESTIGE_MAX_LEVELA);
    const attrid = this.table[grade]?.attrid ?? 0;
    const lines = AttributeUtil.getAttrAsObjArrayByAttrId(attrid) ?? [];
    // Labels without a line are emptied, or they would keep the text of the grade before.
    for (const [place, label] of [this.attrTxt1, this.attrTxt2, this.attrTxt3].slice(0, LINES).entries())
      label.text = lines[place]?.text ?? '';
    this.updateCondition(grade);
    this.fightView.update(Number(TemplateManager.getAttriTempsById(attrid)?.p1 ?? 0));
    this.salary.replaceAll(TemplateManager.getPreviewGInfo(SALARY, grade));
  }

  private showSkill(): void {
    // The rate is stored in tenths: a facrate of 125 is shown as 12.5.
    const share = (App.player.playerAttrsInfo.facrate || 0) / 10;
    this.skillDescLab.textFlow = Language.getFlow('renown16', share);
  }

  /**
   * Draws the title of the given grade, but nameLab2 by the salary keeps the player's own. The fid
   * is joined to the text key, so sect 2 reads renown12. Without a title for this sect and grade
   * the labels stay as they were.
   */
  private showTitles(grade: number): void {
    const { fid } = App.martialArt.info;
    const title = prestigeTitle(fid, grade);
    if (!title) return;
    const colour = GoodsQuality.getColorByQuality(title.quality);
    this.nameLab.text = title.name;
    this.nameLab1.text = Language.getString(`renown1${fid}`, grade);
    this.nameLab.textColor = this.nameLab1.textColor = colour;
    this.nameLab2.text = Language.getString(`renown1${fid}`, this.grade);
    setScene(this, { name: title.name });
  }

  /**
   * Measures the feats against the grade after the given one, or against the top grade at the top.
   * Where no target is known the bar is hidden and the condition counts as met.
   */
  private updateCondition(grade: number): void {
    const target = featsFor(Math.min(grade + 1, MaxLevel.PRESTIGE_MAX_LEVELA));
    showPart(this.condGroup_1, target !== undefined);
    const feats = App.martialArt.info.feats || 0;
    this.isMet = target === undefined || feats >= target;
    if (target !== undefined) {
      this.condition_1_prog_txt.text = Language.getString('public022', feats, target);
      // Cut down to whole percents, so 199 of 200 feats give 99 and the bar is full only when the
      // target is reached. A target of 0 gives 100 without a division.
      this.condition_1_prog.value = target ? Math.min(100, Math.trunc((100 * feats) / target)) : 100;
    }
    showDue(this.getBtn1, grade < MaxLevel.PRESTIGE_MAX_LEVELA && this.isMet);
  }

  private updateSalary(): void {
    const isPaid = !!App.martialArt.dayfeat;
    this.salaryBtn.enabled = !isPaid;
    this.salaryBtn.label = Language.getString(isPaid ? 'sect_salary_paid' : 'sect_salary_take');
  }

  /**
   * The range is kept by hiding the arrows, as index itself is not clamped. A player of grade 3
   * can look at grades 1 to 4, one beyond his own.
   */
  private browse(step: 1 | -1): void {
    this.index += step;
    this.showTitles(this.index);
    const last = Math.min(this.grade + 1, MaxLevel.PRESTIGE_MAX_LEVELA);
    showPart(this.leftBtn, this.index > 1);
    showPart(this.rightBtn, this.index < last);
  }

  /**
   * The top grade is ruled out first, because there isMet compares with the top grade's own feats
   * and may be true. The last message follows the sending; the new grade is drawn when
   * MARTIALT_INFO comes.
   */
  private __upHandler(): void {
    if (this.grade >= MaxLevel.PRESTIGE_MAX_LEVELA) msgTip(Language.getString('skill006'));
    else if (!this.isMet) msgTip(Language.getString('martialart37'));
    else if (sendOnce(this, MartialArtMsgProxy.prestigeUp, GEvent.MARTIALT_INFO, { isQuick: true }))
      msgTip(Language.getString('martialart114'));
  }
}
