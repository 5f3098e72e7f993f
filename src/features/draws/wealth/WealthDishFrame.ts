/*
 * Shows one of three pools of the dish and plays the draws from it. A tap on a draw button goes
 * through play to the flow, which sends the request; the answer puts the prizes into the state of
 * the pool, takeWon fetches them, reveal runs the ring, and settled brings the window up to date.
 * Ten prizes take another way, as cards. The pool on show, wdtype, decides the state, the costs,
 * the notices and the ranking, so whatever reads them has to run again when it changes.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing, turnOf } from '#core/gates/standing';
import { HELD_EVENTS } from '#core/goods/held';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { HelpType } from '#core/tables/HelpType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import {
  type Button,
  type CheckBox,
  Events,
  type Label,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { checkTalismanPoint, costsOf, DishWay, isPoolRed, isPoolShown, ticketOffer } from './rules.ts';
import { WealthDishBoxFrame } from './WealthDishBoxFrame.ts';
import { type DishPrize, POOLS, type Pool, type WealthDishVO } from './WealthDishManager.ts';
import { prizesOf, TEN_CAME, type TenPrizes, WealthDishMsgProxy } from './WealthDishMsgProxy.ts';
import { WealthDishSortFrame } from './WealthDishSortFrame.ts';

const NEWS = 7;
const TEN = 10;
/**
 * Indexed by pool minus 1, like RATES.
 */
const NAMES = ['dish_pool_1', 'dish_pool_2', 'dish_pool_3'] as const;
const RATES = [HelpType.RATE_SHOW1, HelpType.RATE_SHOW2, HelpType.RATE_SHOW3] as const;
const { TYPE_WEALTHDISH, STEP_1, STEP_2, STEP_3 } = GuideConst;

/** A bronze dish under three skies. A qilin runs around its edge and stops at a prize. */
export class WealthDishFrame extends BaseUI {
  declare machine: PrizeRing;
  declare bestBtn: ToggleButton;
  declare talismanBtn: ToggleButton;
  declare searchgodBtn: ToggleButton;
  declare oneBtn: DrawButton;
  declare oneGlodBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare effctChecbox: CheckBox;
  declare records: WonRecords;
  declare previewRewSc: PreviewList;
  declare rankBtn: Button;
  declare boxBtn: Button;
  declare rateShow: Button;
  declare helpBtn: Button;
  declare closeBtn: Button;
  /** In the middle of the dish. */
  declare poolLab: Label;
  declare levelLab: Label;
  declare rankFirstLab: Label;
  declare rankFirstScorceLab: Label;
  declare rankMineLab: Label;
  declare rankMineScoreLab: Label;
  private readonly btnGroup = new ToggleButtonGroup();
  private flow!: PrizeDraw<readonly DishPrize[]>;
  /** The pool on show. */
  private wdtype: Pool = 1;
  /** The player has agreed to pay with gold, here and since his last ticket. */
  private paysGold = false;

  override initView(): void {
    this.btnGroup.frameid = UIConst.WEALTH_DISH;
    // The tabs stand in the order of POOLS, and a hidden one is added to the group as well, so
    // that selectedIndex finds the right pool.
    for (const [place, button] of this.tabs.entries()) {
      this.btnGroup.addToggleButton(button);
      showPart(button, isPoolShown(POOLS[place]));
    }
    // The choice is kept by the manager and outlives the window.
    this.effctChecbox.selected = App.wealthDish.skipTenEffect;
    showPart(this.rateShow, App.tavrelSDK.isAWY());
    showPart(this.helpBtn, App.tavrelSDK.is4399Game());
    this.updatePewRewInfo();
  }

