import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { waivers } from '#core/gates/waivers';
import { instanceOf } from '#core/services';
import { StaticData } from '#core/tables/StaticData';
import { StringConst } from '#core/tables/StringConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { MartialArtInfoVO } from './MartialArtInfoVO.ts';
import { MartialArtListVO } from './MartialArtListVO.ts';
import { DUTIES, type DutyRank } from './protocol.ts';
import { scoreThresholds } from './rules.ts';

const SEAT = 13;

/** The player's sect. */
export class MartialArtManager {
  readonly info = new MartialArtInfoVO();
  readonly memberList = new MartialArtListVO();
  dutyRankInfo: DutyRank | null = null;
  shop: Record<string, unknown> = {};
  shopTime = 0;
  /** The popup with the button that leads here is open. */
  isOpenBtn = false;
  /** 1 once today's salary is paid. */
  dayfeat = 0;
  lv = 1;
  /** How often today each gift was made. */
  gifts: number[] = [];
  /** By what the fight that the player has provoked is worth more than usual. */
  provoked = 1;
  private thresholds: number[] | null = null;

  static get instance(): MartialArtManager {
    return instanceOf(MartialArtManager);
  }

  /** The scores that bring a box, rising. */
  get provokeScoreList(): number[] {
    this.thresholds ??= scoreThresholds();
    return this.thresholds;
  }

  // Why a way is closed; nothing where it is open.

  get sectIsOpenStr(): string | null {
    return this.refusal(waivers.getWingAct() ? 0 : StaticData.CHANLLENGE_CH);
  }

  get ganasIsOpenStr(): string | null {
    return this.refusal(StaticData.ARENA_CH);
  }

  get martialArtLeaderIsOpenStr(): string | null {
    if (!App.playerVo.fid) return Language.getString('martialart52');
    if (!isopen(SEAT)) return Language.getString('4');
    const day = StaticData.JIE_HUANG_DAY;
    return DateUtil.getDayNumber2() < day ? Language.getString('public082', day) : null;
  }

  /** The title that comes with a place in the fight for the head seat, counted from 0; 0 without one. */
  titleOf(place: number): number {
    const key = `${this.memberList.fid || 1}${StringConst.STR_}${DUTIES[place]}`;
    return StaticData.MARTIALT_APPELL[key] ?? 0;
  }

  /** The player leads the sect. */
  get isHead(): boolean {
    const head = this.memberList.dumap[DUTIES[0]];
    return !!head && String(head) === String(App.playerVo.uid);
  }

  private refusal(chapter: number): string | null {
    if (!this.info.fid) return Language.getString('martialart52');
    return standing.chapter() < chapter ? Language.getString('public044', chapter) : null;
  }
}
