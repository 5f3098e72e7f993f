/*
 * Draws one place for a pupil as locked, empty or taken, and answers taps accordingly. The data is
 * only an index, with which the needed grade and the pupil are looked up in App.apprentice on each
 * read. Because the index never tells of a change, the item listens for news of the relation and
 * the VIP grade itself.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { type Member, Position } from './ApprenticeVo.ts';
import { lookForPupils } from './release.ts';

/** One of the six places for pupils, by its index. The mentor's VIP grade opens it. */
export class ApprenticeShipStudentItem extends BaseItemRenderer<number> {
  declare headCell: HeadCell;
  declare lockImg: DisplayObject;
  declare selfImg: DisplayObject;
  declare nameLab: Label;
  declare vipLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen([GEvent.APPRENTICE_SHIP_INFO, GEvent.VIP_INFO_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    const { position } = App.apprentice.apprenticeVo;
    // Index 0 is a valid place, so the data is compared with undefined and not tested for truth.
    if (!this.initFinish || this.data === undefined || position === Position.NONE) return;
    const { need, isOpen, pupil } = this;
    // One label serves two ends: the pupil's grade on an open place, the grade that would open it
    // on a locked one.
    const vip = isOpen ? pupil?.vip : need;
    const vacant = position === Position.MENTOR ? 'inviting' : 'vacant';
    this.skinState = !isOpen ? 'locked' : pupil ? undefined : vacant;
    this.headCell.showPlayer(pupil);
    this.nameLab.text = pupil?.name ?? '';
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    this.lockImg.visible = !isOpen;
    this.selfImg.visible = !!pupil && isOwn(pupil);
  }

  private get need(): number {
    // A place without a configured grade needs 0 and is therefore open.
    return App.apprentice.unlockConfig?.[this.data] ?? 0;
  }

  private get isOpen(): boolean {
    const { position, myteacherinfo } = App.apprentice.apprenticeVo;
    // The mentor's grade counts for fellow pupils as well, so a pupil's own VIP grade opens
    // nothing here.
    const grade = position === Position.MENTOR ? standing.vip() : (myteacherinfo?.vip ?? 0);
    return grade >= this.need;
  }

  private get pupil(): Member | undefined {
    return this.isOpen ? App.apprentice.apprenticeVo.studentlist[this.data] : undefined;
  }

  private __tapHandler(): void {
    const { isOpen, pupil } = this;
    if (!isOpen) return;
    // A tap on the player's own place falls through to the next branch, which does nothing for a
    // pupil.
    if (pupil && !isOwn(pupil))
      App.ui.popupByName(UIConst.APPRENTICE_SHIP, 'ApprenticeShipPlayerInfoView', pupil);
    else if (App.apprentice.apprenticeVo.position === Position.MENTOR) lookForPupils();
  }
}

const isOwn = ({ userid }: Member): boolean => String(userid) === String(App.playerVo.uid);
