/*
 * Shows one ranking of families from what App.rank holds. On opening, the page asks for newer data
 * if the known ones are too old and at once draws what there is; the update event then draws it
 * again. Subclasses choose the ranking by type and may change the length of the list by places.
 */
import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { FamilyPlace, FamilyRank } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Label, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import './parts.ts';

/** A place of a ranking of families, and which one it is of. */
export type FamilyRankPlace = Partial<FamilyPlace> & { type: string };

const PLACES = 50;
/** Milliseconds; at the last of them it is old. */
const FRESH = 300_000 - 1;

/** One ranking of all families, and how the player's own stands. */
export abstract class FamilyRankPage extends BaseUI {
  declare rankScroller: Scroller;
  declare rankList: List;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  /**
   * Subclasses set it as a field, so it is undefined until the constructors here and above have
   * run.
   */
  protected abstract readonly type: string;
  protected readonly places: number = PLACES;
  private readonly rows = new ArrayCollection<FamilyRankPlace>([]);

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    // Pages of different types share this event. One that names another type is passed over, and
    // one without a rank redraws any page.
    this.listen(GEvent.FAMILY_TOTAL_RANK_UPDATE, (rank?: FamilyRank) => {
      if (!rank || rank.type === this.type) this.update();
    });
    keepNew(this, this.ask);
  }

  override initData(): void {
    this.ask();
    this.update();
  }

  /**
   * An arrow function, because keepNew gets it without its object.
   */
  private readonly ask = (): void => {
    const known = App.rank.getFamilyRankByType(this.type);
    askIfOlder(known?.rtime, () => RankMsgProxy.getRankList(this.type), FRESH);
  };

  private update(): void {
    const { rankList = [], rank = 0, score = 0 } = App.rank.getFamilyRankByType(this.type) ?? {};
    const { type, places } = this;
    this.rankScroller.stopAnimation();
    const taken = rankList.slice(0, places).filter(({ familyName }) => familyName);
    // The rows carry the type along, as the renderer reads from its data which ranking it belongs
    // to.
    this.rows.replaceAll(taken.map((family) => ({ ...family, type })));
    // Rank 73 reads 50+, 50 stays 50, and 0, also used without data, gives the text of public042.
    const place = rank > PLACES ? `${PLACES}+` : rank;
    this.myRankLab.text = Language.getString('rank0', place || Language.getString('public042'));
    this.myScoreLab.text = Language.getString('famrank9', NumberUtil.goodsCount(score));
  }
}
