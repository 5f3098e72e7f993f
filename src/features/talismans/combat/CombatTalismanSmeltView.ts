/*
 * Shows the combat talisman at its furnace and sends the requests that raise it. The raise
 * buttons, level bar and cost line are tied to the growths smelting and smeltingAll, while
 * updateView redraws the rest from App.talisman.combattalismenvo. A tap sends a request, and
 * COMBAT_CULTIVATE_UPDATE then brings the view back to updateView. Grade 0 means that the talisman
 * still sleeps: the page then offers activeBtn and a text in place of the bar and the two smelting
 * buttons.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SHARED } from '#core/growth/Look';
import { costToNext } from '#core/growth/pointsProgress';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Image } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { onRise } from '#widgets/base/onRise';
import type { StarRow } from '#widgets/base/StarRow';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import { eatenText } from '#widgets/growth/looks/eatenText';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { PctPillView } from '#widgets/growth/looks/PctPillView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { CombatOp } from '../frame/requests.ts';
import { TalismanMsgProxy } from '../frame/TalismanMsgProxy.ts';
import { CombatSkillView } from './CombatSkillView.ts';
import { combatTalisman, OWN_SHAPE, smelting, smeltingAll } from './growth.ts';
import { oreHeld, oreToNext } from './rules.ts';
import './StarRing.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

const { COMBAT_CULTIVATE_UPDATE, COMBAT_SKILL_UPDATE, GOODS_UPDATE } = GEvent;
/** The talisman is one thing. */
const SELF = 1;
/**
 * Taken while stg is still 0, so that a sleeping talisman has a template and a figure too.
 */
const FIRST_STAGE = 1;
/**
 * Has to agree with the ten places of starView in the skin.
 */
const STARS = 10;
/** From the middle of the screen. */
const OVER_FIGURE = -250;

/** The talisman in the furnace: whatever is smelted into it lights star after star. */
export class CombatTalismanSmeltView extends BaseUI {
  /**
   * These names are the ids of the parts in the skin, so both have to change together. With
   * declare no field is emitted that could overwrite a part with undefined.
   */
  declare starView: StarRow;
  declare proBar: LevelBar;
  declare nowNext: NowNext;
  declare itemView: CostLine;
  declare gradeGroup: DisplayObject;
  declare descImg: DisplayObject;
  declare smeltBtn: RaiseButton;
  declare oneKeyBtn: RaiseButton;
  /**
   * Sends the same request as oneKeyBtn, but stands there only while the grade is 0.
   */
  declare activeBtn: RaiseButton;
  declare pillBtn: EntryButton;
  declare attrPillBtn: EntryButton;
  declare wearBtn: EntryButton;
  declare bigSkillBtn: EntryButton;

  override initView(): void {
    const { oneKeyBtn, activeBtn, smeltBtn } = this;
    // The button for a single piece never lights up; the one beside it does that for both.
    smeltBtn.isDue = () => false;
    // The dot waits for a whole grade.
    oneKeyBtn.isDue = activeBtn.isDue = () => oreHeld() >= oreToNext();
    smeltBtn.raise(smelting, SELF);
    oneKeyBtn.raise(smeltingAll, SELF);
    activeBtn.raise(smeltingAll, SELF);
    this.proBar.follow(smelting, SELF);
    // Pictures depend on templates and not on progress, so setting them once is enough.
    this.attrPillBtn.artImg.source = IconManager.getGoodsBigIconURL(combatTalisman.soulPill());
    this.pillBtn.artImg.source = IconManager.getGoodsBigIconURL(combatTalisman.pctPill.tid());
    this.bigSkillBtn.artImg.source = 'icons/sign/sword-array.png';
    this.wearBtn.artImg.source = 'icons/sign/ring.png';
  }

