/*
 * Shows the bones of one place of the body and the details of the chosen one. A change of tab
 * refills the list, and the list's selection is the single source for the scene, the attributes,
 * the cost and the buttons. Messages about stages and grades redraw the chosen bone, while a
 * change of goods redraws the dots alone. Raising beyond the first stage and feeding happen in
 * popups that open from here.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type EngineEvent,
  Events,
  type Image,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookButton } from '#widgets/growth/looks/LookButton';
import { bonesAt, floating, listedBones, stageOf } from './bones.ts';
import { boneFeeding, boneStages } from './growth.ts';
import { SoulBoneGradeView } from './SoulBoneGradeView.ts';
import './SoulBoneItem.ts';
import { SoulBoneStepView } from './SoulBoneStepView.ts';

/**
 * The index of a tab leads to its place here: index 0 is place 1, index 3 is place 4. An index
 * outside the list gives undefined, which `fillList` turns away.
 */
const PLACES = [1, 2, 3, 4] as const;

/** The bones by the part of the body that they belong to: the chosen one is activated here, and leads on to what raises it. */
export class SoulBoneAdvanceView extends BaseUI {
  declare tabBtn_1: ToggleButton;
  declare tabBtn_2: ToggleButton;
  declare tabBtn_3: ToggleButton;
  declare tabBtn_4: ToggleButton;
  declare itemGroup: List;
  declare attrLab: Label;
  declare activeBtn: LookButton;
  declare advanceBtn: Button & { artImg: Image };
  declare costLine: CostLine;
  private readonly toggles = new ToggleButtonGroup();
  private readonly bones = new ArrayCollection<number>([]);

  /**
   * Read from the list at each use rather than stored, so that it can't drift from the selection;
   * 0 means that nothing is selected.
   */
  private get bone(): number {
    return (this.itemGroup.selectedItem as number | undefined) ?? 0;
  }

  override initView(): void {
    this.itemGroup.dataProvider = this.bones;
    this.advanceBtn.artImg.source = 'icons/marrow.png';
    // The order of adding sets the index of each tab, so it has to follow `PLACES`.
    for (const place of PLACES) this.toggles.addToggleButton(this[`tabBtn_${place}`]);
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.toggles.addEventListener(Events.CHANGE, this.fillList, this);
    this.itemGroup.addEventListener(Events.CHANGE, this.showBone, this);
    this.advanceBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.SOUL_BONE, SoulBoneGradeView, null, this.bone),
    );
    this.listen([GEvent.SOUL_BONE_GRADE_INFO, GEvent.SOUL_BONE_STEP_INFO], this.showBone);
    this.listen(GEvent.GOODS_UPDATE, this.updateDots);
  }

  override initData(): void {
    this.toggles.selectedIndex = 0;
  }

  override dispose(): void {
    // A second call ends here, so the toggles aren't disposed of twice.
    if (this.destory) return;
    this.toggles.dispose();
    super.dispose();
  }

  /** The last part of the body may have no bones yet. */
  private __changingHandler(event: EngineEvent<number>): void {
    // `event.data` is the index about to be selected. Just place 4 is refused when it has no
    // bones; another empty place passes here, and `fillList` then leaves the old list standing.
    if (bonesAt(PLACES[event.data]).length || PLACES[event.data] !== 4) return;
    event.preventDefault();
    msgTip(Language.getString('soulbone18'));
  }

  private fillList(): void {
    // Taken before the list is refilled, because the getter reads the selection that the refill
    // may disturb.
    const { bone: chosen } = this;
    const place = PLACES[this.toggles.selectedIndex];
    if (!place || !bonesAt(place).length) return;
    const bones = listedBones(place);
    this.bones.replaceAll(bones);
    // Keeps the chosen bone if the new list has it. Otherwise `indexOf` gives -1, which becomes 0,
    // the first bone.
    this.itemGroup.selectedIndex = Math.max(bones.indexOf(chosen), 0);
    this.showBone();
  }

  private showBone(): void {
    const { bone } = this;
    const template = templateOf(boneStages, bone);
    if (!template) return;
    const stage = stageOf(bone);
    const { stepCapDic, gradeCapDic } = App.soulBone.soulBoneInfo;
    // A bone at stage 0 has no attributes of its own to show, so those of stage 1 serve as a
    // preview.
    const given = attributesAt(boneStages, bone, Math.max(stage, 1));
    // The power of a held bone is that of its grade plus that of its stage: 120 and 300 show 420.
    // At stage 0 the second summand is `p1` of stage 1 instead, and the note says that it is a
    // preview.
    setScene(this, {
      name: Language.getString('soul63', template.name ?? '', stage),
      note: Language.getString(stage ? 'power_held' : 'power_preview'),
      value: (gradeCapDic[bone] ?? 0) + (stage ? (stepCapDic[bone] ?? 0) : (given?.p1 ?? 0)),
      figure: floating(template),
    });
    this.attrLab.text = attributeLines(given, { attack: attackMean })
      .map((line) => `${line.name} +${shownValue(line)}`)
      .join('   ');
    const { is } = this.activeBtn.raise(boneStages, bone);
    this.activeBtn.label = Language.getString(stage ? 'child03' : 'child02');
    // A bone that is there opens the popup for its stages. At stage 0 there is nothing to open,
    // and the button stays with the raise that was set up above.
    this.activeBtn.opens = stage
      ? () => App.ui.popup(UIConst.SOUL_BONE, SoulBoneStepView, null, template)
      : null;
    this.advanceBtn.label = Language.getString('imm26', boneFeeding.grade(App.soulBone, bone));
    showPart(this.advanceBtn, stage > 0);
    // At the top there is no next stage to pay for, so the line gets no cost.
    this.costLine.cost = is === 'top' ? undefined : costOf(boneStages, bone, stage);
    this.updateDots();
  }

  /**
   * A tab gets its dot if the bones of its place can rise a stage or be fed, even while another
   * tab is open. The button for feeding looks at the chosen bone alone.
   */
  private updateDots(): void {
    for (const place of PLACES) {
      const bones = bonesAt(place);
      const { checkSoulBoneStagePointByQua: rises, checkSoulBoneGradePointByQua: eats } = RedPointUtils;
      showDot(this[`tabBtn_${place}`], rises(bones) || eats(bones));
    }
    const template = templateOf(boneFeeding, this.bone);
    showDot(this.advanceBtn, !!template && RedPointUtils.checkSingleSoulBoneGradePoint(template));
  }
}
