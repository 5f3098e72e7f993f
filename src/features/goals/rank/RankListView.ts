/*
 * Fills one tab of the rank screen from what App.rank holds for the chosen list. preData picks the
 * list, and an update event for the same type draws it again; both go through initData, which
 * renews the first place, the rows and the player's own line. The button gathers a comparison
 * across the lists and hands it to RankAlert, or shows a tip when there is nothing to compare.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import type { RankListVO, RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { type Comparison, RankAlert } from './RankAlert.ts';
import type { RankEntry } from './RankItemRenderer.ts';
import './RankItemRenderer.ts';
import { RANK_LISTS, type RankList } from './rankLists.ts';

/** One ranking: its first place in full dress, all others, and the player's own. */
export class RankListView extends BaseUI {
  declare firstPlace: FirstPlace;
  declare rankList: List;
  declare myRankLab: Label;
  declare myValueLab: Label;
  declare rankBtn: Button;
  private shown: RankList = RANK_LISTS[0];
  private readonly entries = new ArrayCollection<RankEntry>();

  override preData(list?: unknown): void {
    this.shown = list as RankList;
    this.initData();
  }

  override initView(): void {
    this.rankList.dataProvider = this.entries;
  }

  override initEvent(): void {
    // An update for another ranking is ignored, so it can't redraw the list in view.
    this.listen(
      GEvent.RANK_UPDATE_DATA,
      ({ type }: RankListVO) => type === this.shown.type && this.initData(),
    );
    this.rankBtn.addEventListener(Events.TOUCH_TAP, this.__compareHandler, this);
  }

  override initData(): void {
    // Before initFinish is set, a list chosen by preData is remembered in `shown` but not drawn.
    if (!this.initFinish) return;
    const { list: players = [], order, score = 0 } = App.rank.getData(this.shown.type) ?? {};
    this.showFirst(players[0]);
    // Ranks may have gaps, so the highest rank sets the number of rows. Ranks 1 and 3 make three
    // rows, the second vacant. The leading 0 keeps an empty list from giving -Infinity.
    const places = Math.max(0, ...players.map(({ rank }) => rank));
    this.entries.replaceAll(
      Array.from({ length: places }, (_, index): RankEntry => {
        const player = players.find(({ rank }) => rank === index + 1);
        return { place: index + 1, player, value: player && this.worthOf(player.score) };
      }),
    );
    // An order of 0 or none counts as not ranked, and the score is then left blank as well.
    this.myRankLab.text = order ? Language.getString('rank0', order) : Language.getString('public042');
    this.myValueLab.text = order ? this.worthOf(score) : '';
  }

  private worthOf(score: number): string {
    return Language.getString(this.shown.counts, NumberUtil.grouped(score));
  }

  private showFirst(player?: RankVO): void {
    const { type, title, companion } = this.shown;
    // Stays empty if the list has no companion or nobody leads it; then the suffix below isn't
    // added either.
    const look = companion && player?.[companion];
    this.firstPlace.show({
      player,
      value: player && this.worthOf(player.score),
      title,
      note: title && type !== RankType.rank_arena ? Language.getString('rank9') : '',
      companion: look && `${look}${StaticData.SEX_BOY}`,
    });
  }

  private __compareHandler(): void {
    const rows = comparisons();
    if (rows.length) App.ui.popup(UIConst.RANK, RankAlert, rows);
    else msgTip(Language.getString('list_empty'));
  }
}

/** The player beside the first one of every list that has come so far; whoever leads beside the second one. */
function comparisons(): Comparison[] {
  return RANK_LISTS.flatMap(({ type, label, sign }) => {
    const { list = [], score = 0 } = App.rank.getData(type) ?? {};
    // The ids are compared as strings, since one may be a number and the other text. A list
    // without another player is dropped by the empty array.
    const first = list.find(({ uid }) => String(uid) !== String(App.playerVo.uid));
    if (!first) return [];
    return {
      desc: Language.getString(label),
      iconImg: `icons/tab/${sign}.png`,
      myname: App.playerVo.name,
      rankData: score,
      oname: first.name,
      otherData: first.score,
    };
  });
}