  override initEvent(): void {
    // Both buttons open the same PctPillView; the part passed on tells it which pills are meant.
    this.pillBtn.addEventListener(Events.TOUCH_TAP, () => this.openPills(0));
    this.attrPillBtn.addEventListener(Events.TOUCH_TAP, () => this.openPills(SHARED));
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearBtnHandler, this);
    this.bigSkillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.TALISMAN, CombatSkillView, null, SELF),
    );
    this.listen(COMBAT_CULTIVATE_UPDATE, this.updateView);
    // The same event also answers a request to wear the shape, so g is the value watched here, and
    // not the event alone.
    onRise(
      this,
      COMBAT_CULTIVATE_UPDATE,
      () => App.talisman.combattalismenvo.g,
      () => App.uiEffFactory.showEffect(EffectData.ITEM_UPGRADE_MC, 0, 0, OVER_FIGURE),
    );
    const events = [GOODS_UPDATE, COMBAT_CULTIVATE_UPDATE, COMBAT_SKILL_UPDATE];
    dots(
      this,
      { on: this.pillBtn, rule: () => RedPointUtils.checkCombatPctPillPoint(), events },
      { on: this.attrPillBtn, rule: () => RedPointUtils.checkCombatPillPoint(), events },
      { on: this.bigSkillBtn, rule: () => RedPointUtils.checkCombatBigSkillPoint(), events },
    );
  }

  override initData(): void {
    this.updateView();
  }

  /**
   * Without a stage template it returns early, and the page keeps what it showed before.
   */
  private updateView(): void {
    const { g, stg, use, skinCap, snum_1, snuma_1, maxa, maxb } = App.talisman.combattalismenvo;
    const stage = TemplateManager.upgradeTempCate?.getTempByParams(
      MasterType.COMBAT_TALISMAN_MODEL_STAGE,
      stg || FIRST_STAGE,
      1,
    );
    if (!stage) return;
    // Counts only within the stage: with a stage that begins at 1, starsBefore gives 0 and grade 3
    // lights three stars.
    const stars = g - starsBefore(Number(stage.p1) || 0);
    this.starView.stars = stars;
    setScene(this, {
      name: Language.getString('talisman24', stg || FIRST_STAGE, Math.max(stars, 0), stage.name ?? ''),
      note: Language.getString('power_held'),
      value: skinCap[OWN_SHAPE] ?? 0,
      figure: figureOf(combatTalisman, stage),
    });
    // The pills in percent count in snuma_1 up to maxb, those for attributes in snum_1 up to maxa,
    // just as in the growths pctPills and soulPills.
    this.pillBtn.label = eatenText('looks_gift_pills', { grade: snuma_1, limit: maxb });
    this.attrPillBtn.label = eatenText('looks_soul_pills', { grade: snum_1, limit: maxa });
    // Only an awake talisman in another shape can change back to its own.
    showPart(this.wearBtn, g > 0 && use !== OWN_SHAPE);
    for (const part of [this.pillBtn, this.attrPillBtn, this.bigSkillBtn]) showPart(part, g > 0);
    this.gradeGroup.visible = g > 0;
    this.descImg.visible = this.activeBtn.visible = !g;
    this.itemView.cost = costToNext(smelting, SELF);
    this.nowNext.follow(smelting, SELF, {
      // At the top grade there is no next one to show, so a text takes its place.
      grade: (grade) => Language.getString('talisman_grade', grade),
      lines: 3,
      waits: g >= smelting.top(SELF) ? Language.getString('role33') : undefined,
    });
  }

  private openPills(part: number): void {
    App.ui.popup(UIConst.TALISMAN, PctPillView, null, combatTalisman.master, part);
  }

  /**
   * When the update reports OWN_SHAPE in use, updateView takes the button away.
   */
  private __wearBtnHandler(): void {
    sendOnce(
      this,
      () => TalismanMsgProxy.combatTailsmanCultivate(CombatOp.WEAR, OWN_SHAPE),
      COMBAT_CULTIVATE_UPDATE,
    );
  }
}

/** The grades behind a stage. Most begin with their first star, which is a grade of their own. */
function starsBefore(first: number): number {
  // A stage from 1 gives 0, one from 11 gives 10. One from 20 stays 20, so grade 20 shows no star
  // there and grade 21 the first.
  return first % STARS ? first - 1 : first;
}
