/*
 * Shows for two seconds who has inspired the family and what one inspiration adds, then disposes
 * of itself. The player comes with the message, while the percentage is read from the config.
 * Being taken off the stage ends it as well.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { Events, type Label } from '#engine';
import type { BlueInfo } from '#platform/game/QQHallSDKManager';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';

/** Who has inspired the family. */
export interface Cheer {
  name?: string;
  head?: number;
  sex?: number;
  hfrm?: number;
  blueInfo?: BlueInfo;
}

const SHOWN_MS = 2000;

/** Names for a moment who has inspired all that fight the boss. */
export class FamilyGhostInTipPopUi extends PopUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare descLab: Label;
  /**
   * Cancels the running wait. It starts as an empty function, so that the first draw can call it
   * without a check.
   */
  private stopWaiting = () => {};

  constructor() {
    super('FamilyGhostInTipPopUi');
    this.verticalCenter = -150;
    // It says something, and asks nothing: the fight goes on below it.
    this.touchEnabled = this.touchChildren = false;
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP);
  }

  protected override draw(cheer?: Cheer): void {
    if (!cheer) return;
    const { head = 0, sex, hfrm, name = '--', blueInfo } = cheer;
    // Without a head above 0, showPlayer gets undefined instead of a player.
    this.headCell.showPlayer(head > 0 ? { head, sex, hfrm } : undefined);
    this.nameLab.text = name;
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, blueInfo);
    // The config holds thousandths: 50 is shown as 5 percent.
    const percent = App.familyGhost.getConfigNum(ConfigConst.FAMILY_BOSS_HEARTEN_ADD, 1) / 10;
    this.descLab.text = Language.getString('familyghost29', percent);
    // Drawing again starts the two seconds afresh; otherwise the earlier wait would close the
    // popup too soon for the new name.
    this.stopWaiting();
    this.stopWaiting = later(this, SHOWN_MS, () => GObj.disposeObject(this));
  }

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initEvent(): void {
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => GObj.disposeObject(this));
  }

  /**
   * The counterpart of initView: what was set up for the name label is released here.
   */
  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }
}
