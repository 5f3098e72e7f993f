/*
 * Shows the flame with its pieces, the master's grade and the power of both. The pieces are listed
 * once from their templates, while everything that depends on grades is painted by `updateView`,
 * on opening and at each listened event. Taps on a piece or on the skill button lead to popups,
 * and the master is raised by the button on the page itself.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { emperorModel } from '../arrays/emperor.ts';
import { flameGear, flameMaster, masterSkill } from './flameGear.ts';
import { ImmEmperorFireEquipUpPopUI, ImmEmperorFireSkillPopUI } from './flamePopups.ts';
import './ImmEmperorFireEquipItem.ts';

/** What the emperor's flame wears: six pieces around it, and the master who rises with all of them. */
export class ImmEmperorFireEquipView extends BaseUI {
  declare itemGroup: List;
  declare flameView: SubjectView;
  declare skillNumber: Label;
  declare skillDesc: Label;
  declare skillDesBtn: Button & { artImg: Image };
  declare masterBtn: RaiseButton;

  override initView(): void {
    // A piece without a template is left out of the list.
    const pieces = partsOf(flameGear).flatMap((piece) => templateOf(flameGear, piece) ?? []);
    this.itemGroup.dataProvider = new ArrayCollection<UpgradeTemp>(pieces);
    this.skillDesBtn.artImg.source = 'icons/sign/laurel-crown.png';
  }

  override initEvent(): void {
    // Pieces count from 1 and the list from 0, so a tap on the first cell opens piece 1. This
    // needs the list to hold the pieces in the order of their numbers, without a gap.
    this.itemGroup.addEventListener(Events.ITEM_TAP, () =>
      App.ui.popup(UIConst.IMM_FIRE, ImmEmperorFireEquipUpPopUI, null, this.itemGroup.selectedIndex + 1),
    );
    this.skillDesBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_FIRE, ImmEmperorFireSkillPopUI, null, SHARED),
    );
    // Goods are not listened to here: the cells do so themselves, and the master costs none.
    this.listen([GEvent.FIRE_EQUIP, GEvent.FIRE_EQUIP_MASTER, GEvent.IMM_INFO_UPDATE], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    // Both records hold their power under `cap`, next to the grades. The scene shows the sum of
    // the two, and a missing one counts as 0.
    const { fireEquipDict, fireMasterDict, _emperorFireLv } = App.imm;
    const grade = fireMasterDict[SHARED] ?? 0;
    setScene(this, {
      name: templateOf(flameMaster, SHARED)?.name,
      note: Language.getString('power_held'),
      value: (fireMasterDict.cap ?? 0) + (fireEquipDict.cap ?? 0),
      relic: 'furnace',
    });
    this.flameView.show({ beast: emperorModel(_emperorFireLv) });
    this.skillNumber.text = Language.getString('specia002', grade);
    // The sentence is filled with the percent for this grade and may carry colour tags, hence the
    // parsing.
    this.skillDesc.textFlow = parseMarkup(masterSkill(grade));
    // Tied anew at each update, because whether the master may rise depends on the pieces.
    this.masterBtn.raise(flameMaster, SHARED);
  }
}
