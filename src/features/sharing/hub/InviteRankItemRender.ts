import { goodsList } from '#core/data/goodsList';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import { awardOf } from './records.ts';

/** A place of the ranking, with what it brings: its position in the list, "|", and the goods. */
export type InviteEntry = Partial<RankVO> & Pick<RankVO, 'rank'> & { awardInfo?: string };

/** Who has invited how many friends, and what that brings. */
export class InviteRankItemRender extends RankRow<InviteEntry> {
  protected override lookOf({ rank, uid, name, score = 0, awardInfo }: InviteEntry): RankPlace {
    return {
      place: rank,
      player: { uid, name: name || '--' },
      value: Language.getString('share_count', score),
      goods: goodsList(awardOf(awardInfo)?.goods),
    };
  }

  protected override medalOf(place: number): string {
    return `widget_json.widget_icon_rank${place}_png`;
  }
}
