import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GApp } from '#core/GApp';
import { msgTip } from '#core/globals';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';

/** How long a ranking is new. */
const AGE = 5000;

/** Who has drawn most in a draw. It opens with the id and the type of its activity. */
export class LuckyDrawRankFrame extends PopUI {
  declare board: RankBoard;
  declare descLab: Label;
  declare scoreTxt: Label;
  declare refreshBtn: Button;
  private readonly currType = RankType.lucky_turntable_rank;
  private funnyType = 0;

  constructor() {
    super('LuckyDrawRankFrame');
  }

  override preData(_funnyId?: unknown, funnyType?: unknown): void {
    this.funnyType = Number(funnyType) || 0;
    if (this.initFinish) this.initData();
  }

  override initEvent(): void {
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, () => {
      const left = AGE - (GApp.timer - this.received);
      if (!this.refresh()) msgTip(Language.getString('funny69', Math.floor(left / 1000)));
    });
    this.listen(GEvent.GENERAL_RANK_UPDATE, this.showScore);
    this.board.show(this.currType, {
      ...{ general: true, age: AGE - 1 },
      value: (score) => Language.getString('funny67', score),
      goods: (place) => this.prizeOf(place),
    });
  }

  override initData(): void {
    const least = App.funny.getMinScoreByFunnyType(this.funnyType);
    this.descLab.text = Language.getString('funny16_1', least);
    this.showScore();
  }

  private showScore(): void {
    const { myscore = 0 } = App.rank.getGeneralRankByType(this.currType) ?? {};
    this.scoreTxt.text = Language.getString('funny67', myscore);
  }

  private get received(): number {
    return App.rank.getGeneralRankByType(this.currType)?.rtime ?? Number.NEGATIVE_INFINITY;
  }

  /** Answers whether it was time for that. */
  private refresh(): boolean {
    return askIfOlder(this.received, () => RankMsgProxy.sendGeneralRank(this.currType), AGE - 1);
  }

  private prizeOf(place: number) {
    const { rank = [] } = App.rank.getGeneralRankByType(this.currType) ?? {};
    const { award = [] } = rank.find((seat) => seat.rank === place) ?? {};
    return goodsList(award.map(({ tid, count }) => `${tid},${count}`).join('|'));
  }
}
