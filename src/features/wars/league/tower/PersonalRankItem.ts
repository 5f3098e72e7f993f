/*
 * Draws one row of the players' ranking on top of what AllianceRankItem draws, and wires the two
 * things that can be tapped in it. The name label is registered with `qqhallSDK` in initEvent,
 * refreshed on each change of data and released in removeEvent.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { type Button, Events } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { Preview } from '../rules.ts';
import { AllianceRankItem } from './AllianceRankItem.ts';

/** The same for a player, with his head and what the place brings. */
export class PersonalRankItem extends AllianceRankItem {
  declare headIcon: HeadCell;
  declare boxBtn: Button;

  override initEvent(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameTxt);
    this.headIcon.addEventListener(Events.TOUCH_TAP, () => App.rank.showPlayerDetailsInfo(this.data), this);
    this.boxBtn.addEventListener(
      Events.TOUCH_TAP,
      () => {
        // `itemIndex` counts from 0, so the row with index 2 asks for the preview from place 3 to
        // place 3.
        const place = this.itemIndex + 1;
        GObj.create(BoxFrame).show(Preview.PLAYERS, 1, place, place);
      },
      this,
    );
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameTxt);
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { sex, head, hfrm, blueInfo } = this.data;
    // A place nobody holds arrives as an empty object, which passes the check above; its missing
    // `head` becomes NaN, so no player is shown.
    this.headIcon.showPlayer(Number(head) > 0 ? { sex, head, hfrm } : undefined);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameTxt, blueInfo);
  }
}
