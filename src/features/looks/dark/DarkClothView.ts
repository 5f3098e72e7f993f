/*
 * Shows the chosen dark cloth with its parts, the button that raises it and the condition for its
 * next grade. The parent view keeps the choice of cloth, and updateView fills in the rest from it.
 * Parts are raised in a popup that their own rows open, while the cloth is raised here. Two more
 * buttons lead to the suits and to the dark power.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import type { GreatLook } from '#core/growth/Look';
import { membersAbove } from '#core/growth/membersAbove';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { Doors } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showPart } from '#widgets/dialogs/showPart';
import { GreatLineView } from '#widgets/growth/looks/GreatLineView';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { nineTabs } from '../core/nineTabs.ts';
import './DarkClothEquipItem.ts';
import { darkCloths, darkParts, partsOfCloth } from './growth.ts';
import { DarkPowerPopui } from './popups.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The dark cloths. Each has ten parts, and rises once all of them are far enough. */
export class DarkClothView extends GreatLineView {
  declare equipGroup: List;
  declare descTxt1: Label;
  declare activateBtn: RaiseButton;
  declare turnedBtn: Button;
  declare suitBtn: EntryButton;
  declare darkPowerBtn: EntryButton;
  declare darkPowerLab: Label;
  protected override readonly look = darkCloths as GreatLook;
  private readonly parts = new ArrayCollection<{ temp: UpgradeTemp; index: number }>([]);

  override initView(): void {
    // The list is tied to the collection once; updateView later changes only what the collection
    // holds.
    this.equipGroup.dataProvider = this.parts;
  }

  override initEvent(): void {
    this.turnedBtn.addEventListener(Events.TOUCH_TAP, this.__wearClickHandler, this);
    // The dark power is read from the player's attributes, so the label would grow stale without
    // this event.
    this.listen(GEvent.PLAYER_ATTR_UPDATE, this.updateView);
    new Doors(this, {
      suitBtn: {
        art: 'icons/sign/bat-mask.png',
        open: () =>
          App.ui.openObiterClose(UIConst.DARK_SUIT, UIConst.NINE_IMMORTAL, null, nineTabs.cloths.index),
        dot: 'darkSuitAllRedPoint',
        events: [GEvent.DARK_SUIT_RETURN, GEvent.IMM_INFO_UPDATE, GEvent.FASHION_UPDATE, GEvent.GOODS_UPDATE],
      },
      darkPowerBtn: {
        art: 'icons/sign/moon.png',
        open: () => App.ui.popup(this.owner, DarkPowerPopui, null, {}),
      },
    });
  }

  override initData(): void {
    // These are hidden first, because updateView returns before it shows them as long as there is
    // no current template.
    for (const part of [this.activateBtn, this.turnedBtn, this.descTxt1]) showPart(part, false);
    super.initData();
  }

  protected override cardOf(record: LookRecord) {
    // The parent's fields are spread last, so a dot among them would take the place of this one.
    return { dot: RedPointUtils.darkFashionOneRedPoint(record.subType), ...super.cardOf(record) };
  }

  override updateView(): void {
    // The parent goes first, since the cloth, its grade and its template are read from the view
    // further down.
    super.updateView();
    // This stands before the check for a template, so the power is shown even when no cloth is
    // chosen.
    this.darkPowerLab.text = String(App.player.playerAttrsInfo.sdpower ?? 0);
    const { subType: cloth, currGrade: grade } = this;
    if (!this.currTemp) return;
    const parts = partsOfCloth(cloth);
    // The rows are replaced only when another cloth brings other templates. A new level of a part
    // does not rebuild them, as each row listens for that itself. The first time the collection is
    // empty, so every part differs and the list is filled.
    if (parts.some((part, index) => templateOf(darkParts, part) !== this.parts.getItemAt(index)?.temp))
      this.parts.replaceAll(
        App.darkSeries.getDarkFashionPartDataTemp(cloth).map((temp, index) => ({ temp, index: index + 1 })),
      );
    // Besides setting up the button, the answer tells whether the cloth is at its highest grade,
    // where button and condition are hidden below.
    const isTop = this.activateBtn.raise(darkCloths.raise, cloth).is === 'top';
    // A cloth at grade 0 is not made yet and gets a label of its own.
    this.activateBtn.label = Language.getString(grade ? 'public098' : 'imm11');
    this.showWear(this.turnedBtn);
    // The level asked for depends on the present grade of the cloth, so it has to be read anew
    // after each raise.
    const need = App.darkSeries.getDarkFashionUpCond(cloth);
    const { have, all } = membersAbove(
      parts.map((part) => App.darkSeries.getDarkFashionPartLevel(part)),
      need,
    );
    this.descTxt1.textFlow = Language.getFlow('darkSeries_3', need, all ? Color.B_S : Color.C_S, have);
    for (const part of [this.activateBtn, this.descTxt1]) showPart(part, !isTop);
  }
}
