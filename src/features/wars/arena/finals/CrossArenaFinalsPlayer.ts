/*
 * Shows one finalist with head, name, power and supporters, all of it filled by setting player.
 * The row that holds two of these reads islose afterwards to see who is out. Setting null empties
 * the texts and makes islose false.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { Finalist } from '../protocol.ts';

/** One side of a fight in the finals. */
export class CrossArenaFinalsPlayer extends BaseUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare capLab: Label;
  declare standLab: Label;
  private _player: Finalist | null = null;

  get islose(): boolean {
    return !!this._player?.lost;
  }

  get player(): Finalist | null {
    return this._player;
  }

  set player(player: Finalist | null) {
    this._player = player;
    // The head and the labels are parts of the skin, so it has to be complete before they are
    // filled.
    this.completeSkin();
    this.headCell.showPlayer(player ?? undefined);
    this.nameLab.text = player?.name ?? '';
    this.capLab.text = player ? Language.getString('public018', NumberUtil.goodsCount(player.cap)) : '';
    const { crossArenaVo } = App.arena;
    // They cheer for the fight of this round, and not for those that are over.
    const supporters = player?.r === crossArenaVo.round ? crossArenaVo.getStandByUid(player.u) : 0;
    // No supporters leaves the label blank instead of showing a zero.
    this.standLab.text = supporters ? Language.getString('ladder_supporters', supporters) : '';
  }
}
