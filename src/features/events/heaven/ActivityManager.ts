import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';
import { EvDayReChgVO } from './EvDayReChgVO.ts';
import { TreasureHeavenVO } from './TreasureHeavenVO.ts';

/** A time of today at which something runs. */
interface TimeWindow {
  /** What runs, by the numbers of the calendar. */
  type: number;
  /** The server second at which it begins, and how many it lasts. */
  st: number;
  cd: number;
}

const PALACE_BOSS = 5;
const FAMILY_HUNT = 12;
const FAMILY_HUNT_SWITCH = 1141;

/** Seconds after midnight, and how many it lasts. */
interface OpenTime {
  st: number;
  ct: number;
}

const campaign = neighbour('campaign' as string, { pbInfo: {} as { open_time_arr?: readonly OpenTime[] } });

/** What runs beside the timed activities: recharge days, the race for treasure, and times of the day. */
export class ActivityManager {
  evDayReChgVO = new EvDayReChgVO();
  treasureHeavenVO = new TreasureHeavenVO();
  timeActivityList: unknown[] = [];
  /** Gifts taken by couples, the first in bit 0. */
  marryGiftState = 0;

  /** When the bosses of the palace come today. */
  get palaceActivity(): TimeWindow[] {
    const { midnightTime } = App.clock;
    return (campaign.pbInfo.open_time_arr ?? []).map(({ st, ct }) => ({
      type: PALACE_BOSS,
      st: midnightTime + st,
      cd: ct,
    }));
  }

  /** When families hunt today. */
  get FamilyHunterActivity(): TimeWindow[] {
    if (!isopen(FAMILY_HUNT_SWITCH)) return [];
    const windows = parseNotation(TemplateManager.getConfigValue(ConfigConst.FAMILYHUNT_OPEN_TIME), 'rows');
    return windows.map((times) => {
      const [start, end] = times.map((time) => Math.floor(DateUtil.getTimeStampByInt(time) / 1000));
      return { type: FAMILY_HUNT, st: start, cd: end - start };
    });
  }
}
