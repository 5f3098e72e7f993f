import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GApp } from '#core/GApp';
import { msgTip } from '#core/globals';
import { askIfOlder } from '#core/net/askIfOlder';
import { generalRankOf } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import type { FunnyVo } from '../FunnyVo.ts';

/** How long a ranking is new. */
const AGE = 5000;

export interface DrawRanking {
  rank: RankKey;
  /** Its activity, where the server names one with the ranking. */
  activity?: number;
  /** The type of activity whose limit says from which score on somebody has a place. */
  limit: number;
  /** Its bags are what the places bring. Without it the server says so with each place. */
  prizes?: () => FunnyVo | undefined;
  /** Servers stand there instead of players. */
  areas?: boolean;
}

/** Who has drawn most in a draw: `<Part is="DrawRankView" id="rankView" fill />`, then `rankView.show(ranking)` once. */
export class DrawRankView extends BaseUI {
  declare board: RankBoard;
  declare descLab: Label;
  declare scoreTxt: Label;
  declare refreshBtn: Button;
  private ranking?: DrawRanking;

  show(ranking: DrawRanking): void {
    this.ranking = ranking;
    this.completeSkin();
    const { rank, areas, limit, activity, prizes } = ranking;
    this.descLab.text = Language.getString('funny16_1', App.funny.getMinScoreByFunnyType(limit));
    this.board.show(rank, {
      general: true,
      activity,
      age: AGE - 1,
      // What places bring is known also while nobody has one.
      places: prizes?.()?.bagList.length || undefined,
      value: (score) => Language.getString('funny67', score),
      goods: (place) => this.prizeOf(place),
      ...(areas && {
        own: (place) => Language.getString('rank59', place || Language.getString('public042')),
      }),
    });
    this.showScore();
  }

  override initEvent(): void {
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, () => {
      const left = AGE - (GApp.timer - this.received);
      if (!this.refresh()) msgTip(Language.getString('funny69', Math.floor(left / 1000)));
    });
    this.listen(GEvent.GENERAL_RANK_UPDATE, this.showScore);
  }

  private get standing() {
    return this.ranking && generalRankOf(this.ranking.rank, this.ranking.activity);
  }

  private showScore(): void {
    const key = this.ranking?.areas ? 'rank60' : 'funny67';
    this.scoreTxt.text = Language.getString(key, this.standing?.myscore ?? 0);
  }

  private get received(): number {
    return this.standing?.rtime ?? Number.NEGATIVE_INFINITY;
  }

  /** Answers whether it was time for that. */
  private refresh(): boolean {
    const { ranking } = this;
    return !!ranking && askIfOlder(this.received, () => RankMsgProxy.sendGeneralRank(ranking.rank), AGE - 1);
  }

  private prizeOf(place: number) {
    const bags = this.ranking?.prizes?.()?.bagList;
    if (bags) return bags[place - 1]?.getGoods() ?? [];
    const { award = [] } = this.standing?.rank.find((seat) => seat.rank === place) ?? {};
    return goodsList(award.map(({ tid, count }) => `${tid},${count}`).join('|'));
  }
}
