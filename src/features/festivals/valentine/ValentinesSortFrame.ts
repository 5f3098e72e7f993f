/*
 * Fills the ranking popup. Opening it asks for the ranking, and the answer is joined with the
 * prize bags of the ranking activity: each bag makes a row, and whoever holds that place is laid
 * over it. The player's own place and progress go into the two labels.
 */
import { App } from '#core/App';
import { askGeneralRank } from '#core/ranks/askRank';
import type { GeneralRank } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { VALENTINES_RANK } from './activities.ts';
import { placeOf } from './board.ts';
import type { SortEntry } from './ValentinesSortItem.ts';

/** A list that is younger is not asked for again. */
const AGE = 10_000;

/** Who has come furthest. */
export class ValentinesSortFrame extends PopUI {
  declare itemList: List;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  private readonly places = new ArrayCollection<SortEntry>();

  override initView(): void {
    this.itemList.dataProvider = this.places;
  }

  override initData(): void {
    askGeneralRank(this, VALENTINES_RANK, (rank) => this.showRanking(rank), { age: AGE });
  }

  private showRanking(ranking: GeneralRank | null): void {
    const { rank = [], myrank, myscore = 0 } = ranking ?? {};
    const [record] = App.funny.valentinesSortList;
    // The bags decide how many rows there are, so free places show too, and without a ranking
    // activity the list is empty.
    this.places.replaceAll(
      (record?.bagList ?? []).map((bag, index): SortEntry => {
        const award = bag.rewardList.map(({ tempId: tid, count }) => ({ tid, count }));
        const holder = rank.find((one) => one.rank === index + 1);
        // The order matters: a holder overrides the empty defaults, while place and award override
        // the holder.
        return { name: '', score: 0, ...holder, rank: index + 1, award };
      }),
    );
    const { layer, cell } = placeOf(myscore);
    this.myRankLab.text = Language.getString('rank0', myrank || '–');
    this.myScoreLab.text = Language.getString('valentines10', layer, cell);
  }
}
