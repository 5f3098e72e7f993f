import { App } from '#core/App';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, registerPart } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

/** A place of a list of the rank screen. */
export interface RankEntry extends RankPlace {
  player?: RankVO;
}

const NAME_ROOM = 140;

/** A place with all that shows who holds it: head, title, VIP grade and supreme cards. A tap on the head opens the card. */
export class RankItemRenderer extends RankRow<RankEntry> {
  declare headCell: HeadCell;
  declare titleIcon: AppellIcon;
  declare vipLab: Label;
  declare cardImg1: DisplayObject;
  declare cardImg2: DisplayObject;
  declare cardImg3: DisplayObject;
  protected override readonly nameRoom = NAME_ROOM;

  override initEvent(): void {
    super.initEvent();
    this.headCell.addEventListener(Events.TOUCH_TAP, () => {
      if (this.data?.player) App.rank.showPlayerDetailsInfo(this.data.player);
    });
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    // A place can't be chosen.
    this.skinState ??= 'free';
    const { head, hfrm = 1, sex = 1, vip, apid = 0, cards = [] } = this.data.player ?? {};
    if (this.data.player) this.headCell.setData(Number(head) || 1, 0, hfrm, 0, sex);
    else this.headCell.clear();
    this.titleIcon.setData(apid, 1);
    showPart(this.titleIcon, !!apid);
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    for (const [index, image] of [this.cardImg1, this.cardImg2, this.cardImg3].entries())
      showPart(image, cards.includes(index + 1));
  }
}

registerPart('RankItemRenderer', RankItemRenderer);

declare module '#engine/ui/parts' {
  interface PartKinds {
    RankItemRenderer: RankItemRenderer;
  }
}
