/*
 * Shows a player's head, a text with markup and a VIP number, then takes itself away. `draw` keeps
 * the notice in `notice`, from which `initData` fills the parts once `initFinish` is set and the
 * button later hands on the player. It ends after `stays` milliseconds, on a tap of the button, or
 * when it leaves the stage.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankVO } from '#core/ranks/records';
import { LayerManager } from '#core/screens/LayerManager';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { later } from '#core/time/later';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import type { HeadCell } from '../base/HeadCell.ts';
import { PopUI } from '../base/PopUI.ts';
import type { NumberView } from '../effects/NumberView.ts';

/** Somebody, and what there is to say of them. The text may hold markup. */
export type FameNotice = Partial<RankVO> & { text?: string };

const ABOVE = -300;
const AT_ONCE = 100;
const GAP = -4;

/** To extend: tells of a player for a moment, and leads to his card. */
export class PlayerNotice extends PopUI {
  declare headCell: HeadCell;
  declare textLab: Label;
  declare vipView: NumberView;
  declare seeBtn: Button;
  /** For so many milliseconds. */
  protected readonly stays: number = 4000;
  /** Whether it keeps taps from what lies below. */
  protected readonly blocks: boolean = true;
  private notice: FameNotice = {};

  constructor() {
    super('PlayerNotice');
    this.verticalCenter = ABOVE;
  }

  protected override draw(notice: FameNotice = {}): void {
    this.notice = notice;
    // Without a text or a uid nothing is filled in, and the popup goes after 100 ms instead of
    // `stays`.
    if (notice.text && notice.uid) this.initData();
    else later(this, AT_ONCE, () => GObj.disposeObject(this));
  }

  override show(): void {
    const { ALPHA_BLOCKGOUND, NONE_BLOCKGOUND, STAGE_TOP } = LayerManager;
    LayerManager.instance.addToLayer(this, STAGE_TOP, this.blocks ? ALPHA_BLOCKGOUND : NONE_BLOCKGOUND);
  }

  override initEvent(): void {
    this.seeBtn.addEventListener(Events.TOUCH_TAP, () => {
      App.rank.showPlayerDetailsInfo(this.notice);
      GObj.disposeObject(this);
    });
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => GObj.disposeObject(this));
  }

  override initData(): void {
    const { text, uid, head, hfrm, sex, vip = 0 } = this.notice;
    // Before `initFinish` the parts can't be filled; the notice stays stored for a later call.
    if (!this.initFinish || !text || !uid) return;
    // A head of "12" counts as 12, while 0, undefined or unreadable text leaves the cell empty. A
    // missing frame or frame 0 becomes 1.
    if (Number(head) > 0) this.headCell.setData(Number(head), 0, hfrm || 1, 0, sex);
    else this.headCell.clear();
    this.textLab.textFlow = parseMarkup(text);
    this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, GAP);
    later(this, this.stays, () => GObj.disposeObject(this));
  }
}
