/*
 * Draws a heading and the tiles under it for one `NineRow`. The row has no stars in it: `draw`
 * reads them from `App.chat.playerInfoList` by `uid`, and `numbersOf` leaves out the fields that
 * aren't ids.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { numbersOf } from './CollectionInfoView.ts';
import type { NineRecord } from './NinePlayerItem.ts';

export interface NineRow {
  /** 1: nine immortals, 2: ten mounts. */
  type: 1 | 2;
  uid: string;
}

/** All immortals, or all mounts, that another player has. */
export class NinePlayInfoItem extends BaseItemRenderer<NineRow> {
  declare titleLab: Label;
  declare itemList: List;

  protected override draw({ type, uid }: NineRow): void {
    const player = App.chat.playerInfoList[uid];
    // A player not known yet, or a record without `star`, gives an empty list rather than an
    // error.
    const stars = ((type === 1 ? player?.nineInfo : player?.tenInfo)?.star ?? {}) as Record<string, number>;
    this.titleLab.text = Language.getString(type === 1 ? 'card_nine' : 'card_ten');
    this.itemList.dataProvider = new ArrayCollection(
      numbersOf(stars).map((sontype): NineRecord => ({ type, sontype, grade: stars[sontype] })),
    );
  }
}
