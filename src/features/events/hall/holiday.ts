import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { Entry } from '#hud/base/entries';

const HOLIDAY = 10003;
/** So many holidays stand side by side, from there on; others come at the end of the bar. */
const [OWN_PLACES, FIRST_PLACE] = [5, 70];

/** The events of a holiday that are on show now. All of them carry its group number. */
function onShow(group: number): FunnyVo[] {
  return App.funny.funnyList.filter(({ p3, isExist }) => Number(p3) === group && isExist);
}

/** The button of a holiday. It is lit while something of the group can be claimed. */
export function holiday(group: number, type: string): Omit<Entry, 'bar'> {
  return {
    type,
    place: group <= OWN_PLACES ? FIRST_PLACE + 10 * (group - 1) : undefined,
    label: 'festival_day',
    open: () => App.ui.openMain(UIConst.FUNNY, HOLIDAY, true, group),
    show: () => App.uiset.isRegistered(UIConst.FUNNY) && onShow(group).length > 0,
    dot: () => onShow(group).some(({ hasReceiveBag }) => hasReceiveBag) || App.funny.isGroupLit(group),
    events: [
      GEvent.FUNNY_TEMP_UPDATE,
      GEvent.FUNNY_USER_UPDATE,
      GEvent.USEREBATE_2,
      GEvent.STAGE_BOX_STATE_UPDATE,
      GEvent.TREASURE_INFO_UPDATE,
      GEvent.RECHARGE_TREASURE_UPDATE,
    ],
  };
}