  override initEvent(): void {
    const { oneBtn, oneGlodBtn, tenBtn } = this;
    // What was won while nobody looked is in the bag.
    for (const pool of POOLS) Object.assign(App.wealthDish.getWealthdishVO(pool) ?? {}, { records: [] });
    // The tabs go in with the draw buttons: takeWon and reveal work on the pool on show, so a
    // change of pool in the middle of a draw would make them look for the prizes in the wrong
    // place.
    this.flow = new PrizeDraw<readonly DishPrize[]>({
      view: this,
      buttons: [oneBtn.drawBtn, oneGlodBtn.drawBtn, tenBtn.drawBtn, ...this.tabs],
      event: GEvent.WEALTH_DISH_UPDATE,
      result: () => this.takeWon(),
      reveal: (won, done) => this.reveal(won, done),
      settled: () => {
        this.showPool();
        App.guide.execute(TYPE_WEALTHDISH, STEP_2, this.closeBtn);
      },
    });
    this.btnGroup.addEventListener(Events.CHANGE, () => {
      this.wdtype = POOLS[this.btnGroup.selectedIndex] ?? 1;
      // Consent to pay with gold counts for one pool only, as the costs are looked up for each
      // pool.
      this.paysGold = false;
      this.showPool();
      this.records.update();
    });
    this.effctChecbox.addEventListener(Events.CHANGE, () => {
      App.wealthDish.skipTenEffect = this.effctChecbox.selected;
    });
    this.onTap(this.rankBtn, () => App.ui.popup(null, WealthDishSortFrame, null, this.wdtype));
    this.onTap(this.boxBtn, () => App.ui.popup(null, WealthDishBoxFrame, null, this.wdtype));
    this.onTap(this.rateShow, () => this.explain(RATES[this.wdtype - 1], 'public091_1'));
    this.onTap(this.helpBtn, () => this.explain(RATES[this.wdtype - 1], 'public091_1'));
    this.listen(GEvent.WEALTH_DISH_UPDATE, () => {
      // During a draw the state is already ahead of the ring. Shown at once, it would mark the
      // prize as gone, or bring the next level, before the ring stops; settled catches up on it.
      if (!this.flow.isPlay) this.showPool();
    });
    this.listen(HELD_EVENTS, this.setBtnRedPoint);
    this.listen(GEvent.RANK_UPDATE_DATA, this.updataRankInfo);
    // A draw for ten, whose cards the player skips.
    this.listen(GEvent.WEALTH_TEN_PREVIEW, (ten: TenPrizes) => {
      // Prizes of palaces come by the same event.
      const goods = prizesOf(ten);
      if (goods.length) showPrizes(goods, UIConst.WEALTH_DISH);
    });
    // Ten cards arrive by their own message, so the flow is told here that its draw is over.
    this.listen(TEN_CAME, () => this.flow.end());
    // The key is put together anew on each call, for the pool that is on show then.
    keepNew(this, () => RankMsgProxy.getRankList(`${RankType.wealth_dish}${this.wdtype}`));
    const events = [...HELD_EVENTS, GEvent.WEALTH_DISH_UPDATE];
    dots(this, ...this.tabs.map((tab, place) => ({ on: tab, rule: () => isPoolRed(POOLS[place]), events })));
  }

  override initData(): void {
    App.wealthDish.requestData();
    for (const pool of POOLS) {
      const rank = App.rank.getData(`${RankType.wealth_dish}${pool}`);
      if (rank) this.updataRankInfo(rank);
    }
    // Opens on the first pool that is shown; findIndex gives -1 if there is none, and that becomes
    // 0.
    this.btnGroup.selectedIndex = Math.max(POOLS.findIndex(isPoolShown), 0);
    this.showPool();
    this.updateNotice();
    App.guide.execute(TYPE_WEALTHDISH, STEP_1, this.oneBtn.drawBtn);
  }

  private get tabs(): ToggleButton[] {
    return [this.bestBtn, this.talismanBtn, this.searchgodBtn];
  }

  private get state(): WealthDishVO {
    return App.wealthDish.getWealthdishVO(this.wdtype) as WealthDishVO;
  }

  /** The prizes of the present level, what was won of them, and what draws cost. */
  private showPool(): void {
    const { state, machine, wdtype } = this;
    const goods = TemplateManager.getPreviewGInfoByKey(`99_${wdtype}_${state.layer}`);
    machine.prizes = goods;
    // Places, not ids: with the first and the fourth prize won this is [0, 3].
    machine.gone = goods.flatMap(({ tid }, place) => (state.hasGetreward(tid) ? place : []));
    this.poolLab.text = Language.getString(NAMES[wdtype - 1]);
    this.levelLab.text = Language.getString('demonsuptower2', state.layer);
    this.rankMineScoreLab.text = Language.getString('funny17', state.score);
    this.updataRankInfo(App.rank.getData(`${RankType.wealth_dish}${wdtype}`));
    this.setBtnRedPoint();
  }

  private setBtnRedPoint(): void {
    const { wdtype, oneBtn } = this;
    const costs = costsOf(wdtype);
    if (!costs) return;
    const { tid, times, count, isTicket } = ticketOffer(costs);
    oneBtn.show({
      label: Language.getString(isTicket ? 'dish_ticket' : 'WealthDishFrame01', times),
      goods: `${tid},${count}`,
      draw: () => {
        const price = `${tid},${count}`;
        const draw = () => {
          // A draw by ticket takes the consent back. After the last ticket the first draw for gold
          // asks again, and those after it don't.
          this.paysGold = !isTicket;
          this.play(DishWay.TICKET, times, price);
        };
        // The button that took tickets takes gold once they are gone.
        if (isTicket || this.paysGold) draw();
        else if (canPay(price))
          Alert.show2({ text: Language.getString('dish_gold', times, count), confirmCall: draw });
      },
    });
    showDot(oneBtn.drawBtn, isTicket);
    for (const [button, often, price] of [
      [this.oneGlodBtn, 1, costs.costjade1],
      [this.tenBtn, TEN, costs.costjade10],
    ] as const) {
      const jade = `${StaticData.TID_JADE_ID},${price || -1}`;
      // A price that is missing or 0 hides the button; the -1 above only fills the text of a
      // button that nobody sees.
      showPart(button, (price ?? -1) > 0);
      button.show({
        label: Language.getString('WealthDishFrame02', often),
        goods: jade,
        // Draws for jade go without the question that gold brings.
        draw: () => this.play(DishWay.JADE, often, jade),
      });
    }
    showDot(this.rankBtn, checkTalismanPoint(wdtype));
  }

