/*
 * Lets a player name and found a family. Typing redraws the banner, while a tap runs the name and
 * cost checks, then the word check, and then sends the request. Once the player belongs to a
 * family, FAMILY_INFO_UPDATE turns the same button into the way home; both its label and its
 * handler go by isJoin.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type TextInput } from '#engine';
import { checkWords } from '#platform/game/checkWords';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { FOUNDING } from '../state/rules.ts';

const FIRST_EMBLEM = 1;

/** Founds a family: all it takes is a name, and something for the roof. */
export class FamilyCreateView extends BaseUI {
  declare badgeImg: ImageIcon;
  /** The name as it will stand on the banner. */
  declare bannerLab: Label;
  declare nameInput: TextInput;
  declare costLine: CostLine;
  declare foundBtn: Button;

  override initEvent(): void {
    this.foundBtn.addEventListener(Events.TOUCH_TAP, this.__foundHandler, this);
    this.nameInput.addEventListener(Events.CHANGE, this.showName, this);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.showHome);
  }

  override initData(): void {
    this.costLine.cost = FOUNDING;
    this.badgeImg.source = IconManager.getFamilyEmblem(FIRST_EMBLEM);
    setScene(this, { relic: 'house' });
    this.showName();
    this.showHome();
  }

  /** Another family has taken the player in meanwhile. */
  private showHome(): void {
    const { isJoin } = App.family.info;
    showPart(this.costLine, !isJoin);
    this.foundBtn.label = Language.getString(isJoin ? 'family_go_home' : 'family_found_now');
  }

  private showName(): void {
    // Blank input trims to an empty string, which is falsy: ' Oak ' shows 'Oak', three spaces show
    // '…'.
    this.bannerLab.text = this.nameInput.text.trim() || '…';
  }

  private __foundHandler(): void {
    if (App.family.info.isJoin) {
      App.ui.open(UIConst.FAMILY);
      return;
    }
    // Trimmed as for the banner, so the name sent is the one shown.
    const name = this.nameInput.text.trim();
    if (!App.family.checkFamilyName(name) || !canPay(FOUNDING)) return;
    checkWords(name, () => {
      // The page may be closed by the time the word check calls back, so nothing is sent for a
      // disposed view.
      if (!this.disposed) sendOnce(this, () => FamilyMsgProxy.sendFound(name), GEvent.FAMILY_INFO_UPDATE);
    });
  }
}
