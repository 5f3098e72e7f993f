/*
 * Lets the player open strongboxes, either once a day for jade or with keys, one or ten at a time.
 * All three buttons go through one `PrizeDraw`, which sends the request and takes the answer from
 * HIJACKING_DRAW. That event also renews the jade button, because the same server message says
 * whether the daily draw is left. What was won is shown after a short scene of opening, and only
 * then is the draw reported as done.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { amountsOf, enough } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { Label } from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { HijackingMsgProxy } from './HijackingMsgProxy.ts';
import { DrawKind } from './rules.ts';

/**
 * The bare form in which the server names prizes; `reveal` gets them as `GoodsInfo`.
 */
type Won = readonly { tid: number; count: number }[];

/** The lid stands open for so long, before all see what lay below it. */
const OPENING = 700;

/** The strongboxes of the caravans: a key opens one, and once a day jade does. */
export class HijackingGoodsView extends BaseUI {
  declare drawEnableNum: Label;
  declare previewList1: PreviewList;
  declare previewList2: PreviewList;
  declare drawBtn1: DrawButton;
  declare drawBtn2: DrawButton;
  declare drawBtn3: DrawButton;
  private luck!: PrizeDraw<Won>;

  override initView(): void {
    for (const [list, key] of [
      [this.previewList1, ConfigConst.HIJACKING_ARTIFACT_ITEM_1],
      [this.previewList2, ConfigConst.HIJACKING_ARTIFACT_ITEM_2],
    ] as const) {
      list.rolling = true;
      list.previewKey = key;
    }
  }

  override initEvent(): void {
    const buttons = [this.drawBtn1, this.drawBtn2, this.drawBtn3].map(({ drawBtn }) => drawBtn);
    // Has to exist before a button is pressed, since the `draw` callbacks set in `initData` and
    // `updateView` start it.
    this.luck = new PrizeDraw<Won>({
      view: this,
      buttons,
      event: GEvent.HIJACKING_DRAW,
      // HIJACKING_DRAW also comes without prizes, when the server only reports the state of the
      // daily draw. The result is undefined then.
      result: (won?: Won) => won,
      reveal: (won, done) =>
        this.reveal(
          won.flatMap(({ tid, count }) => goodsList(`${tid},${count}`)),
          done,
        ),
    });
    // Returns a rule, not an answer, so that the goods are counted anew each time the rule is
    // asked.
    const holds = (config: string) => () => enough(costOf(config));
    const events = [GEvent.GOODS_UPDATE];
    // The jade button gets no dot here; only the two key buttons do.
    dots(
      this,
      { on: this.drawBtn2.drawBtn, rule: holds(ConfigConst.HIJACKING_COST_1), events },
      { on: this.drawBtn3.drawBtn, rule: holds(ConfigConst.HIJACKING_COST_10), events },
    );
    this.listen([GEvent.HIJACKING_DRAW, GEvent.GOODS_UPDATE], this.updateView);
  }

  override initData(): void {
    setScene(this, {
      name: Language.getString('hj_8'),
      note: Language.getString('hijack_box_note'),
      relic: 'strongbox',
    });
    // The key buttons are filled once, for their label and price don't depend on the day. The jade
    // button changes with the daily draw and is left to `updateView`.
    const { HIJACKING_COST_1, HIJACKING_COST_10 } = ConfigConst;
    const label = Language.getString('hj_6');
    for (const [button, config, count] of [
      [this.drawBtn2, HIJACKING_COST_1, 1],
      [this.drawBtn3, HIJACKING_COST_10, 10],
    ] as const)
      button.show({
        label: count > 1 ? Language.getString('hijack_ten') : label,
        goods: costOf(config),
        draw: (price) =>
          this.luck.start({ price, send: () => HijackingMsgProxy.hijackingDraw(DrawKind.GOODS, count) }),
      });
    this.updateView();
  }

  private updateView(): void {
    // Despite its name, true means that today's jade draw is still to be had: the label then
    // counts 1, otherwise 0, and the button waits.
    const isLeft = App.hijacking.isFirstPurchaseToday;
    this.drawEnableNum.text = Language.getString('hj_21', isLeft ? 1 : 0);
    this.drawBtn1.show({
      label: Language.getString('hj_6'),
      goods: costOf(ConfigConst.HIJACKING_JADE),
      waits: !isLeft,
      draw: () => this.drawByJade(),
    });
  }

  private drawByJade(): void {
    const price = costOf(ConfigConst.HIJACKING_JADE);
    // The daily limit is checked before the price, so a player who has already drawn isn't sent
    // off to buy jade for nothing.
    if (!App.hijacking.isFirstPurchaseToday) msgTip(Language.getString('hj_29'));
    else if (!enough(price)) {
      // Where payment is hidden on iOS, the player gets another text and the recharge screen stays
      // closed.
      const mayPay = !WxGameUtil.isHideInIOS();
      msgTip(Language.getString(mayPay ? 'hj_30' : 'public017'));
      if (mayPay) SwitchHelps.openRecharge();
    } else this.luck.start({ price, send: () => HijackingMsgProxy.hijackingDraw(DrawKind.JADE, 1) });
  }

  /**
   * Swaps the relic for the opening, waits 700 milliseconds, then shows the prizes and puts the
   * strongbox back. `done` comes last, so the draw isn't over before its prizes are on screen.
   */
  private reveal(won: readonly GoodsInfo[], done: () => void): void {
    setScene(this, { relic: 'pouring-chalice' });
    later(this, OPENING, () => {
      showPrizes(won, UIConst.HIJACKING);
      setScene(this, { relic: 'strongbox' });
      done();
    });
  }
}

const costOf = (config: string) => amountsOf(TemplateManager.getConfigValue(config));
