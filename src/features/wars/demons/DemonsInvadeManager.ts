import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import type { RankVO } from '#core/ranks/records';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import { isOn, Phase, phaseTimes, type Week } from './phases.ts';
import { type IcePlayer, oddsOf, offsets } from './rules.ts';

const goldRat = neighbour('goldRat', { mapTime: 0 });

/** The player's part in the war. */
class DemonsInvadeInfo {
  /** The second at which this week's camp war begins, when the server moves it. */
  time = 0;
  /** Supports of everybody, and the player's own. */
  red = 0;
  blue = 0;
  myRed = 0;
  myBlue = 0;
  canCount = 0;
  /** Worships that are left, and whether somebody is there to worship. */
  wCount = 0;
  status = 0;
  /** The player's siege has ended. */
  status2 = 0;
  /** His place among those who fight in the war; 0 for none. Not every server tells it. */
  order?: number;
  /** The war is over for him. */
  over = 0;
  /** The last wave that his family has held against, and the rewards that he has for that, a bit each. */
  wave = 0;
  claimed = 0;
}

/** The besieged ark. */
class DemonsInvadePveInfo {
  familyNum = 0;
  /** The player's inspirations. */
  addStatus = 0;
  curLevel = 1;
  aliveNum = 0;
  maxNum = 0;
}

/** Somebody who has fought at the ark. */
export interface Defender {
  rank: number;
  name: string;
  damage: number;
}

/** Whom the realm worships after the war. */
export interface Hero extends Partial<RankVO> {
  camp?: number;
}

/** The siege of the ark, and the war of two camps that follows it. `App.demonsInvade` */
export class DemonsInvadeManager {
  info = new DemonsInvadeInfo();
  pveInfo = new DemonsInvadePveInfo();
  pveRank: readonly Defender[] = [];
  /** The player has not seen the news of the week yet. */
  isFirst = true;
  /** Not 0 once the war is over for this player. */
  status = 0;
  worshipObj: Hero = {};
  adoreNum = 0;
  /** Until this second no match begins for him. */
  checkTime = 0;

  static get instance(): DemonsInvadeManager {
    return instanceOf(DemonsInvadeManager);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.DEMONS_INVADE_UPDATE, () => {
      this.status = this.info.over;
    });
    DispatcherManager.addListener(GEvent.FAIRYLAND_CODE_UPDATE, () => {
      this.checkTime = App.fairyland.checkTime;
    });
  }

  private get week(): Week {
    return {
      now: App.clock.serverSecond,
      offsets: offsets(),
      moved: this.info.time,
      isNew: this.isFirst,
    };
  }

  getTypeStatus(phase: number): boolean {
    // A dot that asks is asked again when the part begins, and when it is over.
    const [start, end] = this.getTypeTime(phase);
    for (const second of [start + 1, end]) App.clock.hasCome(second);
    return isOn(phase, this.week);
  }

  getTypeTime(phase: number): [start: number, end: number] {
    return phaseTimes(phase, this.week);
  }

  getOddsNum(camp: number): number {
    const record = App.rank.getData(RankType.ICE_FIRE_PERSON_RANK);
    return record ? oddsOf(camp, record.list as readonly IcePlayer[]) : 0;
  }

  gotoMap(): boolean {
    return this.enter(StaticData.DEMONS_INVADE_MAP_ID, 0);
  }

  gotoPvpMap(): boolean {
    return this.enter(StaticData.DEMONS_INVADE_PVP_MAP_ID, 1, () => {
      goldRat.mapTime = 0;
    });
  }

  private enter(map: number, tab: number, before?: () => void): boolean {
    if (!App.scene.isCanSwitc(true)) return false;
    enterMap(map, { back: [UIConst.DEMONS_INVADE, tab], before });
    return true;
  }

  /** Whether nobody may leave the family now. */
  isDoFamilyDelete(): boolean {
    if (!App.scene.isCanSwitc(true)) return true;
    const refusal = this.getTypeStatus(Phase.SIEGE)
      ? 'demonsinvade23'
      : this.getTypeStatus(Phase.WAR)
        ? 'demonsinvade24'
        : null;
    if (refusal) msgTip(Language.getString(refusal));
    return refusal !== null;
  }
}
