/*
 * Shows the ranking of one difficulty: the first 8 places with trophies, places 9 to 20 as plain
 * rows, and the player's own rank and time. Opening it asks the server and draws empty rows, then
 * a short delayed look at the stored record fills them. A later answer arrives as
 * GENERAL_RANK_UPDATE and draws them again.
 */
import { App } from '#core/App';
import { GApp } from '#core/GApp';
import type { GeneralRank, RankKey, RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { gearTimes, Play } from '../state/records/funnyCopy.ts';
import { FunnyCopyMsgProxy } from './FunnyCopyMsgProxy.ts';

/** Somebody fast, with his times of all difficulties. */
export interface FastVO extends RankVO {
  /**
   * Best times by difficulty, 1 to 5; missing where there is none.
   */
  d1?: number;
  d2?: number;
  d3?: number;
  d4?: number;
  d5?: number;
}

export interface FastPlace {
  place: number;
  rankInfo?: FastVO;
  /**
   * Carried in each row, since a score can't be turned into seconds without its difficulty.
   */
  difNum: number;
}

/** The first ones stand with their trophies. */
const GREAT = 8;
const PLACES = 20;
/**
 * Compared with GApp.timer, so in the same unit: a record this old is asked for again.
 */
const OLD = 100_000;
const SETTLE = 100;
const SECOND = 1000;

/** The time behind a score: scores count from the last limit of the difficulty. */
export function secondsOf(score: number | undefined, hard: number): number {
  // A higher score is a shorter time. With a last limit of 600, a score of 120000 gives 600 - 120
  // = 480 seconds. No score gives 0, which callers show as blank.
  const base = gearTimes(Play.SOLO, hard).at(-1) ?? 0;
  return score ? Math.trunc(base - score / SECOND) || 0 : 0;
}

/** The fastest of a difficulty. */
export class FunnyCopyFastRankPopUi extends PopUI {
  declare titleLab: Label;
  declare trophyList: List;
  declare rankList: List;
  declare myRankLab: Label;
  declare myTimeLab: Label;
  private hard = 1;

  override initEvent(): void {
    this.listen(GEvent.GENERAL_RANK_UPDATE, (type: RankKey) => {
      // The event serves all rankings, so others are passed over.
      if (type === RankType.AKUSHON_DANJON_RACING) this.showRanking(this.stored);
    });
  }

  protected override draw([hard = 1]: readonly number[] = []): void {
    this.hard = hard;
    FunnyCopyMsgProxy.sendRankList(hard);
    // Empties the rows first, so that the last difficulty's players don't stand under the new
    // title.
    this.showRanking(null);
    later(this, SETTLE, () => this.refresh());
  }

  private get stored(): GeneralRank | null {
    return App.rank.getGeneralRankByType(RankType.AKUSHON_DANJON_RACING, App.funny.funnyCopy?.id);
  }

  private refresh(): void {
    const { stored } = this;
    // Asks once more only if nothing is stored or it is too old; what is there gets drawn
    // meanwhile.
    if (!stored || GApp.timer - (stored.rtime ?? 0) >= OLD) FunnyCopyMsgProxy.sendRankList(this.hard);
    this.showRanking(stored);
  }

  private showRanking(record: GeneralRank | null): void {
    const { hard: difNum } = this;
    this.titleLab.text = Language.getString('raids_fastest', Language.getString(`funny_copy_dif${difNum}`));
    // Always 20 places. With 3 players in the record, places 4 to 20 have no rankInfo: they drop
    // out of the trophy list but stay as empty rows in the other.
    const places = Array.from({ length: PLACES }, (_, index): FastPlace => {
      return { place: index + 1, rankInfo: record?.rank[index], difNum };
    });
    this.trophyList.dataProvider = new ArrayCollection(
      places.slice(0, GREAT).filter(({ rankInfo }) => rankInfo),
    );
    this.rankList.dataProvider = new ArrayCollection(places.slice(GREAT));
    this.myRankLab.text = Language.getString('knight029', record?.myrank || Language.getString('public042'));
    const own = secondsOf(record?.myscore, difNum);
    this.myTimeLab.text = own ? Language.getString('funny_copy11', own) : '';
  }
}
