/*
 * Lets the player pick a quality and a count, and sends both to the server to turn chips into
 * runes. Any change of choice, count or goods runs initData again, which works out the limit, the
 * price and the dot. The answer comes back as an event, upon which the results in App.rune are
 * copied into the list on screen. So the list shows what the server reported, not what was asked
 * for.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { amountsOf, enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { CostLine } from '#widgets/dialogs/CostLine';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { RuneMsgProxy } from '../core/RuneMsgProxy.ts';
import { MOST_SYNTHESES, SYNTHESES } from '../core/synthesis.ts';

/** Makes runes out of chips: the player chooses how good they are, and luck of which kind. */
export class RuneSynthesisFrame extends PopUI {
  declare titleLab: Label;
  declare choiceList: List;
  declare countPicker: CountPicker;
  declare itemList: List;
  declare costLine: CostLine;
  declare synthesisBtn: Button;
  /**
   * The item list keeps this one collection for good; new results replace its contents, not the
   * collection.
   */
  private readonly made = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.titleLab.text = Language.getString('rune078');
    this.choiceList.dataProvider = new ArrayCollection<GalleryLook>(
      SYNTHESES.map(({ quality, cost }) => ({
        relic: 'unknown-rune',
        name: Language.getString('runes_chips', cost.count),
        quality,
      })),
    );
    // Starts with the last choice that the chips suffice for. If there is none, findLastIndex
    // gives -1, which is raised to 0 so that chosen finds an entry.
    this.choiceList.selectedIndex = Math.max(
      SYNTHESES.findLastIndex(({ cost }) => enough(cost)),
      0,
    );
    this.itemList.dataProvider = this.made;
  }

  override initData(): void {
    if (!this.initFinish) return;
    const { cost } = this.chosen;
    // With 13 chips and a cost of 4 each, 3 are possible and one chip is left over.
    const possible = Math.floor(heldCount(cost.tid) / cost.count);
    // The limit stays at 1 even if the chips suffice for none; canPay then stops the request in
    // synthesise. The count is read below, after the limit is set.
    this.countPicker.maxCount = Math.min(Math.max(possible, 1), MOST_SYNTHESES);
    this.costLine.cost = amountsOf(cost, this.countPicker.selectedCount);
    showDot(this.synthesisBtn, RedPointUtils.checkRuneChips());
  }

  override initEvent(): void {
    for (const part of [this.choiceList, this.countPicker])
      part.addEventListener(Events.CHANGE, this.initData, this);
    this.synthesisBtn.addEventListener(Events.TOUCH_TAP, () => this.synthesise());
    this.listen(GEvent.GOODS_UPDATE, this.initData);
    this.listen(GEvent.RUNE_SYNTHESIS_LIST, () => this.made.replaceAll(App.rune.synthesised));
  }

  private get chosen() {
    // Needs a selected index within SYNTHESES: both callers take the result apart at once, which
    // would throw on undefined.
    return SYNTHESES[this.choiceList.selectedIndex];
  }

  private synthesise(): void {
    const { quality, cost } = this.chosen;
    const count = this.countPicker.selectedCount;
    if (!canPay(cost, count)) return;
    const send = () => {
      // The old results are dropped just before the request leaves, so they stay if canPay
      // refuses.
      App.rune.synthesised = [];
      RuneMsgProxy.sendSynthesis(quality, count);
    };
    // Two taps in a row send a single request; the list event is the answer that is waited for.
    sendOnce(this, send, GEvent.RUNE_SYNTHESIS_LIST);
  }
}
