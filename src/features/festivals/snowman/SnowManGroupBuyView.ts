/*
 * Gives GroupBuyPage the type, the event and the texts for the snow man, each text with the unit
 * of snowUnit.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { snowmanGroup } from './activities.ts';
import { countText, GroupBuyPage } from './GroupBuyPage.ts';
import { snowUnit } from './snowUnit.ts';

/** Opens by the snow that all have thrown. */
export class SnowManGroupBuyView extends GroupBuyPage {
  protected readonly type = snowmanGroup.type;
  protected readonly way = GEvent.GOTO_SNOWMAN;

  /**
   * Here p2 is the total and p1 the player's own, the reverse of HolidayGroupBuyView.
   */
  protected texts({ p1, p2 }: FunnyVo) {
    const unit = snowUnit();
    return {
      total: Language.getString('snowman_all', countText(p2), unit),
      own: Language.getString('snow7', unit, countText(p1)),
      go: Language.getString('snow5', unit),
    };
  }
}
