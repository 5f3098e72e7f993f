/*
 * Lets the player choose an artifact from one of two groups, fit its pieces, make it whole, feed
 * it and teach its skill. Control runs one way: initData picks a group, showGroup fills and sorts
 * the list, itemSelected stores the choice, and updateView redraws everything from the record in
 * App.dragon. The buttons send their requests by themselves; the answer comes back as one of the
 * artifact events, which runs updateView again. The order of the list is settled only in
 * showGroup.
 */
import { App } from '#core/App';
import { getGragonArtifactFighting } from '#core/data/fightingPower';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type ItemEvent,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { DragonArtifactVo } from '../DragonCraftManager.ts';
import { ARTIFACT_EVENTS } from '../redPoints.ts';
import { DragonArtifactsAttrPopUi } from './DragonArtifactsAttrPopUi.ts';
import { DragonPiecePopUi } from './DragonPiecePopUi.ts';
import {
  artifactItems,
  artifactSkills,
  artifacts,
  artifactsFed,
  artifactWaking,
  getGragonArtifactGradeExp,
  itemsOf,
} from './growth.ts';

const {
  DRAGON_ARTIFACT: ARTIFACT,
  DRAGON_ARTIFACT_ITEM: ITEM,
  DRAGON_ARTIFACT_ADVANCE: ADVANCE,
} = MasterType;
const { DRAGON_ARTIFACT_TYPE_1: SHARED, DRAGON_ARTIFACT_TYPE_2: OWN } = StaticData;
/**
 * The order must match that in which initView adds the buttons, since the selected index of the
 * toggle group is used to look up the group here.
 */
const GROUPS = [SHARED, OWN];
/** Points that one of the goods brings. */
const WORTH = 10;

/** What dragons have left behind: put together from its pieces, and fed with what the mines bring. */
export class DragonArtifactsView extends BaseUI {
  declare popularBtn: ToggleButton;
  declare serverBtn: ToggleButton;
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare attrBtn: Button;
  declare lvLab: Label;
  declare culPro: LevelBar;
  declare pieceList: List;
  declare piecesLab: Label;
  declare skillCell: GrowthCell;
  declare skillLab: Label;
  declare skillDescLab: Label;
  declare advanBtn: RaiseButton;
  declare activateBtn: RaiseButton;
  declare cultivateGroup: DisplayObject;
  declare costLine: CostLine;
  declare singUpBtn: RaiseButton;
  declare autoUpBtn: RaiseButton;
  declare maxLab: Label;
  private readonly groups = new ToggleButtonGroup();
  private readonly artifacts = new ArrayCollection<UpgradeTemp>();
  private readonly itemArr = new ArrayCollection<UpgradeTemp>();
  private selected: UpgradeTemp | undefined;
  /** Of the goods that raise it: what they are, how many there are, and how many lead to the next level. */
  private _goodsid = 0;
  private _count = 0;
  private needCount = 0;
  /**
   * The artifact that the level bar follows at present, so that updateExp can tell a new selection
   * from news of the same one.
   */
  private shown = 0;

