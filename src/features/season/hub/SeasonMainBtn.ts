/*
 * Paints one cell of the season's screen from its record: the type picks the name, the record
 * itself picks the icon and the dot. User, goods and rank updates run the same redraw, so the dot
 * follows changes while the cell is on show.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { isWaiting, placeOf } from './places.ts';

/** A place of the season. Its list hears the taps. */
export class SeasonMainBtn extends BaseItemRenderer<FunnyVo | undefined> {
  declare funnyIcon: ImageIcon;
  declare nameLab: Label;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE, GEvent.RANK_UPDATE_DATA], this.dataChanged);
  }

  override dataChanged(): void {
    const { data: record } = this;
    const place = record && placeOf(record);
    if (!this.initFinish || !place) return;
    // Without a backicon the type stands in as text: '30513' leads pictureOf to relic/gift.png.
    this.funnyIcon.source = IconManager.getSeasonIconByType(record.backicon || String(record.type));
    this.nameLab.text = Language.getString(place.label);
    this.redPointImg.visible = isWaiting(record);
  }
}
