/*
 * Shows when ships may fight, how many fights are left, the own ship and this week's ranking, and
 * leads to the search and the reports. The manager and the ship's state hold the data; the view
 * redraws from them on their events and on the heartbeat, which keeps the countdown running. The
 * ranking arrives separately through askRank and is asked for again after a fight has been used
 * up.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { askRank } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import { BattleshipMatchPopUi } from './BattleshipMatchPopUi.ts';
import { fightHours, isFightTime } from './dots.ts';
import { shipOf } from './rules.ts';
import './parts.ts';

/** The hours of the fights, the way into one, and how the families stand in this week. */
export class BattleshipView extends BaseUI {
  declare timeLab: Label;
  declare countLab: Label;
  declare ownLab: Label;
  declare reportBtn: Button;
  declare matchBtn: Button;
  declare rankList: List;
  private readonly places = new ArrayCollection<RankVO>([]);
  /**
   * The count of fights last seen, against which askAnew notices that one has been used.
   */
  private fights = 0;

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.matchBtn.addEventListener(Events.TOUCH_TAP, this.__matchHandler, this);
    this.reportBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.BATTLESHIP, 'BattleshipReportPopUi'),
    );
    this.listen(GEvent.BATTLESHIP_UPDATE, this.askAnew);
    this.listen([GEvent.BATTLESHIP_UPDATE, GEvent.FAMILY_WAR_SHIP_INFO, KsEvent.HEARTBEAT], this.update);
    askRank(this, RankType.FAMILY_WAR_RANK_CUR, (rank) => {
      // The list keeps the same collection that initView gave it; only the contents change.
      this.places.replaceAll(rank?.list ?? []);
      // A place of 0 or none at all falls back to a text.
      const place = rank?.order || Language.getString('public042');
      this.ownLab.text = Language.getString('ship_own_place', place, rank?.score ?? 0);
    });
  }

  override initData(): void {
    // Must be set before the first update event, or askAnew would compare with a stale count.
    this.fights = App.battleahip.atk_count;
    this.update();
  }

  /** An officer has sent the ship into a fight. */
  private askAnew(): void {
    const { atk_count } = App.battleahip;
    // Only a falling count means a fight: from 3 to 2 asks for the ranking, while from 0 to 5
    // merely stores the new number.
    if (atk_count < this.fights) RankMsgProxy.getRankList(RankType.FAMILY_WAR_RANK_CUR);
    this.fights = atk_count;
  }

  private update(): void {
    const { atk_count, close_time } = App.battleahip;
    const now = App.clock.serverSecond;
    const { start = 0, end = 0 } = fightHours() ?? {};
    const isOn = isFightTime();
    // While fights are on, this counts down to close_time, or to the planned end where that is 0.
    // Otherwise it counts to the start, and to tomorrow's once today's has passed: with start 1000
    // and now 5000 it is DAY_SECONDS less 4000.
    const left = isOn ? (close_time || end) - now : start - now + (start < now ? DAY_SECONDS : 0);
    // The clamp keeps a closing second that has already passed from showing as a negative time.
    const text = DateUtil.format1(Math.max(0, left));
    this.timeLab.text = Language.getString(isOn ? 'ship_until' : 'ship_from', text);
    this.countLab.text = Language.getString('ship_fights', atk_count);
    const { grade } = App.family.shipInfo;
    setScene(this, { relic: shipOf(grade).model, scale: 1.2 });
    showDue(this.matchBtn, RedPointUtils.checkBattleshipRed());
  }

  private __matchHandler(): void {
    const { family, battleahip } = App;
    // Each gate pairs a condition with the key of a text. Office, ship, a crew at the cannons, the
    // hour and a fight left are all needed, and the search popup is built only then, since its
    // constructor notes the current count.
    const open = passes(
      gate(() => family.isPower, 'familywarship7'),
      gate(() => family.shipInfo.grade > 0, 'familywarship3'),
      gate(() => battleahip.getIsBattleshipAtk(), 'ship_no_crew'),
      gate(isFightTime, 'ship_closed'),
      gate(() => battleahip.atk_count > 0, 'ship_no_fights'),
    );
    if (open) new BattleshipMatchPopUi().show();
  }
}