  override initView(): void {
    for (const button of [this.popularBtn, this.serverBtn]) this.groups.addToggleButton(button);
    this.itemList.dataProvider = this.artifacts;
    this.pieceList.dataProvider = this.itemArr;
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList<UpgradeTemp>({ scroller, back, on, dot: ({ tid }) => isRed(subTypeOf(tid)) });
    this.groups.addEventListener(Events.CHANGE, this.showGroup, this);
    this.itemList.addEventListener(Events.CHANGE, this.itemSelected, this);
    this.pieceList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      // The list serves as a row of buttons, so no piece stays selected after a tap.
      this.pieceList.selectedIndex = -1;
      const { tid } = item as UpgradeTemp;
      App.ui.popup(UIConst.DRAGON_CRAFT, DragonPiecePopUi, null, subTypeOf(tid));
    });
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.DRAGON_CRAFT, DragonArtifactsAttrPopUi, null, this.record),
    );
    // Feeding once never counts as due. Feeding all does when the goods held reach the next level:
    // with 7 needed and 13 held it is due, with 5 held it is not. The rule reads the counts that
    // updateExp stored last.
    this.singUpBtn.isDue = () => false;
    this.autoUpBtn.isDue = () => this.needCount <= this._count;
    this.listen(ARTIFACT_EVENTS, this.updateView);
    dots(
      this,
      ...[this.popularBtn, this.serverBtn].map((button, index) => ({
        on: button,
        rule: () => RedPointUtils.checkArtifactsItemRed(ARTIFACT, GROUPS[index]),
        events: ARTIFACT_EVENTS,
      })),
    );
  }

  /** Opens on the group in which something can be done. */
  override initData(): void {
    // Finds -1 when neither group has anything to do, which the next line turns into the first
    // group.
    const due = GROUPS.findIndex((group) => RedPointUtils.checkArtifactsItemRed(ARTIFACT, group));
    this.groups.selectedIndex = Math.max(due, 0);
    this.showGroup();
  }

  /**
   * Templates that are missing or hidden drop out, and p1 says to which group the others belong.
   */
  private showGroup(): void {
    const group = GROUPS[Math.max(this.groups.selectedIndex, 0)];
    const templates = partsOf(artifacts)
      .flatMap((artifact) => templateOf(artifacts, artifact) ?? [])
      .filter(({ hide, p1 }) => !hide && Number(p1) === group);
    // The sort works in place, so templates has the order of the list from here on. The index
    // searched for next relies on that; a sorted copy would select the wrong artifact.
    this.artifacts.replaceAll(templates.sort((one, other) => App.dragon.datasSort(one, other)));
    // Starts on the first artifact that calls for something, or else on the first of the list.
    this.itemList.selectedIndex = Math.max(
      templates.findIndex(({ tid }) => isRed(subTypeOf(tid))),
      0,
    );
    this.itemSelected();
  }

  private itemSelected(): void {
    // An empty group leaves this undefined, and updateView then returns without drawing.
    this.selected = this.itemList.selectedItem as UpgradeTemp | undefined;
    this.updateView();
  }

  private get artifact(): number {
    return subTypeOf(this.selected?.tid ?? 0);
  }

  private get record(): DragonArtifactVo | undefined {
    // Looked up afresh on each use, and undefined for an artifact that init left without a record;
    // callers fall back to zeros.
    return App.dragon._artifactsInfoDict[this.artifact];
  }

  private updateView(): void {
    const { selected, artifact, record } = this;
    // The events are heard from initEvent on, so they can arrive before the view is ready or
    // anything is selected.
    if (!this.initFinish || !selected) return;
    const { name, p6 } = selected;
    setScene(this, { name, relic: String(p6) });
    // The p2 of an artifact names its skill. Without a template for it the scene above is still
    // set, but the rest keeps its former look.
    const skill = templateOf(artifactSkills, Number(selected.p2));
    if (!skill) return;
    this.lvLab.text = Language.getString('artifact_level', record?.grade ?? 0);
    // Has to run before the buttons are raised below, because the due rule of autoUpBtn uses the
    // counts it stores.
    this.updateExp();
    this.updateSmall(skill);
    this.updateSkill(skill);
    const isOpen = !!record?.advan;
    // Exactly one of three parts shows at the bottom: the activation button until the artifact is
    // whole, the feeding group while it can grow, and the final label at the top grade.
    const isTop = (record?.grade ?? 0) >= artifacts.top(artifact);
    showPart(this.activateBtn, !isOpen);
    showPart(this.cultivateGroup, isOpen && !isTop);
    showPart(this.maxLab, isOpen && isTop);
    this.activateBtn.raise(artifactWaking, artifact);
    this.singUpBtn.raise(artifacts, artifact);
    this.autoUpBtn.raise(artifactsFed, artifact);
    this.costLine.cost = costOf(artifacts, artifact, 1);
  }

  private updateExp(): void {
    const { selected, artifact, record } = this;
    const { grade = 0, gp = 0 } = record ?? {};
    this._goodsid = Number(selected?.cost);
    this._count = heldCount(this._goodsid);
    // The points of the next level are a total from which gp is taken off. If that level stands at
    // 200 and gp is 130, 70 points are missing and 7 goods fill them; 65 missing points take 7 as
    // well, since the result is rounded up.
    this.needCount = Math.ceil((getGragonArtifactGradeExp(grade + 1, selected) - gp) / WORTH);
    // It plays what has been gained since.
    if (this.shown !== artifact) this.culPro.follow(artifacts, artifact);
    this.shown = artifact;
  }

  /** The pieces, and the power of all together. */
  private updateSmall(skill: UpgradeTemp): void {
    const { _artifactsItemDict: levels } = App.dragon;
    const { artifact, record, selected } = this;
    const pieces = itemsOf(artifact).flatMap((item) => templateOf(artifactItems, item) ?? []);
    this.itemArr.replaceAll(pieces);
    // Only pieces with a level above 0 count as found, while the power below takes in all of them.
    const found = pieces.filter(({ tid }) => levels[subTypeOf(tid)]).length;
    this.piecesLab.text = Language.getString('artifact_pieces', found, pieces.length);
    // A piece not yet fitted is valued as if at level 1, so levels 2, 0 and 1 are reckoned as 2, 1
    // and 1. The skill is treated likewise, but the artifact itself counts at its real grade, even
    // 0.
    const powers = pieces.map((item) =>
      getGragonArtifactFighting(item, levels[subTypeOf(item.tid)] || 1, ITEM),
    );
    const value =
      powers.reduce((sum, power) => sum + power, 0) +
      getGragonArtifactFighting(skill, record?.skillLv || 1, ADVANCE) +
      getGragonArtifactFighting(selected, record?.grade ?? 0, ARTIFACT);
    setScene(this, { note: Language.getString(record?.advan ? 'power_held' : 'power_preview'), value });
  }

  private updateSkill(skill: UpgradeTemp): void {
    const { artifact, record } = this;
    const level = record?.skillLv ?? 0;
    // A skill not yet learnt is locked and shows no number, while its description below is written
    // for level 1 to tell what it would give.
    this.skillCell.look = {
      icon: `icons/dragonskill/${artifact}.png`,
      quality: skill.qua,
      locked: !level,
      grade: level || '',
    };
    this.skillLab.text = skill.name ?? '';
    this.skillDescLab.textFlow = parseMarkup(
      App.dragon.getArtifactSkillDesc(skill, Math.max(level, 1), Color.B_S),
    );
    // Raising comes first because its answer tells whether the skill is at its top. The button
    // hides then, and also while the artifact is not whole.
    const { shut } = this.advanBtn.raise(artifactSkills, artifact);
    showPart(this.advanBtn, !!record?.advan && shut !== 'top');
  }

  override dispose(): void {
    if (this.destory) return;
    // The toggle group is created by this view, so it is released here; the guard above keeps that
    // from happening twice.
    this.groups.dispose();
    super.dispose();
  }
}

/**
 * These constants can stand below the class because only its methods use them, and those run after
 * the module has been evaluated.
 */
const subTypeOf = (tid: number) => UpgradeTemplate.getSubTypeByTid(tid);
const isRed = (artifact: number) => RedPointUtils.checkArtifactsAdvanRed(artifact);
