import { App } from '#core/App';
import { type Gate, gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, clock, type DisplayObject, Events, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { setScene } from '#widgets/figure/SceneView';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { ControlDrawItem } from './ControlDrawItem.ts';
import type { ControlDrawItemVo } from './ControlDrawItemVo.ts';
import type { DrawnItem } from './ControlSoulManager.ts';
import { ControlSoulMsgProxy, DrawOp } from './ControlSoulMsgProxy.ts';
import { type DrawCount, drawPrice, REFRESH } from './wind.ts';

/** From one draw to the next, and until what a draw took has been seen. */
const PAUSE = 400;
/** The kite stays out of the tabs. */
const BELOW_TABS = 0.82;

/** What hangs in the wind. The best of it hangs highest, and once all is drawn there is something else. */
export class ControlDrawView extends BaseUI {
  declare dataGroup1: List;
  declare dataGroup2: List;
  declare dataGroup3: List;
  declare dataGroup4: List;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare refreshBtn: Button;
  declare refreshCost: CostLine;
  /** Over what was drawn last, until the player wants to see the new things. */
  declare blackMask: DisplayObject;
  declare refreshHandBtn: Button;
  private strings: { list: List; items: ArrayCollection<ControlDrawItemVo> }[] = [];
  private drawnAt = Number.NEGATIVE_INFINITY;

  override initView(): void {
    const { dataGroup1, dataGroup2, dataGroup3, dataGroup4 } = this;
    this.strings = [dataGroup1, dataGroup2, dataGroup3, dataGroup4].map((list) => {
      const items = new ArrayCollection<ControlDrawItemVo>([]);
      list.dataProvider = items;
      return { list, items };
    });
    this.refreshCost.cost = REFRESH;
  }

  override initEvent(): void {
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, this.refresh, this);
    this.refreshHandBtn.addEventListener(Events.TOUCH_TAP, this.uncover, this);
    this.listen(GEvent.CS_DRAW, this.poolChanged);
    this.listen(GEvent.GOODS_UPDATE, this.updateCosts);
  }

  override initData(): void {
    // Whoever left before the cover came sees the new things at once.
    App.controlSoulManager.isAutoFlash = false;
    this.uncover();
  }

  private uncover(): void {
    this.blackMask.visible = false;
    this.update();
  }

  private update(): void {
    this.hang(App.controlSoulManager.getDrawData());
    setScene(this, {
      name: Language.getString('kites_wind'),
      note: Language.getString('kites_left'),
      value: App.controlSoulManager.getReaminDrawNum() ?? 0,
      relic: 'kite-swallow',
      scale: BELOW_TABS,
    });
    this.updateCosts();
  }

  /** In turn from string to string. */
  private hang(items: readonly ControlDrawItemVo[]): void {
    for (const [index, string] of this.strings.entries())
      string.items.replaceAll(items.filter((_, place) => place % this.strings.length === index));
  }

  private updateCosts(): void {
    for (const [button, count, key] of [
      [this.oneBtn, 1, 'cs_10'],
      [this.tenBtn, 10, 'cs_11'],
    ] as const) {
      const goods = drawPrice(count);
      if (goods) button.show({ label: Language.getString(key), goods, draw: () => this.draw(count) });
    }
    showDot(this.oneBtn.drawBtn, RedPointUtils.checkControlSoulOneDraw());
    showDot(this.tenBtn.drawBtn, RedPointUtils.checkControlSoulTenDraw());
  }

  private draw(count: DrawCount): void {
    const wind = App.controlSoulManager;
    const left = wind.getReaminDrawNum() ?? count;
    const mayDraw = passes(this.isSeen, count > 1 && gate(() => left >= count, 'cs_12'));
    if (!mayDraw || !canPay(drawPrice(count))) return;
    if (clock.now() - this.drawnAt < PAUSE) {
      msgTip(Language.getString('store003'));
      return;
    }
    this.drawnAt = clock.now();
    this.ask(() => ControlSoulMsgProxy.getDraw(DrawOp.DRAW, count));
  }

  /** Nobody draws from things that he hasn't seen, or has them replaced. */
  private get isSeen(): Gate {
    return gate(() => !this.blackMask.visible && !App.controlSoulManager.isAutoFlash, 'cs_15');
  }

  private refresh(): void {
    if (!passes(this.isSeen) || App.controlSoulManager.getReaminDrawNum() === 0) return;
    const { count } = REFRESH;
    Alert.show(Language.getString('cs_13', count), Language.getString('5'), Alert.YES | Alert.NO, () => {
      // The last draw may have been on its way.
      if (!passes(this.isSeen)) return;
      if (App.playerVo.fjade < count) {
        msgTip(Language.getString('moneyType6'));
        SwitchHelps.openRecharge();
      } else this.ask(() => ControlSoulMsgProxy.getDraw(DrawOp.REFRESH));
    });
  }

  private ask(request: () => void): void {
    if (!sendOnce(this, request, GEvent.CS_DRAW)) msgTip(Language.getString('store003'));
  }

  private poolChanged(): void {
    const wind = App.controlSoulManager;
    if (wind.isAutoFlash) {
      this.play(wind.getDrawItem2());
      later(this, PAUSE, () => this.cover());
    } else {
      this.update();
      this.play(wind.getDrawItem());
    }
  }

  private play(drawn: readonly DrawnItem[]): void {
    const { length } = this.strings;
    for (const { index } of drawn) {
      const cell = this.strings[index % length].list.getRendererAt(Math.floor(index / length));
      if (cell instanceof ControlDrawItem) cell.playHit();
    }
  }

  /** All that hung there is gone. What came after it shows once the player has looked. */
  private cover(): void {
    const wind = App.controlSoulManager;
    // The server may have told meanwhile that the new things can be seen.
    if (!wind.isAutoFlash) {
      this.update();
      return;
    }
    wind.isAutoFlash = false;
    for (const { items } of this.strings)
      items.replaceAll(items.source.map((item) => ({ ...item, havenum: item.dropnum })));
    this.blackMask.visible = true;
    setScene(this, { value: 0 });
  }
}
