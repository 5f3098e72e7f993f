/*
 * Shows one branch stage: a row of layers, and below it whatever the chosen layer allows. preData
 * sets the stage, initData fills the lists and picks a layer, and updateView draws that layer as
 * practised, ready to be activated or still out of reach. The getter type reads the choice from
 * the list itself, so no second copy of it has to be kept in step. Server updates and a new choice
 * both end in updateView.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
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
  type Scroller,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { intoSight } from '#widgets/base/intoSight';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import {
  getSkillCap,
  isStageOpen,
  layerGrades,
  layerPart,
  layerSkill,
  layersOf,
  layerTemplate,
  passivesOf,
  stageLayers,
  stageName,
} from './growth.ts';
import { MagicPracticeStageAttrPopUI } from './MagicPracticeAttrPopUI.ts';
import { activationCost } from './MagicPracticeManager.ts';
import { MagicPracticeMsgProxy } from './MagicPracticeMsgProxy.ts';
import './MagicSkillItem.ts';
import type { LayerRecord } from './MagicStageItem.ts';
import './MagicStageItem.ts';
import { playRise } from './playRise.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** What the player reads when the price of a layer lacks. */
const LACKING: Record<number, 'magic_practice25' | 'public017' | 'moneyType6' | undefined> = {
  [StaticData.TID_GOODS_101901601]: 'magic_practice25',
  [StaticData.TID_POINT_ID]: 'public017',
  [StaticData.TID_JADE_ID]: 'moneyType6',
};

