/*
 * Gives GroupBuyPage its activity type, the event of its way and three texts. Here p1 is the total
 * of all players, as in the gate of holidayGroup, and p2 the player's own.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { holidayGroup } from './activities.ts';
import { countText, GroupBuyPage } from './GroupBuyPage.ts';

/** Opens by what all have bought here. */
export class HolidayGroupBuyView extends GroupBuyPage {
  protected readonly type = holidayGroup.type;
  protected readonly way = GEvent.GO_TO_HOLIDAY_TURN;

  protected texts({ p1, p2 }: FunnyVo) {
    return {
      total: Language.getString('holidayFunny2', countText(p1)),
      own: Language.getString('holidayFunny3', countText(p2)),
      go: Language.getString('holidayFunny4'),
    };
  }
}
