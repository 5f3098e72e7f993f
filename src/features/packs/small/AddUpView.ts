import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import type { Image } from '#engine';
import { IconManager } from '#widgets/base/IconManager';

/** Presents for all that is recharged while it runs. */
export class AddUpView extends ActivityPage {
  declare bannerImg: Image;

  protected override draw(_record: FunnyVo): void {
    this.bannerImg.source = IconManager.getSnowRes('addUpBanner');
  }
}
