/*
 * Shows a ring of pods that are drawn one at a time, with a list of seeds earned by recharging
 * below it. A tap starts the PrizeDraw, which sends the request and waits for a state event that
 * carries levels; the bag ids in it are turned into places for the machine to reveal. Records that
 * arrive in the meantime refresh prizes and rows, but the picked pods wait until the draw has
 * settled. Draws and seed claims share one request and differ in its second number.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { moneyText } from '#activities/BagRow';
import { wayToPay } from '#activities/bags';
import { drawTimes } from '#activities/draws/DrawPage';
import { DrawNews } from '#activities/draws/DrawRules';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { heldCount } from '#core/goods/held';
import type { RewardStep } from '#core/growth/rewardSteps';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { dots } from '#widgets/base/dots';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { FRAME, seedSteps } from './activities.ts';
import { SEED } from './goods.ts';

/** A draw, and a seed for recharging, are asked for by the same request: 0, or the number of the row. */
const DRAW = 0;

/**
 * A reward step together with its record, from which the row reads the recharge and the id to
 * claim with.
 */
interface SeedRow extends RewardStep {
  activity: FunnyVo;
}

/** A stalk up which a rabbit hops. Where it stops, the pod is picked for good. */
export class GoldBeanLuckyView extends ActivityPage {
  declare machine: PrizeRing;
  declare luckyBtn: DrawButton;
  declare itemList: List;
  protected override readonly time = PageTime.DRAW;
  private readonly itemData = new ArrayCollection<SeedRow>();
  private flow!: PrizeDraw<number[]>;

  override initView(): void {
    super.initView();
    // Set as a class here, so this renderer needs no registered name.
    this.itemList.itemRenderer = GoldBeanLuckyItem;
    this.itemList.dataProvider = this.itemData;
  }

  override initEvent(): void {
    super.initEvent();
    const { luckyBtn, machine } = this;
    const { goldBeanData } = App.funny;
    // Takes away levels left from before the view opened, so that they are not shown as the result
    // of the next draw.
    goldBeanData.takeLevels();
    this.flow = new PrizeDraw({
      view: this,
      buttons: [luckyBtn.drawBtn],
      event: GEvent.RECHARGE_TURNTABLE_UPDATE,
      // The event comes for other news too. Anything but a state with levels yields undefined, and
      // the draw goes on waiting.
      result: (kind: number) =>
        kind === DrawNews.STATE && goldBeanData.levels.length ? goldBeanData.takeLevels() : undefined,
      reveal: (bags, done) => {
        const all = (this.record?.bagList ?? []).map(({ id }) => id);
        // The result names bags by id, but the machine counts places. With the ids 11, 12 and 13,
        // a result of 13 is place 2. An unknown id gives -1 and adds no goods.
        const places = bags.map((bag) => all.indexOf(bag));
        const goods = places.flatMap((place) => machine.prizes[place] ?? []);
        // The draw is reported as done before the prizes open.
        const seen = () => {
          done();
          showPrizes(goods, FRAME);
        };
        machine.reveal(places, seen, () => tellWon(goods));
      },
      // Catches up on the picked pods that draw held back during the play.
      settled: () => this.showPicked(),
    });
    luckyBtn.show({
      label: Language.getString('funny10', 1),
      goods: `${SEED},1`,
      // Without a record there are no gates.
      draw: (price) =>
        this.flow.start({
          gates: this.record ? drawTimes(this.record) : [],
          price,
          prizes: StaticData.CHECK_BAG_SIZE,
          // DRAW is 0, and rows send their index plus one, so no row can be mistaken for a draw.
          send: () => PlayerMsgProxy.sendArchery(this.record?.bagList[0].id ?? 0, DRAW),
        }),
    });
    // Reads the record at each check rather than keeping one, and needs both a running activity
    // and at least one seed.
    const rule = () => !!App.funny.goldBeanLucky?.isProcessing && heldCount(SEED) > 0;
    dots(this, { on: luckyBtn.drawBtn, rule, events: [GEvent.GOODS_UPDATE, GEvent.FUNNY_USER_UPDATE] });
  }

  override initData(): void {
    this.funnyData = App.funny.goldBeanLucky;
  }

  protected override draw(record: FunnyVo): void {
    this.machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    // A record may already count the new pod as picked while the rabbit still hops. Showing it
    // then would give the result away.
    if (!this.flow.isPlay) this.showPicked();
    const rows = seedSteps(record).steps.map((step) => ({ ...step, activity: record }));
    // What can be claimed comes first and what is claimed last. Sorting is stable, so steps in the
    // same state keep their order.
    const order = ['claimable', 'open', 'claimed'];
    this.itemData.replaceAll(rows.sort((a, b) => order.indexOf(a.state) - order.indexOf(b.state)));
  }

  private showPicked(): void {
    const { record, machine } = this;
    // The places of the pods that are gone, either because the bag is exhausted or because its p1
    // is 1. If bags 0 and 3 are picked, this is [0, 3].
    machine.gone = (record?.bagList ?? []).flatMap((bag, place) =>
      bag.isExhausted || Number(bag.p1) === 1 ? place : [],
    );
  }
}

/** A seed for so much recharge. */
class GoldBeanLuckyItem extends ClaimRow<SeedRow | undefined> {
  /**
   * The base class has to run first, or it could write the progress text again after it was
   * cleared.
   */
  override dataChanged(): void {
    super.dataChanged();
    // The title has these numbers as money.
    if (this.initFinish) this.proLab.text = '';
  }

  protected override get goal(): Goal | undefined {
    const { data } = this;
    if (!data) return undefined;
    const { activity, need, index, state } = data;
    // A missing amount, or one that is no number, counts as 0.
    const has = Number(activity.actData.p1) || 0;
    const colour = state === 'open' ? Color.C_S : Color.B_S;
    // Progress stops at the need: with 30 of 20 the bar has 20, while the title still tells 30.
    return {
      title: Language.getString('goldBean_1', moneyText(need), colour, moneyText(has), moneyText(need)),
      progress: Math.min(has, need),
      target: need,
      claimed: state === 'claimed',
      goods: goodsList(`${activity.p1},1`),
      // The id is that of the first bag for each row; the index plus one says which seed is meant.
      // The first row thus sends 1.
      claim: (row) =>
        void sendOnce(
          row,
          () => PlayerMsgProxy.sendArchery(activity.bagList[0].id, index + 1),
          GEvent.FUNNY_USER_UPDATE,
          { isQuick: true },
        ),
      go: wayToPay(activity),
    };
  }
}
