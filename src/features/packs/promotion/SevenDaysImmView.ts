/*
 * Draws the points of a seven-day record against its next step, and offers the claim of all due
 * steps, the paid line or the way to the task. The track is costly in position rather than data:
 * `built` and `goesOn` decide whether it is updated where it stands or shown afresh. Claims go out
 * together, and the updates that answer them lead back to `draw`.
 */
import { ActivityPage, bestOf } from '#activities/ActivityPage';
import { claimBag, isOnSale } from '#activities/bags';
import { bagTrack } from '#activities/bagTrack';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { Scene } from '#widgets/figure/SceneView';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import { dueSteps, isRoadOver, isStep } from './activities.ts';
import { SevenDaysPaidPopUi } from './SevenDaysPaidPopUi.ts';

/** Seven days in which each step forward is rewarded, and once more for those who have paid. */
export class SevenDaysImmView extends ActivityPage {
  declare valueLab: Label;
  declare targetLab: Label;
  declare proBar: ProgressBar;
  declare track: RewardTrack;
  declare unlockGroup: DisplayObject;
  declare unlockBtn: Button;
  declare onyKeyBtn: Button;
  declare goBtn: Button;
  declare doneLab: DisplayObject;
  /** What the track was built for. */
  private built: readonly FunnyBagData[] | undefined;
  /** Once all is claimed the track goes on to what comes next. */
  private goesOn = false;

  override initEvent(): void {
    super.initEvent();
    // Reads the record at the tap, so a handler acts on the latest one and does nothing while
    // there is none.
    const on = (button: Button, act: (record: FunnyVo) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => this.record && act(this.record));
    on(this.onyKeyBtn, (record) => {
      if (passes(gate(() => record.isExist, 'public035'))) this.claimAll(dueSteps(record));
    });
    on(this.unlockBtn, (record) => App.ui.popup(null, SevenDaysPaidPopUi, record));
    on(this.goBtn, ({ p1 }) => TaskHelp.skip(p1));
  }

  /** The name on its tab is short for that of the frame. */
  protected override promiseOf(record: FunnyVo): Scene {
    const prize = bestOf(record.bagList);
    return prize ? { name: '', prize } : super.promiseOf(record);
  }

  protected override draw(record: FunnyVo): void {
    const { bagList, actData, isExpired } = record;
    const points = actData.p1 ?? 0;
    const needs = bagList.filter(isStep).map(({ totalFinish }) => totalFinish);
    // Takes the first need above the points in the order of the bags. Steps of the free and the
    // paid line both count, and a need that appears in both does no harm.
    const next = needs.find((need) => need > points);
    const offer = bagList.find((bag) => !isStep(bag));
    const isDue = dueSteps(record).length > 0;
    this.valueLab.text = Language.getString('s_days_imm_0', points);
    this.targetLab.text = next ? Language.getString('public022', points, next) : 'MAX';
    // With 30 points and a next need of 50 the bar stands at 60. The next need is above the
    // points, which are at least 0, so it cannot be a zero divisor.
    this.proBar.value = next ? (100 * points) / next : 100;
    showPart(this.unlockGroup, !!offer && isOnSale(offer) && offer.status !== BagStatus.DONE);
    showPart(this.onyKeyBtn, isDue);
    showDot(this.onyKeyBtn, isDue);
    // Leads on only if nothing waits to be claimed and points can still be earned: a need is left,
    // the time runs, and chapters remain if it counts those.
    showPart(this.goBtn, !isDue && !!next && !isExpired && !isRoadOver(record));
    showPart(this.doneLab, !isDue && !next);
    // Another delivery has other bags.
    if (this.built === bagList && (isDue || !this.goesOn)) this.track.update();
    else {
      const isWaiting = ({ status }: FunnyBagData) => status === BagStatus.CLAIMABLE;
      this.track.show(bagTrack(record, { isDue: isWaiting, claim: (bag) => claimBag(this, bag) }));
    }
    // Kept by identity: a new array means a new delivery, even with equal bags.
    this.built = bagList;
    // Comes after the track was handled, as the drawing in which nothing is due any more still
    // needs the flag to show the track afresh.
    this.goesOn &&= isDue;
  }

  private claimAll(steps: readonly FunnyBagData[]): void {
    // While steps are still due, drawings of the same bags only update the track. The first one
    // with none left shows it again, and the flag falls.
    this.goesOn = true;
    const send = () => {
      for (const { id } of steps) FunnyMsgProxy.sendReceiveReward(id);
    };
    // Room is checked once for the goods of all steps, before the first message leaves.
    const goods = steps.flatMap((bag) => bag.getGoods());
    withBagRoom(goods, () => void sendOnce(this, send, GEvent.FUNNY_USER_UPDATE));
  }
}