  /**
   * All draw buttons end here: the way says what is paid with, and the price is what the flow is
   * told that the draw costs.
   */
  private play(way: number, count: number, price: string): void {
    this.flow.start({
      price,
      prizes: StaticData.CHECK_BAG_SIZE,
      send: () => WealthDishMsgProxy.sendDraw(this.wdtype, way, count),
    });
  }

  /**
   * Hands over the prizes once: the list is emptied, so that a second call doesn't bring them
   * again. Undefined stands for nothing to show, and an empty array never leaves here.
   */
  private takeWon(): DishPrize[] | undefined {
    const { state } = this;
    const won = state.records;
    state.records = [];
    return won.length ? won : undefined;
  }

  /** Ten prizes come as cards, by a message of their own. */
  private reveal(won: readonly DishPrize[], done: () => void): void {
    if (won.length === TEN) {
      done();
      return;
    }
    const goods = won.flatMap(({ tid, count }) => goodsList(`${tid},${count}`));
    const { prizes } = this.machine;
    // The ring still shows the level on which the draw was made, as updates wait until it ends. A
    // prize that isn't on it gives -1 and is shown at place 0.
    const places = won.map((prize) =>
      Math.max(
        prizes.findIndex(({ tid }) => tid === prize.tid),
        0,
      ),
    );
    const seen = () => {
      done();
      showPrizes(goods, UIConst.WEALTH_DISH);
    };
    this.machine.reveal(places, seen, () => tellWon(goods));
  }

  private updateNotice(): void {
    this.records.show({
      // A function, since the lines are read again for another pool when the tab changes. A notice
      // without an id counts as TID_POINT_ID, and one piece of the goods is made just for its name
      // and colour.
      lines: () =>
        this.state.notices.slice(0, NEWS).flatMap(({ name, gid = StaticData.TID_POINT_ID }) => {
          const [goods] = goodsList(`${gid},1`);
          const colour = GoodsQuality.getColorStringByQuality(goods.quality);
          return Language.getString('wealthDish05', quoted(name), colour, goods.name);
        }),
      none: Language.getString('draw_nobody'),
      event: GEvent.WEALTH_DISH_NOTICE_UPDATE,
    });
  }

  /** What the dish gives to players of this rebirth. */
  private updatePewRewInfo(): void {
    // Rebirths past the highest level count as the highest, and a turn of 0 takes the preview of
    // step 1.
    const step = turnOf(Math.min(standing.rebirth(), MaxLevel.REVOLVE_LIFE_MAX_LEVEL)) || 1;
    const text = TemplateManager.getPreviewByKey(`100_${step}`);
    if (!text) return;
    // Both separators are cut alike, so the text may hold ids alone: 11|12,13 gives three goods
    // with an amount of 0.
    this.previewRewSc.goods = text.split(/[|,]/).flatMap((tid) => goodsList(`${tid},0`));
  }

  private updataRankInfo(rank?: RankListVO | null): void {
    // Rankings of other pools can come this way too and are dropped here, as is a missing one.
    if (rank?.type !== `${RankType.wealth_dish}${this.wdtype}`) return;
    const [first] = rank.list;
    // An order that is 0, missing or no number is replaced by the text public042.
    const order = Number(rank.order) > 0 ? Number(rank.order) : Language.getString('public042');
    this.rankFirstLab.text = Language.getString('wealthDish14', first?.name ?? '--');
    this.rankFirstScorceLab.text = Language.getString('wealthDish15', first?.score ?? '--');
    this.rankMineLab.text = Language.getString('goal16', order);
  }

  private explain(type: (typeof RATES)[number], title: 'public091_1'): void {
    App.ui.popup(null, HelpDescFrame, null, type, Language.getString(title));
  }

  override dispose(): void {
    // A second call must not run the last step of the lesson again.
    if (this.destory) return;
    App.guide.execute(TYPE_WEALTHDISH, STEP_3);
    super.dispose();
  }
}
