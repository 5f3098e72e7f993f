/*
 * Draws one suit as a gallery cell and draws it again when the states of the suits change. The
 * lock depends on the player's grade of the suit, not on the state of the goal, while the dot
 * comes from the red point check.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { figureOf } from '../../character/fashion/showMember.ts';
import { membersOf, suits } from '../../character/fashion/suits.ts';

/** A suit to be collected. */
export class RevelrySkinCollectItem extends GalleryCell<number> {
  override initEvent(): void {
    this.listen(GEvent.SKINSCOLLECT_UPDATE, this.dataChanged);
  }

  protected override lookOf(suit: number): GalleryLook {
    // A suit without a template gets an empty name and no quality instead of failing.
    const { name = '', qua } = templateOf(suits, suit) ?? {};
    return {
      name,
      quality: qua,
      owned: name,
      figure: figureOf(membersOf(suit)),
      locked: !suits.grade(App.player.suitInfo, suit),
      dot: RedPointUtils.checkSkinsCollect(suit),
    };
  }
}
