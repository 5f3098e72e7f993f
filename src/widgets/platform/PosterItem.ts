/*
 * Draws one recommended game as a tile with picture and name, and hands its poster to
 * `App.channeldemand` on a tap.
 */
import { App } from '#core/App';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import type { Poster } from '#platform/game/ChannelDemandManager';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A game that the platform recommends. */
export class PosterItem extends BaseItemRenderer<Poster> {
  declare iconImg: Image;
  declare nameLab: Label;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    // The poster is read at the tap, so a tile that was given other data passes on what it shows
    // now.
    this.addEventListener(Events.TOUCH_TAP, () => App.channeldemand.choose(this.data));
  }

  protected override draw(data: Poster): void {
    this.iconImg.source = data.pic;
    this.nameLab.text = data.to_game_name;
    this.redPointImg.visible = false;
  }
}
