/*
 * Draws one place in the ranking of givers, held or vacant. The base row asks lookOf for what to
 * show, and dataChanged then adds the background and, for a vacant place, the score it asks for.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image } from '#engine';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import { charmSending } from './activities.ts';
import { type CharmEntry, CharmList } from './records.ts';

/**
 * Places 1 to 3 have backgrounds of their own, and the rest share the fourth.
 */
const METALS = 3;

/** A place among those who give: who holds it or what it asks for, and what it brings. A tap on the name shows the card. */
export class CharmSendRankItem extends RankRow<CharmEntry> {
  declare bgImg: Image;
  declare nameBtn: Button;

  override initEvent(): void {
    super.initEvent();
    this.nameBtn.addEventListener(
      Events.TOUCH_TAP,
      () => this.data && App.rank.showPlayerDetailsInfo(this.data),
    );
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  /**
   * An entry without a name yields no player, a missing score counts as 0, and empty slots in
   * award are dropped before goods are made of them.
   */
  protected override lookOf({ rank, uid, name, score = 0, award = [] }: CharmEntry): RankPlace {
    return {
      place: rank,
      player: name ? { uid, name } : undefined,
      value: Language.getString('511', score),
      goods: award.filter(Boolean).map(({ tid, count }) => goodsOf(tid, count)),
    };
  }

  protected override medalOf(place: number): string {
    return `widget_json.widget_icon_rank${place}_png`;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    // A place can't be chosen.
    this.skinState ??= 'free';
    const { rank, name } = this.data;
    // Place 2 gives sendbg2, while place 7 is capped to sendbg4.
    this.bgImg.source = `charmrank_json.charmrank_sendbg${Math.min(rank, METALS + 1)}_png`;
    if (name) return;
    // Needs the type of the sending activity, as the other ranking has scores of its own.
    const need = App.charm.getRankScore(rank, CharmList.MAIN, charmSending.type);
    this.valueLab.textFlow = Language.getFlow('charm30', Color.B_S, need, '');
  }
}
