/*
 * Shows two rank boards, one at a time, and how long the matching prizes still count. A board is
 * set up when it is first in sight; after that its list is only asked for again through
 * askIfOlder. A change of the toggles and FUNNY_TEMP_UPDATE take the same path: switch the boards,
 * update those set up, ask, and restart the countdown.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { Events, type ToggleButton, ToggleButtonGroup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { countText } from './GroupBuyPage.ts';
import { snowUnit } from './snowUnit.ts';

const { SNOW_MAN_GROUP_RANK, SNOW_MAN_PERSONAL_RANK } = RankType;

/** A list that is younger is not asked for again. */
const AGE = 10_000;

/** Who has thrown most snow: players, and whole servers. */
export class SnowManRankView extends BaseUI {
  declare personBtn: ToggleButton;
  declare serverBtn: ToggleButton;
  declare personBoard: RankBoard;
  declare serverBoard: RankBoard;
  private readonly toggles = new ToggleButtonGroup();
  /**
   * The boards that are set up already, so that show is called once for each.
   */
  private readonly asked = new Set<RankBoard>();
  /**
   * Ends the running countdown, so that two never write the time by turns.
   */
  private stopCount?: () => void;

  override initView(): void {
    this.toggles.addToggleButton(this.personBtn);
    this.toggles.addToggleButton(this.serverBtn);
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.__changeHandler);
  }

  override initData(): void {
    this.toggles.selectedIndex = 0;
  }

  override dispose(): void {
    // The toggle group belongs to this view, so it goes with it.
    this.toggles.dispose();
    super.dispose();
  }

  private get isServers(): boolean {
    return this.toggles.selectedIndex === 1;
  }

  private __changeHandler(): void {
    const { isServers, personBoard, serverBoard } = this;
    const { snowmanLocalServerVo: players, snowmanWholeServerVo: servers } = App.funny;
    personBoard.visible = !isServers;
    serverBoard.visible = isServers;
    // The scene names the first one of the list that is in sight.
    for (const board of this.asked) board.update();
    this.ask(isServers ? serverBoard : personBoard);
    this.count(isServers ? servers : players);
  }

  private ask(board: RankBoard): void {
    const { snowmanVo } = App.funny;
    // Without the record there is no id to ask by. The board stays out of the set, so the next
    // change tries again.
    if (!snowmanVo) return;
    const type = board === this.serverBoard ? SNOW_MAN_GROUP_RANK : SNOW_MAN_PERSONAL_RANK;
    if (this.asked.has(board)) {
      const { rtime } = App.rank.getGeneralRankByType(type, snowmanVo.id) ?? {};
      askIfOlder(rtime, () => RankMsgProxy.sendGeneralRank(type), AGE - 1);
      return;
    }
    this.asked.add(board);
    const unit = snowUnit();
    const isServers = board === this.serverBoard;
    // Read at each call, as the prizes may arrive or change after the board was set up.
    const prizes = () => (isServers ? App.funny.snowmanWholeServerVo : App.funny.snowmanLocalServerVo);
    board.show(type, {
      general: true,
      activity: snowmanVo.id,
      age: AGE - 1,
      value: (score) => Language.getString('snow19', unit, countText(score)),
      // Places start at 1 and bags at 0, so place 3 takes bagList[2]. A place beyond the bags, or
      // a missing record, brings no goods.
      goods: (place) => prizes()?.bagList[place - 1]?.getGoods() ?? [],
      ...(isServers ? { own: (place, score) => ownServer(place, score, unit) } : { ownScore: true }),
    });
  }

  private count(record: FunnyVo | null): void {
    this.stopCount?.();
    // The old countdown is stopped by now, and without a record no new one starts.
    if (!record) return;
    // The last second still counts.
    this.stopCount = countdown(this, record.endTime + 1, (seconds) => {
      // Takes off the second that was added to endTime: 61 shows as 60 and 1 as 0, and then the
      // closing text follows.
      const left = () => Language.getString('question3', DateUtil.formatDateBySec4_1(seconds - 1));
      setScene(this, { time: seconds ? left() : Language.getString('public035') });
    });
  }
}

/**
 * A place of 0 is no rank, so a text stands there instead of the number.
 */
const ownServer = (place: number, score: number, unit: string): string =>
  [
    Language.getString('snow22', place || Language.getString('public042')),
    Language.getString('snow21', unit, countText(score)),
  ].join(' · ');
