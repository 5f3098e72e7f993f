/*
 * Draws the levels of one war order and sends the claims for them. Each draw turns the experience
 * and the paid flag in `actData` into a text, a bar and the choice of buttons, then builds the
 * track or updates it. One bag and all bags are claimed through the same proxy call with different
 * options. Without the paid line, a claim of all also opens a summary, which works on a copy taken
 * before sending.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import { bagTrack } from '#activities/bagTrack';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import type { Track } from '#widgets/goals/Track';
import { AdvancePopUi } from './AdvancePopUi.ts';
import { AdvanceShowPopUi } from './AdvanceShowPopUi.ts';
import { dueBags, levelAt, rowOf } from './activities.ts';
import { Claim, orders, Row } from './orders.ts';

/**
 * The experience a level takes; a bag without conditions needs 0.
 */
const needOf = ({ conditionList: [terms] }: FunnyBagData): number => terms?.value ?? 0;

/** The levels of a war order: raising its growth system opens them, each with a free and a paid reward. */
export class AdvanceTokenView extends ActivityPage {
  declare expLab: Label;
  declare nextLab: Label;
  declare proBar: ProgressBar;
  declare track: RewardTrack;
  declare unlockGroup: DisplayObject;
  declare unlockBtn: Button;
  declare oneKeyBtn: Button;
  declare goBtn: Button;
  /** What the track was built for. */
  private built: readonly FunnyBagData[] | undefined;

  override initEvent(): void {
    super.initEvent();
    // The record is read at the tap, not when the listener is added, so a button acts on the
    // current delivery.
    const on = (button: Button, act: (record: FunnyVo) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => this.record && act(this.record));
    on(this.oneKeyBtn, (record) => this.claimAll(record));
    on(this.unlockBtn, (record) => App.ui.popup(null, AdvancePopUi, record));
    on(this.goBtn, ({ p2 }) => TaskHelp.skip(orders[Number(p2)]?.way));
    // A single claim gets its summary by this event, a claim of all by `claimAll`.
    this.listen(GEvent.GOD_LUCK_REWARD, (bag?: FunnyBagData) => {
      if (this.record && bag) SwitchHelps.openAdvancePop(this.record, bag);
    });
  }

  protected override draw(record: FunnyVo): void {
    const { bagList, actData, p2 } = record;
    const exp = actData.p1 ?? 0;
    const isOpen = !!actData.p2;
    const isDue = dueBags(record).length > 0;
    // An unknown or absent `p2` finds no order: the scene then gets no relic, and `goBtn` stays
    // hidden.
    const order = orders[Number(p2)];
    setScene(this, { name: words(record.backname), relic: order?.relic });
    this.expLab.text = Language.getString(`advance_type_${p2 ?? 1}`, exp);
    this.showWay(record, exp);
    showPart(this.unlockGroup, !isOpen && record.isProcessing);
    showPart(this.oneKeyBtn, isDue);
    showDot(this.oneKeyBtn, isDue);
    // Claiming comes first: the way to the growth system shows only while nothing is due.
    showPart(this.goBtn, !!order && !isDue);
    // Another delivery has other bags.
    if (this.built === bagList) this.track.update();
    else this.track.show(this.levels(record));
    // Compared by identity in the next draw, so this must be the array itself and not a copy.
    this.built = bagList;
  }

  /** From the last level to the next one. */
  private showWay({ bagList }: FunnyVo, exp: number): void {
    // The free line alone gives each level once. `find` below takes the first need above the
    // experience, so the bags must come in rising order.
    const needs = bagList.filter((bag) => rowOf(bag) === Row.FREE).map(needOf);
    const next = needs.find((need) => need > exp);
    // The 0 is the start of the first level, and keeps the maximum finite while no level is
    // reached.
    const last = Math.max(0, ...needs.filter((need) => need <= exp));
    // With needs of 30, 60 and 90 and an experience of 70, the last is 60 and the next 90: the bar
    // stands at 33.3 and the label gets 10 and 30. Past the last level there is no next, and the
    // bar is full.
    this.proBar.value = next ? (100 * (exp - last)) / (next - last) : 100;
    this.nextLab.text = next ? Language.getString('public022', exp - last, next - last) : 'MAX';
  }

  private levels(record: FunnyVo): Track {
    return bagTrack(record, {
      isDue: (bag) => dueBags(record).includes(bag),
      claim: (bag) => {
        const options = { type: Claim.ONE, level: levelAt(bag), row: rowOf(bag) };
        claimBag(this, bag, { send: (id) => FunnyMsgProxy.sendReceiveReward(id, 1, options) });
      },
    });
  }

  /** Who has only the free line sees what the paid one has for the same levels. */
  private claimAll(record: FunnyVo): void {
    // The offer has row 0 and is passed over. A claim of all names the last level's bag, whether
    // that one is due or not.
    const last = record.bagList.findLast((bag) => rowOf(bag) > 0);
    if (!last) return;
    // The summary picks bags by their status, which the claim is about to change, so the bags are
    // copied here. `actData` is still shared with the record.
    const before = Object.assign(new FunnyVo(), record, { bagList: record.bagList.map((bag) => bag.copy()) });
    const goods = dueBags(record).flatMap((bag) => bag.getGoods());
    withBagRoom(goods, () => {
      const send = () => FunnyMsgProxy.sendReceiveReward(last.id, 2, { type: Claim.ALL });
      const isSent = sendOnce(this, send, GEvent.FUNNY_USER_UPDATE);
      // No summary if `sendOnce` did not send, or if the paid line is open and its bags were part
      // of the claim.
      if (isSent && !record.actData.p2) App.ui.popup(null, AdvanceShowPopUi, before);
    });
  }
}