/** A branch stage: its layers are activated one after the other, and then practised each by itself. */
export class MagicStageView extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare skillDataGroup: List;
  declare passiveSkillGroup: List;
  declare illusionBtn: EntryButton;
  declare attrBtn: EntryButton;
  // While a layer is practised
  declare upGradeGroup: DisplayObject;
  declare progress: LevelBar;
  declare nowNext: NowNext;
  declare reikiLab: Label;
  declare upGradeBtn: RaiseButton;
  // While it waits to be activated
  declare costGroup: DisplayObject;
  declare costLine: CostLine;
  declare actBtn: RaiseButton;
  // While it can't be
  declare actDescLab: Label;
  declare fightDescLab: Label;

  /**
   * Stays 0 until preData names a stage, and initData does nothing before that.
   */
  private stageType = 0;
  /**
   * The part that progress and nowNext are bound to, or 0 while they follow none.
   */
  private followed = 0;
  private readonly layers = new ArrayCollection<LayerRecord>([]);
  private readonly skills = new ArrayCollection<UpgradeTemp>([]);
  private readonly passives = new ArrayCollection<UpgradeTemp>([]);

  /** Shows another branch stage. */
  override preData(stage: number): void {
    this.stageType = stage;
    // The same view serves several stages. Before it is set up only the number is kept; afterwards
    // the lists must be refilled at once.
    if (this.initFinish) this.initData();
  }

  override initView(): void {
    this.itemList.dataProvider = this.layers;
    this.skillDataGroup.dataProvider = this.skills;
    this.passiveSkillGroup.dataProvider = this.passives;
    this.illusionBtn.artImg.source = 'icons/sign/double-face-mask.png';
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.upGradeBtn.shortText = () => Language.getString('magic_practice20');
    // A price without an entry in LACKING falls back to a general text.
    this.actBtn.shortText = ({ tid }) => Language.getString(LACKING[tid] ?? 'public015');
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList<LayerRecord>({
      scroller,
      back,
      on,
      dot: ({ stageType, type }) => RedPointUtils.checkMPraceiceStageTypeRedPoint(stageType, type),
    });
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.illusionBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Stage and layer are read at the tap, so that a later change of choice can't alter what is
      // sent.
      const { stageType, type } = this;
      sendOnce(
        this,
        () => MagicPracticeMsgProxy.sendIllusion(stageType, type),
        GEvent.MAGIC_PRACTICE_STAGE_UPDATE,
      );
    });
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(
        UIConst.MAGIC_PRACTICE,
        MagicPracticeStageAttrPopUI,
        null,
        layerTemplate(this.stageType, this.type),
      ),
    );
    this.listen([GEvent.MAGIC_PRACTICE_STAGE_UPDATE, GEvent.MAGIC_PRACTICE_UPDATE], this.updateView);
    // A learnt passive skill changes the power shown in the scene; the skill cells listen for this
    // event themselves, so the rest needn't be redrawn.
    this.listen(GEvent.MAGIC_PRACTICE_PASS_SKILL_UPDATE, this.changePassiveSkill);
    this.listen(GEvent.MAGIC_PRACTICE_STAGE_UP, () => playRise(this));
  }

  /** Opens on the first layer with something to do, or else on the last active one. */
  override initData(): void {
    const { stageType: stage } = this;
    if (!stage) return;
    const layers = layersOf(stage);
    const due = layers.findIndex((layer) => RedPointUtils.checkMPraceiceStageTypeRedPoint(stage, layer));
    const active = stageLayers.grade(App.magicPractice, stage);
    // The list is filled before the index is set, since the index counts in the layers of the new
    // stage.
    this.layers.replaceAll(layers.map((type) => ({ stageType: stage, type })));
    // A due layer at index 4 is chosen whatever is active. With none due and 3 layers active,
    // index 2 is chosen, which is layer 3; with none active it is index 0.
    this.itemList.selectedIndex = due < 0 ? Math.max(active - 1, 0) : due;
    intoSight(this.itemScroller, this.itemList);
    // A layer without a skill yields an empty list, which flatMap drops, so no blank cells appear.
    this.skills.replaceAll(layers.flatMap((layer) => layerSkill(stage, layer) ?? []));
    // Drawn outright and not left to the change event, because another stage may well open at the
    // same index as the last.
    this.updateView();
  }

  /** The chosen layer. */
  private get type(): number {
    return (this.itemList.selectedItem as LayerRecord | undefined)?.type ?? 0;
  }

  private updateView(): void {
    const { stageType: stage, type: layer } = this;
    const template = layerTemplate(stage, layer);
    // Without a template for the chosen layer, the page stays as it is.
    if (!template) return;
    const { magicPractice } = App;
    const active = stageLayers.grade(magicPractice, stage);
    const isActive = layer <= active;
    // With 2 layers active, 1 and 2 can be practised, 3 can be activated if the stage is open, and
    // 4 has to wait. If the stage is closed, 3 waits as well. Exactly one of the three groups
    // below is shown.
    const isNext = layer === active + 1 && isStageOpen(magicPractice, stage);
    this.changePassiveSkill();
    showPart(this.upGradeGroup, isActive);
    showPart(this.costGroup, isNext);
    showPart(this.actDescLab, !isActive && !isNext);
    showPart(this.fightDescLab, !isActive);
    // In an open stage the layer waits for those before it; otherwise the text names the stage
    // that has to open first.
    this.actDescLab.text = isStageOpen(magicPractice, stage)
      ? Language.getString('magic_practice24')
      : Language.getString('magic_practice23', stageName(stage));
    this.fightDescLab.text = layerSkill(stage, layer)?.desc ?? '';
    this.costLine.cost = amountsOf(activationCost(stage, layer));
    // Activation raises the stage as a whole, whose grade is its count of active layers, while
    // practice below raises the part of the single layer.
    this.actBtn.raise(stageLayers, stage);
    const part = layerPart(stage, layer);
    this.upGradeBtn.raise(layerGrades, part);
    // updateView also runs after each update from the server, when the part is mostly the same.
    // Binding only on a change spares the bar and the comparison from starting over.
    if (this.followed !== part) {
      this.followed = part;
      this.progress.follow(layerGrades, part);
      this.nowNext.follow(layerGrades, part, { attack: attackMean });
    }
    this.reikiLab.text = NumberUtil.goodsCount(magicPractice.info.reiki);
    // Offered only for an active layer that isn't the one in use already.
    showPart(this.illusionBtn, isActive && magicPractice.stageInfo[stage]?.use !== layer);
    showPart(this.attrBtn, active > 0);
    this.updatePassiveSkill();
  }

  /** Name, look and power, to which all that was learnt here belongs. */
  private changePassiveSkill(): void {
    const { stageType: stage, type: layer } = this;
    const { name, p6 } = layerTemplate(stage, layer) ?? {};
    const { magicPractice } = App;
    const cap = magicPractice.stageInfo[stage]?.cap ?? 0;
    // Power promised by the skill of the layer, for a stage that holds none yet; a missing
    // template or number counts as 0.
    const promised =
      Number(TemplateManager.getAttriTempsById(layerSkill(stage, layer)?.attrid ?? 0)?.p1) || 0;
    // With no cap, a promise of 500 and 120 from skills, 620 is shown as a preview. With a cap of
    // 800 the promise is dropped and it is 920.
    setScene(this, {
      name,
      note: Language.getString(cap ? 'power_held' : 'power_preview'),
      value: Math.round((cap || promised) + getSkillCap(magicPractice, stage)),
      beast: String(p6 ?? ''),
      scale: 0.8,
    });
  }

  private updatePassiveSkill(): void {
    // Ids without a template are dropped, so the list may be shorter than what passivesOf gives.
    const templates = passivesOf(this.stageType, this.type).flatMap(
      (tid) => TemplateManager.upgradeTempCate?.getGradeTempByTId(tid) ?? [],
    );
    const shown = this.passives.source;
    // The cells are replaced only if the skills differ in number, kind or order. Lengths are
    // compared first, so each index is sure to exist in templates. Unchanged cells refresh through
    // their own listeners.
    if (shown.length !== templates.length || shown.some(({ tid }, index) => tid !== templates[index].tid))
      this.passives.replaceAll(templates);
  }
}
