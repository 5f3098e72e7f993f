import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { chancesOf, wonBags } from './activities.ts';
import { CumulativeRechargePopUi } from './CumulativeRechargePopUi.ts';
import { TwelveWheelPage } from './TwelveWheelPage.ts';
import { isGrand, tierOf } from './tiers.ts';

const SLOTS = 12;

/** The moon rabbit's kitchen. Its trays follow each other, the grand prizes on top. */
export class CumulativeRechargeView extends TwelveWheelPage {
  declare yuLanBtn: Button;
  protected readonly event = GEvent.FUNNY_USER_UPDATE;
  /** What lies on the tray, by its places. */
  private cakes: readonly FunnyBagData[] = [];
  /** What was won when the tray was last looked at. */
  private won: readonly number[] = [];

  override initEvent(): void {
    super.initEvent();
    this.yuLanBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.FUNNY, CumulativeRechargePopUi),
    );
  }

  protected get tip(): [number, number, number, number] {
    const { record } = this;
    const { p1 = 0, p4 = 0 } = record?.actData ?? {};
    const prices = parseNotation(record?.p4, 'numbers');
    // The first draw is a present. The next one may lie on another tray than the one that the player is at.
    const each = prices[Math.min(Math.floor((p1 - 1) / SLOTS), prices.length - 1)] ?? 0;
    return [Number(p4), each, record ? chancesOf(record) : 0, p1];
  }

  protected fill(record: FunnyVo): void {
    const tray = record.bagList.filter((bag) => tierOf(bag) === record.actData.p3);
    this.cakes = [...tray.filter(isGrand).reverse(), ...tray.filter((bag) => !isGrand(bag))].slice(0, SLOTS);
    this.won = [...wonBags(record)];
    this.machine.prizes = this.cakes.flatMap((bag) => bag.getGoods()[0] ?? []);
    this.machine.gone = this.cakes.flatMap(({ id }, place) => (this.won.includes(id) ? place : []));
  }

  /** Other trays follow. */
  protected override get toWin(): number {
    const { bagList = [], actData } = this.record ?? {};
    return super.toWin + bagList.filter((bag) => tierOf(bag) > (actData?.p3 ?? 1)).length;
  }

  protected wonPlace(): number | undefined {
    const won = this.record ? wonBags(this.record) : [];
    if (won.length <= this.won.length) return undefined;
    return this.remaining.find((place) => this.cakes[place].id === won.at(-1));
  }

  protected send(): void {
    FunnyMsgProxy.sendCumulativeRecharge(this.cakes[this.remaining[0]].id);
  }
}
