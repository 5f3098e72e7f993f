import type { RankedPlayer } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import type { HeadCell } from '#widgets/base/HeadCell';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

/** A place of one of the rankings of the mines, vacant while nobody is as good. */
export interface MineRank {
  rankType: string;
  place: number;
  entry?: RankedPlayer;
}

const ROOM = 190;

export class DragonRankItem extends RankRow<MineRank> {
  declare headCell: HeadCell;
  protected override readonly nameRoom = ROOM;

  protected override lookOf({ place, entry }: MineRank): RankPlace {
    return { place, player: entry, value: entry && Language.getString('dragoncraft23', entry.score ?? 0) };
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data) this.headCell.showPlayer(this.data.entry);
  }
}
