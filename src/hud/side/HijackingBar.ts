import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { isAnyTabRed } from '#widgets/base/tabs';
import { dressPlaque } from '../base/doors.ts';

/** Says whether the player has come far enough. */
const hijacking = neighbour('hjackAndFCharge', { show: (): boolean => false });

/** The way to the hijacking war. The column at the left has it while there is something to buy for it. */
export class HijackingBar extends BaseUI {
  declare clickBtn: Button;

  static get instance(): HijackingBar {
    return instanceOf(HijackingBar);
  }

  isShow(): boolean {
    return App.uiset.isRegistered(UIConst.HIJACKING) && hijacking.show();
  }

  override initView(): void {
    dressPlaque(this.clickBtn, { family: 'battle', icon: 'hijacking', label: 'left_hijacking' });
  }

  override initEvent(): void {
    this.clickBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.HIJACKING));
    dots(this, {
      on: this.clickBtn,
      rule: () => isAnyTabRed(UIConst.HIJACKING),
      events: [GEvent.HIJACKING_INFO, GEvent.HIJACK_BOSS_RELIFE, GEvent.GOODS_UPDATE],
    });
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }
}
