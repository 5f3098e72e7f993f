/*
 * Draws one row of the rat's ranking, vacant places included. Those arrive as empty objects, so
 * draw has to manage without any of the fields. The place is the index plus one; a tap on the head
 * opens the player's details, and one on the box a preview for that place.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { showPlace } from '#widgets/goals/showPlace';
import { RatPreview } from './scene.ts';

/** A player of the ranking; a vacant place has nothing. */
export interface RatPlace extends Partial<RankVO> {
  familyname?: string;
  /** How far the rat was driven, and how much of the last one was knocked out, in percent. */
  level?: number;
  ratio?: number;
  /** 1 where the place brings a box. */
  p1?: number;
}

export class GoldRatRankItem extends BaseItemRenderer<RatPlace> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare headCell: HeadCell;
  declare familyLab: Label;
  declare bossLab: Label;
  declare scoreLab: Label;
  declare boxBtn: Button;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.bossLab);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.bossLab);
  }

  override initEvent(): void {
    this.headCell.addEventListener(Events.TOUCH_TAP, this.showPlayer, this);
    this.boxBtn.addEventListener(Events.TOUCH_TAP, () => {
      const place = this.itemIndex + 1;
      // Place and data are read at the tap and not when the listener is set, since the row may
      // have got another player by then.
      GObj.create(BoxFrame).show(RatPreview.RANK, 1, place, place, this.data);
    });
  }

  protected override draw({
    uid,
    name,
    sex,
    head = 0,
    hfrm,
    familyname,
    level = 0,
    ratio = 0,
    p1,
    blueInfo,
  }: RatPlace): void {
    const place = this.itemIndex + 1;
    showPlace(this, place);
    // A missing head counts as 0, so a vacant place hands over undefined and no player.
    this.headCell.showPlayer(head > 0 ? { sex, head, hfrm } : undefined);
    // The name comes first here: it is the players who are ranked.
    this.familyLab.text = Language.getString('public020', name || Language.getString('rank10'));
    // The empty text is needed, or a row that is used again would keep the family of the player
    // before.
    this.bossLab.text = familyname ? Language.getString('family03', familyname) : '';
    this.scoreLab.text = Language.getString('goldRat6', level, ratio);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.bossLab, blueInfo);
    // Anything but 1, a missing p1 included, hides the box.
    showPart(this.boxBtn, p1 === 1);
    // Compared as text, so a number on one side matches a string on the other. The uid is tested
    // first, as two missing ones would both read "undefined" and mark a vacant place as the
    // player's own.
    this.skinState = uid && String(uid) === String(App.playerVo.uid) ? 'own' : '';
  }

  private showPlayer(): void {
    const { uid, name = '', sex = 1 } = this.data;
    // A vacant place has no uid, so a tap on it does nothing.
    if (uid) App.rank.showPlayerDetailsInfo({ uid, name, sex });
  }
}
