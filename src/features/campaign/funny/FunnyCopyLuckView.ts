/*
 * Shows the current layer of the lottery and runs its draws. A tap goes through play, which checks
 * the gates, keeps copies of the layer and starts the PrizeDraw; the answer brings the ids of the
 * bags that were hit, and reveal lets the light run over the copies before it shows the new state.
 * Updates of the activity that arrive meanwhile are only noted in isAuto and drawn when the draw
 * has settled. Token counts are refreshed at once, as they don't touch the cells.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { heldCount } from '#core/goods/held';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { layerBags } from './dots.ts';
import type { LuckCell } from './FunnyCopyLuckCell.ts';
import { drawsLeft, isGreat, lottery } from './rules.ts';

/** The light passes so many cells before it stays, each for so many milliseconds. */
const STEPS = 15;
const STEP = 70;

const isOn = gate(() => !!App.funny.funnyCopyLuck?.isExist, 'auction14');

/** A lottery in layers: what is won is gone, and the next layer opens when this one is empty. */
export class FunnyCopyLuckView extends BaseUI {
  declare awardList: List;
  declare bigList: PreviewList;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare refreshBtn: Button;
  private readonly cells = new ArrayCollection<LuckCell>();
  /** The layer as it was when the draw began. */
  private lastPlayBagInfo: readonly FunnyBagData[] = [];
  /**
   * An update came during a draw, so the view still owes a redraw when it settles.
   */
  private isAuto = false;
  private luck!: PrizeDraw<number[]>;

  override initView(): void {
    this.awardList.dataProvider = this.cells;
  }

  override initEvent(): void {
    this.luck = new PrizeDraw<number[]>({
      view: this,
      buttons: [this.refreshBtn],
      event: GEvent.FUNNY_COPY_LUCK_RETURN,
      reveal: (won, done) => this.reveal(won, done),
      settled: () => {
        if (this.isAuto) this.updataView();
        this.isAuto = false;
      },
    });
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, this.refresh, this);
    this.listen([GEvent.FUNNY_COPY_LUCK_COST, GEvent.GOODS_UPDATE], this.costItemUpdate);
    // Drawing at once would put the new counts into the cells and wipe out the running light.
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], () => {
      if (this.luck.isPlay) this.isAuto = true;
      else this.updataView();
    });
  }

  override initData(): void {
    const { tid, cost, refresh } = lottery();
    // Ten draws cost ten times one, without a discount: at a cost of 3 the buttons ask for 3 and
    // 30 of the token.
    for (const [button, count, key] of [
      [this.oneBtn, 1, 'cs_10'],
      [this.tenBtn, 10, 'cs_11'],
    ] as const)
      button.show({
        label: Language.getString(key),
        goods: `${tid},${cost * count}`,
        draw: () => this.play(count),
      });
    this.refreshBtn.label = Language.getString('raids_refresh', refresh);
    this.updataView();
  }

  private updataView(): void {
    // The list of great prizes is taken from the whole bagList, the cells below only from what
    // layerBags returns.
    const all = App.funny.funnyCopyLuck?.bagList ?? [];
    this.bigList.goods = all.filter(isGreat).map((bag) => bag.getGoods()[0]);
    this.showCells(layerBags());
    this.costItemUpdate();
  }

  /**
   * The numbers in lit are ids of bags, not positions. What is left is the total less what was
   * taken, so 5 with 2 taken leaves 3.
   */
  private showCells(bags: readonly FunnyBagData[], lit: readonly number[] = []): void {
    this.cells.replaceAll(
      bags.map((bag): LuckCell => {
        const { id, haveGet, totalGet } = bag;
        return {
          goods: bag.getGoods()[0],
          left: totalGet - haveGet,
          great: isGreat(bag),
          lit: lit.includes(id),
        };
      }),
    );
  }

  private costItemUpdate(): void {
    setScene(this, {
      name: Language.getString('raids_layer', Number(App.funny.funnyCopyLuck?.p2) || 1),
      note: Language.getString('raids_tokens'),
      value: heldCount(lottery().tid),
      relic: 'chest',
    });
  }

  /**
   * A draw needs as many prizes left in the layer as it takes: with 7 left, one draw passes and
   * ten are refused before any token is counted.
   */
  private play(count: 1 | 10): void {
    const { tid, cost } = lottery();
    const bags = layerBags();
    const mayDraw = passes(
      isOn,
      gate(() => !this.luck.isPlay, 'holidayFunny11'),
      gate(() => drawsLeft(bags) >= count, 'funny_copy14', count),
      gate(() => heldCount(tid) >= cost * count, 'public015'),
    );
    if (!mayDraw) return;
    // Copied before the request goes out, because reveal needs the bags of this layer even if the
    // answer has already changed the list.
    this.lastPlayBagInfo = bags.map((bag) => bag.copy());
    this.luck.start({
      prizes: bags.flatMap((bag) => bag.getGoods()),
      send: () => PlayerMsgProxy.sendFunnyCopyLuck(count, bags[0].id),
    });
  }

  /** The light runs through the prizes and stays on what was won. */
  private reveal(won: readonly number[], done: () => void): void {
    const bags = this.lastPlayBagInfo;
    // Steps 0 to 14 light one cell each, about a second in all. The remainder leads back to the
    // start: with 8 cells, step 8 lights the first again. An empty layer gives no id, and so no
    // light.
    const run = (step: number) => {
      if (step < STEPS) {
        this.showCells(bags, [bags[step % bags.length]?.id]);
        later(this, STEP, () => run(step + 1));
        return;
      }
      // Settling may redraw the cells without any light, so done comes before the winners are lit.
      done();
      // Looked up in the kept layer, since the current one may no longer hold these bags. An id
      // that occurs twice brings its goods twice, and an unknown one brings nothing.
      const goods = won.flatMap((id) => bags.find((bag) => bag.id === id)?.rewardList[0] ?? []);
      this.showCells(layerBags(), won);
      App.goods.showWon(goods.map(({ tempId, count }) => ({ tid: tempId, count })));
    };
    run(0);
  }

  /**
   * A layer can be refreshed once something was drawn from it, but not after a great prize has
   * been won there. Having exactly the price in fjade is enough; with less, the recharge page
   * opens instead of the question.
   */
  private refresh(): void {
    const bags = layerBags();
    const hadBigReward = bags.some((bag) => isGreat(bag) && bag.haveGet > 0);
    const mayRefresh = passes(
      isOn,
      gate(() => !this.luck.isPlay, 'holidayFunny11'),
      gate(() => !hadBigReward, 'funnyCopy24'),
      gate(() => bags.some(({ haveGet }) => haveGet > 0), 'raids_untouched'),
    );
    const { refresh } = lottery();
    if (!mayRefresh) return;
    if (App.playerVo.fjade < refresh) SwitchHelps.openRecharge();
    else
      Alert.show2({
        text: Language.getString('cs_13', refresh),
        // There is a first bag here, because the last gate passes only if some bag of the layer
        // has been drawn from.
        confirmCall: () => FunnyMsgProxy.sendReceiveReward(bags[0].id),
      });
  }
}
