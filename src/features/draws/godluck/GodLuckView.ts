/*
 * Shows the prizes on a board and lets the player draw 1, 10 or 50 times. A tap goes through play
 * to the PrizeDraw, which sends the request and waits for GOD_LUCK_LOTTER; the places in that
 * event are then turned into goods and revealed on the board. Each new record refreshes prizes,
 * buttons and luck through draw, while the dots also follow the goods held. The lines of other
 * players' wins are asked for separately and read from the pyramid's record.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { drawTimes } from '#activities/draws/DrawPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import type { FlashBoard } from '#widgets/prizes/FlashBoard';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { GodLuckCountPopUi } from './GodLuckCountPopUi.ts';
import { GodLuckPreviewPopUi } from './GodLuckPreviewPopUi.ts';

/** A pyramid of prizes. Lights wander over it until the lion has made up his mind. */
export class GodLuckView extends ActivityPage {
  declare machine: FlashBoard;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare fiftyBtn: DrawButton;
  /** The player's luck. */
  declare countLab: Label;
  declare previewBtn: Button;
  declare countBtn: Button;
  declare records: WonRecords;
  protected override readonly time = PageTime.DRAW;
  /**
   * Made in initEvent, which has to run before a button can call play.
   */
  private flow!: PrizeDraw<number[]>;
  /** When the records were last asked for. They are the same wherever they show. */
  private static asked = 0;

  override initEvent(): void {
    super.initEvent();
    this.flow = new PrizeDraw<number[]>({
      view: this,
      buttons: this.draws.map(([button]) => button.drawBtn),
      event: GEvent.GOD_LUCK_LOTTER,
      // The event carries places, not goods. Places 0 and 7 become the goods of the first and the
      // eighth prize; a place without a prize adds none.
      reveal: (places, done) => {
        const goods = places.flatMap((place) => this.machine.prizes[place] ?? []);
        // Runs once the board has shown the places: the draw is reported as done first, and then
        // the prizes open.
        const seen = () => {
          done();
          showPrizes(goods);
        };
        this.machine.reveal(places, seen, () => tellWon(goods));
      },
    });
    // Coins can come or go without a new record, so the dots listen for held goods as well.
    this.listen(HELD_EVENTS, this.showDots);
    this.previewBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, GodLuckPreviewPopUi));
    this.countBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, GodLuckCountPopUi));
    this.records.show({
      lines: () => ((App.funny.godLuckHighVo?.actData.p5 as string[] | undefined) ?? []).map(lineOf),
      none: Language.getString('draw_nobody'),
      event: GEvent.FUNNY_USER_UPDATE,
      asked: () => GodLuckView.asked,
      ask: () => {
        // Noted before the request goes out. Being static, the time also holds for a view that is
        // opened later.
        GodLuckView.asked = GApp.timer;
        CommonMsgProxy.getUiData('god_luck_data');
      },
    });
  }

  protected override draw(record: FunnyVo): void {
    // The index in this array is the place that the server names, so the order of the bags must
    // stay. A bag without goods would be left out and move all later prizes up by one.
    this.machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    // The price is the coin from the record times the count, such as ten coins for the second
    // button.
    for (const [button, count] of this.draws)
      button.show({
        label: Language.getString('funny10', count),
        goods: `${record.p1},${count}`,
        waits: !record.isProcessing,
        draw: () => this.play(count),
      });
    this.countLab.text = Language.getString('godluck_8', record.actData.p1 ?? 0);
    this.showDots();
  }

  /**
   * The one list of buttons and their counts, used for the flow, the labels and the dots. The
   * server accepts just these counts, so a new one has to be added there too.
   */
  private get draws() {
    return [
      [this.oneBtn, 1],
      [this.tenBtn, 10],
      [this.fiftyBtn, 50],
    ] as const;
  }

  private showDots(): void {
    const { record } = this;
    // Outside the running time the coins count as none, which puts out the dots of all three draw
    // buttons.
    const held = record?.isProcessing ? heldCount(Number(record.p1)) : 0;
    // With 12 coins the buttons for 1 and 10 have a dot, and the one for 50 has none.
    for (const [button, count] of this.draws) showDot(button.drawBtn, held >= count);
    showDot(this.countBtn, !!App.funny.godLuckStepVo?.isExist && App.funny.godLuckStepVo.hasReceiveBag);
  }

  private play(count: number): void {
    const { record } = this;
    if (!record) return;
    this.flow.start({
      gates: drawTimes(record),
      price: `${record.p1},${count}`,
      prizes: StaticData.CHECK_BAG_SIZE,
      // The id is that of the first bag whatever is won, since the server takes a draw only at
      // place 0. The count alone tells the draws apart.
      send: () => FunnyMsgProxy.sendReceiveReward(record.bagList[0].id, count),
    });
  }
}

/** Name, goods and count of a win, as the server strings them together. */
function lineOf(text: string): string {
  // "Ann_5_10" gives the name Ann, the goods 5 and the count 10. An underscore within the name
  // would shift the parts, so the server puts spaces there before it joins them.
  const [name, tid, count] = text.split('_');
  const goods = TemplateManager.getGoodsTempsById(Number(tid));
  // Goods that are not in the table get the colour of quality 1 and an empty name, so the line
  // still shows.
  const colour = GoodsQuality.getColorByQuality(goods?.qua ?? 1);
  return Language.getString('godluck_7', quoted(name), colour, goods?.name ?? '', count);
}
