/*
 * Shows the memories in a list and, for the chosen one, either what it still needs to wake or what
 * its strike does now and next. A choice in the list and ABHIJNANA_UPDATE both lead to update,
 * which redraws the whole page from the record, so nothing has to be patched by hand after a
 * raise. The two buttons at the side open popups, one of them with the chosen memory.
 */
import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { AbhijnanaVo } from '../core/AbhijnanaVo.ts';
import { nameOf } from '../core/forms.ts';
import { MEMORY_SHARE, memories, memorySkills } from '../core/growth/memories.ts';
import { AbhijnanaHelpPopUi } from './AbhijnanaHelpPopUi.ts';
import './AbhijnanaItem.ts';
import { AbhijnanaShowPopUi } from './AbhijnanaShowPopUi.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The memories of the forms. One comes back once its god and its form are far enough, and then strikes harder and harder. */
export class AbhijnanaView extends BaseUI {
  declare itemList: List;
  declare showBtn: EntryButton;
  declare helpBtn: EntryButton;
  /** What it still waits for. */
  declare needGroup: DisplayObject;
  declare godLab: Label;
  declare godBar: ProgressBar;
  declare flashLab: Label;
  declare flashBar: ProgressBar;
  declare wakeBtn: RaiseButton;
  /** What it does once it is awake. */
  declare skillGroup: DisplayObject;
  declare nowLab: Label;
  declare nowTxt: Label;
  declare arrowImg: DisplayObject;
  declare nextLab: Label;
  declare nextTxt: Label;
  declare pointsLab: Label;
  declare upBtn: RaiseButton;

  /**
   * The list and chosen read the same collection, so the selected index fits both.
   */
  private readonly records = new ArrayCollection<AbhijnanaVo>([]);

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.itemList.dataProvider = this.records;
    this.showBtn.artImg.source = 'icons/sign/spyglass.png';
    this.helpBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.update, this);
    this.showBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(this.id, AbhijnanaShowPopUi, this.chosen),
    );
    this.helpBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(this.id, AbhijnanaHelpPopUi));
    this.listen(GEvent.ABHIJNANA_UPDATE, this.update);
  }

  /** Opens on one that can be woken or raised. */
  override initData(): void {
    // The index of the first memory with a dot is taken; findIndex gives -1 if there is none,
    // which becomes 0. update is called outright, so the page is drawn even if the selection was 0
    // before.
    const all = Object.values(App.flash.abhijnanaDict);
    this.records.replaceAll(all);
    this.itemList.selectedIndex = Math.max(
      all.findIndex(({ isRedAll }) => isRedAll),
      0,
    );
    this.update();
  }

  /**
   * Undefined when the list is empty; update then leaves the page as it is.
   */
  private get chosen(): AbhijnanaVo | undefined {
    return this.records.getItemAt(this.itemList.selectedIndex);
  }

  private update(): void {
    const memory = this.chosen;
    if (!memory) return;
    // Grade 0 means asleep. The groups exclude each other, so exactly one of showNeeds and
    // showSkill runs.
    const isAwake = memory.grade > 0;
    setScene(this, {
      name: memory.temp?.name,
      note: Language.getString(isAwake ? 'memories_awake' : 'memories_asleep'),
      figure: { [AvatarConsts.PART_BODY]: memory.model },
    });
    showPart(this.needGroup, !isAwake);
    showPart(this.skillGroup, isAwake);
    if (isAwake) this.showSkill(memory);
    else this.showNeeds(memory);
  }

  private showNeeds({ subType, godS, godLv, godGrade, flashS, flashLv, flashGrade }: AbhijnanaVo): void {
    const god = nameOf(MasterType.GOD_STEP, godS);
    const form = nameOf(MasterType.FLASH_COMPANION, flashS);
    // Levels beyond the need are cut: a god at 12 where 10 are asked reads as 10 of 10, and the
    // bar below stops at its maximum too.
    this.godLab.text = Language.getString('memories_god', god, Math.min(godLv, godGrade), godGrade);
    this.flashLab.text = Language.getString('memories_form', form, Math.min(flashLv, flashGrade), flashGrade);
    Object.assign(this.godBar, { maximum: godGrade, value: Math.min(godLv, godGrade) });
    Object.assign(this.flashBar, { maximum: flashGrade, value: Math.min(flashLv, flashGrade) });
    // subType is the memory's own number; godS and flashS only name the god and the form it waits
    // for.
    this.wakeBtn.raise(memories, subType);
  }

  private showSkill({ subType, skillLv, nextskill }: AbhijnanaVo): void {
    // Grows evenly with the level: if the share were 50, level 3 would give 50 * 3 / 10 = 15. Now
    // and next use the same sum, so they can be compared.
    const effectAt = (level: number) => Language.getString('memories_strike', (MEMORY_SHARE * level) / 10);
    this.nowLab.text = Language.getString('skill117', skillLv);
    this.nowTxt.text = effectAt(skillLv);
    // Without a next skill the last level is reached: the heading is emptied, a fixed text takes
    // the place of the effect and the arrow goes.
    this.nextLab.text = nextskill ? Language.getString('skill117', skillLv + 1) : '';
    this.nextTxt.text = nextskill ? effectAt(skillLv + 1) : Language.getString('public014');
    this.arrowImg.visible = !!nextskill;
    const { abhijnanaNum: points } = App.flash;
    // At the last level the need is 0, so the label shows the bare points, in the colour for
    // enough.
    const need = nextskill?.needgp ?? 0;
    this.pointsLab.text = nextskill ? Language.getString('public022', points, need) : String(points);
    this.pointsLab.textColor = points >= need ? Color.B : Color.C;
    this.upBtn.raise(memorySkills, subType);
    // With nothing left to raise the button is hidden; this comes after raise to have the last
    // word.
    showPart(this.upBtn, !!nextskill);
  }
}
