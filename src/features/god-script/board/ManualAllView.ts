/*
 * Lists the categories of the manual under its overall level and leads to the rewards. The list is
 * built when the view opens; after that the manual's event renews the level and the dot here,
 * while rows refresh themselves.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { anyRed } from '#redpoint/anyRed';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import './ManualAllItem.ts';
import { ManualPopUi } from './ManualPopUi.ts';

/** How far the player is with all manuals, and the way to their rewards. */
export class ManualAllView extends BaseUI {
  declare levelLab: Label;
  declare itemList: List;
  declare rewardBtn: Button;

  override initEvent(): void {
    this.rewardBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.GOD_SCRIPT, ManualPopUi));
    this.listen(GEvent.GOD_SCRIPT_MANUAL_UPDATE, this.updateLevel);
    dots(this, {
      on: this.rewardBtn,
      rule: anyRed('checkManualRewardPoint'),
      events: [GEvent.GOD_SCRIPT_MANUAL_UPDATE],
    });
  }

  override initData(): void {
    this.itemList.dataProvider = new ArrayCollection(
      Object.keys(App.godScript.taskRedDict).map(Number).filter(Boolean),
    );
    // They are for holders of a card alone.
    showPart(this.rewardBtn, isSold() || App.privilege.checkTenPrivilege());
    this.updateLevel();
  }

  private updateLevel(): void {
    this.levelLab.text = Language.getString('script_manual_level', App.godScript.manualInfo.g);
  }
}
