/*
 * Adds to the array page a row of toggles for three arrays, the button that wakes one and the
 * condition that opens them. A toggle first passes mayShow, then its change calls showArray, which
 * leads back to update here. The array number runs one ahead of the toggle's index throughout.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  type DisplayObject,
  type EngineEvent,
  Events,
  type Label,
  parseMarkup,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { Scene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { jianArrays } from '../core/growth/arrays.ts';
import { ImmortalSkillDesView } from '../upgrade/ImmortalSkillDesView.ts';
import { skillNumber } from '../upgrade/SkillShow.ts';
import { skillIcon } from '../upgrade/skillTexts.ts';
import { ArrayView } from './ArrayView.ts';

const { ZEDLING, ZEDLING_JIAN_ARRAY } = MasterType;
const FIRST = 1;

/** The page with the arrays in which zedlings fight. */
export class ImmJianView extends ArrayView {
  declare jianBtn1: ToggleButton;
  declare jianBtn2: ToggleButton;
  declare jianBtn3: ToggleButton;
  declare activityBtn: RaiseButton;
  declare openGroup: DisplayObject;
  declare conditionLab: Label;

  protected override readonly immMasType = ZEDLING_JIAN_ARRAY;
  private readonly toggles = new ToggleButtonGroup();

  override initView(): void {
    super.initView();
    // Without a record the dictionary is empty and the buttons keep the labels they have.
    const { stempDict = {} } = App.imm.getImmInfoByType(ZEDLING_JIAN_ARRAY) ?? {};
    for (const [index, button] of this.buttons.entries()) {
      button.label = stempDict[index + 1]?.name ?? button.label;
      this.toggles.addToggleButton(button);
    }
    this.toggles.selectedIndex = 0;
  }

  override initEvent(): void {
    super.initEvent();
    // Runs before the selection changes, with the index about to be chosen. Preventing the event
    // keeps the old toggle selected, so CHANGE doesn't follow and the page stays.
    this.toggles.addEventListener(Events.CHANGING, (event: EngineEvent<number>) => {
      if (!mayShow(event.data + 1)) event.preventDefault();
    });
    this.toggles.addEventListener(Events.CHANGE, () => this.showArray(this.toggles.selectedIndex + 1));
    // The VIP grade is part of the condition shown, so its change calls for a redraw.
    this.listen(GEvent.VIP_INFO_UPDATE, this.update);
  }

  override removeEvent(): void {
    this.toggles.dispose();
    super.removeEvent();
  }

  protected override get effectName(): string {
    // Every array has its own animation: the number is appended, and showArray sets it before
    // asking for the name.
    return EffectData.JIAN_EFFECT + this.immSonType;
  }

  protected override showSkill(template: UpgradeTemp): void {
    App.ui.popup(null, ImmortalSkillDesView, null, ZEDLING_JIAN_ARRAY, template);
  }

  protected override update(): void {
    // The base has to run first: it shows the dot and state of the fill button, whose visibility
    // is then settled here.
    super.update();
    const { immSonType, temp } = this;
    const skill = skillNumber(temp);
    if (skill) this.skillDesBtn.artImg.source = skillIcon(skill);
    const canWake = RedPointUtils.checkActJian(immSonType);
    this.activityBtn.raise(jianArrays, immSonType);
    // Waking and filling exclude each other, so one of the two buttons is visible at a time.
    showPart(this.activityBtn, canWake);
    showPart(this.onKeyBtn, !canWake);
    // Asks about the first array whichever is on show, as it stands for all of them.
    const isOpen = RedPointUtils.checkJianOpenRedPoint(FIRST);
    showPart(this.openGroup, isOpen);
    showPart(this.conditionLab, !isOpen);
    // Only the template of the first array holds this condition. On the others the text is left as
    // it was.
    if (immSonType === FIRST) this.conditionLab.textFlow = parseMarkup(conditionOf(temp));
    for (const [index, button] of this.buttons.entries())
      showDot(button, RedPointUtils.checkJianItemRedPoint(ZEDLING_JIAN_ARRAY, index + 1));
  }

  protected override sceneOf(temp: UpgradeTemp | undefined): Scene {
    // Adds the power of the array on show to the base scene, or 0 if none is recorded.
    return { ...super.sceneOf(temp), value: App.imm._jianCapDict[this.immSonType] ?? 0 };
  }

  private get buttons(): readonly ToggleButton[] {
    return [this.jianBtn1, this.jianBtn2, this.jianBtn3];
  }
}

/** Some arrays are only for players of a VIP grade. */
function mayShow(array: number): boolean {
  // A missing or unreadable number turns into 0, which any VIP grade meets. The first array is let
  // through without a check, so there is always one to show.
  const need = Number(App.imm.getImmInfoByType(ZEDLING_JIAN_ARRAY)?.stempDict[array]?.p3) || 0;
  return array === FIRST || passes(gate(() => standing.vip() >= need, 'public087', need));
}

/** What opens the arrays, and how far the player is. */
function conditionOf({ p3, p4 }: Partial<UpgradeTemp> = {}): string {
  // A VIP grade in p3 takes precedence; only when it is 0 does the number of zedlings in p4 count.
  // With p3 at 0, p4 at 5 and 3 zedlings owned, the text gets 3 and 5 in the colour C_S; from 5 on
  // it is B_S.
  const vip = Number(p3) || 0;
  const [have, need] = vip ? [standing.vip(), vip] : [App.imm.getCurHaveNum(ZEDLING), Number(p4) || 0];
  return Language.getString('imm171', have >= need ? Color.B_S : Color.C_S, have, need);
}
