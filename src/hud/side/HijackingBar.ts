import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dressPlaque } from '../base/doors.ts';

/** Says whether the player has come far enough. */
const hijacking = neighbour('hjackAndFCharge', { show: (): boolean => false });

/** The way to the hijacking war. The column at the left has it while there is something to buy for it. */
export class HijackingBar extends BaseUI {
  declare clickBtn: Button;

  static get instance(): HijackingBar {
    return instanceOf(HijackingBar);
  }

  constructor() {
    super('HijackingBar');
  }

  isShow(): boolean {
    return App.uiset.isRegistered(UIConst.HIJACKING) && hijacking.show();
  }

  override initView(): void {
    dressPlaque(this.clickBtn, { family: 'battle', icon: 'hijacking', label: 'left_hijacking' });
  }

  override initEvent(): void {
    this.clickBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.HIJACKING));
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }
}
