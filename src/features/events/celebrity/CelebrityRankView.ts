/*
 * Shows the ranking as a podium and pages behind it. `take` receives each ranking, fills the
 * podium and the player's own rank, and ends in `turnTo`, which keeps the page within bounds and
 * hands it to the inner page view. That view reads the stored ranking for itself. Taps lead to a
 * player's details or to what a place brings.
 */
import { App } from '#core/App';
import { askGeneralRank } from '#core/ranks/askRank';
import type { GeneralRank, RankVO } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type ItemEvent, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { PodiumPlace } from '#widgets/bodies/PodiumCell';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { CelebrityBoxFrame } from './CelebrityBoxFrame.ts';
import { CelebrityPlayerPopUi } from './CelebrityPlayerPopUi.ts';
import './CelebrityRank2View.ts';
import type { CelebrityRank2View } from './CelebrityRank2View.ts';
import { type FamePlace, FIRST, ON_A_PAGE, placesFrom } from './ranking.ts';

/** On the podium, which can be tapped. */
interface Star extends PodiumPlace {
  place: number;
  player?: RankVO;
}

/** Who is the most famous, from the first three on a podium to the last page. */
export class CelebrityRankView extends BaseUI {
  declare topList: List;
  declare pageView: CelebrityRank2View;
  declare prePageBtn: Button;
  declare nextPageBtn: Button;
  declare pageLab: Label;
  declare myRankLab: Label;
  declare rewardBtn: Button;
  private readonly stars = new ArrayCollection<Star>();
  /**
   * The last ranking taken; `take` compares the next one with it to notice a new leader.
   */
  private ranking: GeneralRank | null = null;
  private page = 1;

  override initView(): void {
    this.topList.dataProvider = this.stars;
  }

  override initEvent(): void {
    this.topList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      const { place, player } = item as Star;
      if (player) App.rank.showPlayerDetailsInfo(player);
      // What nobody has yet says what it asks for.
      else App.ui.popup(UIConst.CELEBRITY, CelebrityBoxFrame, place);
    });
    this.prePageBtn.addEventListener(Events.TOUCH_TAP, () => this.turnTo(this.page - 1));
    this.nextPageBtn.addEventListener(Events.TOUCH_TAP, () => this.turnTo(this.page + 1));
    this.rewardBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Without a rank of their own, players see what the first place brings.
      App.ui.popup(UIConst.CELEBRITY, CelebrityBoxFrame, this.ranking?.myrank || 1);
    });
    const { id = 0 } = App.funny.celebrityVo ?? {};
    askGeneralRank(this, RankType.CELEBRITY_RANK, (ranking) => this.take(ranking), { activity: id });
  }

  override initData(): void {
    this.turnTo(this.page);
  }

  private get pages(): number {
    // Counts by the rank of the last entry, not by the number of entries, so gaps in the ranking
    // keep their room. If ten places went on a page, a last rank of 24 behind a podium of three
    // would make ceil(21 / 10) = 3 pages. An empty ranking still has one.
    const last = this.ranking?.rank.at(-1)?.rank ?? 0;
    return Math.max(Math.ceil((last - FIRST) / ON_A_PAGE), 1);
  }

  private take(ranking: GeneralRank | null): void {
    // Must be read before the field is replaced. On the first ranking it is undefined, so opening
    // the view greets nobody.
    const before = this.ranking?.rank[0];
    this.ranking = ranking;
    const places = placesFrom(1, FIRST, ranking?.rank ?? []);
    this.stars.replaceAll(places.map(starOf));
    this.myRankLab.text = Language.getString('rank0', ranking?.myrank || '–');
    // A new ranking may have fewer pages, so the current one is brought back within them. Setting
    // it also redraws the inner page, even if the number stays the same.
    this.turnTo(this.page);
    const first = ranking?.rank[0];
    if (before && first && before.uid !== first.uid) greet(first);
  }

  private turnTo(page: number): void {
    const { pages } = this;
    this.page = Math.min(Math.max(page, 1), pages);
    this.pageView.page = this.page;
    this.pageLab.text = Language.getString('public022', this.page, pages);
    showPart(this.prePageBtn, this.page > 1);
    showPart(this.nextPageBtn, this.page < pages);
  }
}

/**
 * An empty place gets no `player`, which is how the tap handler tells it from a taken one.
 */
function starOf({ place, player }: FamePlace): Star {
  if (!player) return { place, name: Language.getString('rank10') };
  return { place, player, name: player.name, figure: figureOfPlayer(player) };
}

/** Somebody has taken the lead while the player looks on. */
function greet(player: RankVO): void {
  const text = Language.getString('celebrity_leads', player.name);
  App.ui.popup(UIConst.CELEBRITY, CelebrityPlayerPopUi, { ...player, text });
}
