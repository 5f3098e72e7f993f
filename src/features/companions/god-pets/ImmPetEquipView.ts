/*
 * Shows the equipment slots of the god pets together with the master's bonus and the power they
 * hold. The slot list is filled once from the templates, and its renderers follow the gear events
 * themselves; `updateView` refreshes the rest on the same events. Taps either open a popup or, for
 * the button that raises several slots, send one request. Grades are read from `App.imm` each
 * time, so the view keeps no copy that could go stale.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { sendOnce } from '#core/net/sendOnce';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { AttrPopui } from '#widgets/attributes/AttrPopui';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { godPetEquip, godPetMaster } from '../core/growth/godPets.ts';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import './EquipItemRederer.ts';
import { GEAR_EVENTS } from './gods.ts';
import { ImmPetEquipTips } from './ImmPetEquipTips.ts';
import { PetEquipUpPopUI } from './PetEquipUpPopUI.ts';

const { PET, PET_SKIN } = MasterType;
const FIRST_PET = 1;

type EntryButton = Button & { artImg: Image };

/**
 * A slot that was never raised has no entry and counts as grade 0.
 */
export const gradeOf = (slot: number): number => App.imm.godPetGradeinfo[slot] ?? 0;

/** What all god pets wear: a ring of slots around the master, who rewards raising all of them. */
export class ImmPetEquipView extends BaseUI {
  declare equipGroup: List;
  declare masterBtn: EntryButton;
  declare bonusLab: Label;
  declare attrBtn: EntryButton;
  declare oneKeyBtn: Button;

  override initView(): void {
    // `flatMap` with an empty array drops a slot that has no template, so the list holds no gaps.
    const slots = partsOf(godPetEquip).flatMap((slot) => templateOf(godPetEquip, slot) ?? []);
    this.equipGroup.dataProvider = new ArrayCollection<UpgradeTemp>(slots);
    this.masterBtn.artImg.source = 'icons/sign/laurel-crown.png';
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    this.equipGroup.addEventListener(Events.ITEM_TAP, () => this.__equipChangeHandler());
    this.masterBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_PET, ImmPetEquipTips, null, SHARED),
    );
    this.attrBtn.addEventListener(Events.TOUCH_TAP, this.__attrChangeHandler, this);
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    this.listen(GEAR_EVENTS, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const suitGrade = App.imm.godPetMaster[SHARED] ?? 0;
    // With no master grade yet, the bonus of grade 1 is read instead, and the text below switches
    // to the wording that announces it as the first bonus. The value is in tenths of a percent: 25
    // is shown as 2.5%.
    const petatk = attributesAt(godPetMaster, SHARED, suitGrade || 1)?.petatk ?? 0;
    this.masterBtn.label = Language.getString('godpets_master', suitGrade);
    this.bonusLab.text = Language.getString(
      suitGrade ? 'godpets_bonus' : 'godpets_first_bonus',
      Number(petatk) / 10,
    );
    showDot(this.masterBtn, RedPointUtils.checkGodPetSkillRedPoint());
    const canRaise = RedPointUtils.checkGodPet(true);
    showPart(this.oneKeyBtn, canRaise);
    showDot(this.oneKeyBtn, canRaise);
    this.showPet();
  }

  /** The pet that follows the player wears it all. */
  private showPet(): void {
    // `||` also replaces a `use` of 0, so there is a pet to show even when none follows the
    // player.
    const pet = App.imm.getImmInfoByType(PET)?.use || FIRST_PET;
    const temp = TemplateManager.upgradeTempCate?.getTempByParams(PET_SKIN, pet, 1);
    const row = companionBy(PET);
    // Set apart from name and figure, so the power appears even if the template or the companion
    // row can't be found.
    setScene(this, { note: Language.getString('power_held'), value: App.imm.godPetCap });
    if (temp && row)
      setScene(this, { name: App.imm.getNewName(PET, pet) ?? temp.name, figure: figureOf(row, temp) });
  }

  private __equipChangeHandler(): void {
    const slot = this.equipGroup.selectedItem as UpgradeTemp | undefined;
    if (!slot) return;
    // The same floor rule as in the slot's renderer, so a slot drawn as locked answers with the
    // floor it needs instead of the popup.
    const floor = Number(slot.p1) || 0;
    if (App.campaign.godPetAnimalLevel < floor) msgTip(Language.getString('immpet23', floor));
    else App.ui.popup(UIConst.IMM_PET, PetEquipUpPopUI, null, UpgradeTemplate.getSubTypeByTid(slot.tid));
  }

  private __attrChangeHandler(): void {
    // One attribute set per slot at its current grade, merged into a single set before the popup
    // gets it.
    const given = partsOf(godPetEquip).map((slot) => attributesAt(godPetEquip, slot, gradeOf(slot)));
    App.ui.popup(UIConst.IMM_PET, AttrPopui, null, AttributeUtil.multiAttrAdd2(given));
  }

  /** Raises those slots that are furthest behind, each of them once. */
  private __oneKeyHandler(): void {
    // Only slots with a template and a due red point take part. They are sorted by grade, then by
    // slot number, so the first one has the lowest grade. If slots 1 to 4 are ready at grades 3,
    // 2, 2 and 5, the order is 2, 3, 1, 4 and slots 2 and 3 are sent.
    const ready = partsOf(godPetEquip)
      .filter((slot) => {
        const template = templateOf(godPetEquip, slot);
        return !!template && RedPointUtils.checkGodPetEquipTemp(template);
      })
      .sort((a, b) => gradeOf(a) - gradeOf(b) || a - b);
    // With nothing ready, `ready[0]` is undefined, but the callback then never runs and the result
    // is simply empty.
    const behind = ready.filter((slot) => gradeOf(slot) === gradeOf(ready[0]));
    if (behind.length) sendOnce(this, () => ImmortalMsgProxy.sendGodPetEquip(behind), godPetEquip.event);
  }
}
