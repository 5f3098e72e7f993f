/*
 * Shows two rankings as two pages of one frame. The abstract view asks for the ranking that its
 * type names, fills the gaps between places and writes the player's own place beneath; the
 * subclasses supply only the type and the row class. The frame lists both views as its pages and
 * centres itself.
 */
import { askRank } from '#core/ranks/askRank';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { PageArea } from '#widgets/base/PageArea';
import { PLAYER_RANK, SECT_RANK } from '../state/rules.ts';
import { KickFactionRankItem, KickRankingItem, type Place } from './KickRankingItem.ts';

/** One of the rankings, with the player's own place under it. */
abstract class ProvokeRankView extends BaseUI {
  declare rankList: List;
  declare myRankLab: Label;
  /**
   * The subclasses set this and row as fields, which get their values only after the base
   * constructor is done, so neither may be read there.
   */
  protected abstract readonly type: string;
  protected abstract readonly row: typeof KickRankingItem;
  private readonly rows = new ArrayCollection<Place>();

  override initView(): void {
    this.rankList.itemRenderer = this.row;
    this.rankList.dataProvider = this.rows;
  }

  override initData(): void {
    askRank(this, this.type, (rank) => {
      this.rows.replaceAll(withVacant(rank?.list ?? []));
      this.myRankLab.text = Language.getString('rank0', rank?.order || Language.getString('public042'));
    });
  }
}

class ProvokePlayerRankView extends ProvokeRankView {
  protected readonly type = PLAYER_RANK;
  protected readonly row = KickRankingItem;
}

class ProvokeSectRankView extends ProvokeRankView {
  protected readonly type = SECT_RANK;
  protected readonly row = KickFactionRankItem;
}

/** Places that nobody holds are shown, too. */
function withVacant(places: readonly Place[]): Place[] {
  // Places 1 and 3 give a length of 3, and place 2 is filled in with a score of 0 and no other
  // field, so the rows must cope with a missing name. The 0 makes an empty ranking an empty list.
  const last = Math.max(0, ...places.map(({ rank }) => rank));
  return Array.from(
    { length: last },
    (_, index) => places.find(({ rank }) => rank === index + 1) ?? ({ rank: index + 1, score: 0 } as Place),
  );
}

/** Who dares most today, alone and as a sect. */
export class ProvokeRankFrame extends PageArea {
  protected override readonly pages = [{ view: ProvokePlayerRankView }, { view: ProvokeSectRankView }];

  constructor() {
    super('ProvokeRankFrame');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
