/*
 * Lets the player draw monsters for cakes, rare goods or jade, and shows who came. updateInfo
 * prices the three buttons from lottery(), and a tap leads to PrizeDraw, for the rare draws only
 * after a question. The request's answer is stored in App.monster.won and raises DOOR_OPENED, upon
 * which reveal brings in the guests and calls done. Held goods decide prices, dots and who counts
 * as new.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Cost } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { later } from '#core/time/later';
import { ArrayCollection, type CheckBox, Events, type Group, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { cakesAtOnce, lottery } from './door.ts';
import { MONSTER_FRAME, monsterStars } from './growth.ts';
import { MonsterGetPopUI } from './MonsterGetPopUI.ts';
import './MonsterGuest.ts';
import type { Guest } from './MonsterGuest.ts';
import type { Summon } from './MonsterManager.ts';
import { DOOR_OPENED, MonsterMsgProxy } from './MonsterMsgProxy.ts';

/** From one guest to the next, in milliseconds. */
const PACE = 180;
/** How much larger somebody stands there who comes alone. */
const ALONE = 1.7;
/** After the last one has come in. */
const LOOK_ROUND = 500;

/** The door of the monsters: they come for cakes, and the great ones only for the rare ones. */
export class MonsterSummonView extends BaseUI {
  /** Who may come, until somebody has. */
  declare previewGroup: Group;
  declare previewList: PreviewList;
  declare guestList: List;
  declare recordView: WonRecords;
  declare effctChecbox: CheckBox;
  declare buttonGroup: Group;
  declare oneBtn: DrawButton;
  declare oneGlodBtn: DrawButton;
  declare tenBtn: DrawButton;
  private readonly guests = new ArrayCollection<Guest>([]);
  private luck!: PrizeDraw<void>;

  override initView(): void {
    this.guestList.dataProvider = this.guests;
    // The cost of a monster's star names its card, so the preview is made of all these cards, the
    // best quality first.
    const cards = partsOf(monsterStars).map((monster) => templateOf(monsterStars, monster)?.cost);
    this.previewList.goods = goodsList(cards.join('|')).sort((a, b) => b.quality - a.quality);
  }

  override initEvent(): void {
    const { oneBtn, oneGlodBtn, tenBtn, effctChecbox } = this;
    this.luck = new PrizeDraw<void>({
      view: this,
      buttons: [oneBtn.drawBtn, oneGlodBtn.drawBtn, tenBtn.drawBtn],
      event: DOOR_OPENED,
      // The prizes aren't handed over here; reveal reads them from App.monster.won, which the
      // message has filled by the time of the event.
      reveal: (_, done) => this.reveal(done),
    });
    effctChecbox.addEventListener(Events.CHANGE, () => {
      // Kept in the manager, so that the choice is still there when the page is opened again.
      App.monster.skipTenEffect = effctChecbox.selected;
    });
    // Makes a rule that looks at the door and the stock anew each time it is asked. Only held
    // goods light a dot; jade enough for a draw doesn't.
    const holds = (goods: 'cake' | 'rare', count: () => number) => () => {
      const door = lottery();
      return !!door && heldCount(door[goods]) >= count();
    };
    const events = [GEvent.GOODS_UPDATE];
    dots(
      this,
      { on: oneBtn.drawBtn, rule: holds('cake', () => 1), events },
      { on: oneGlodBtn.drawBtn, rule: holds('rare', () => 1), events },
      { on: tenBtn.drawBtn, rule: holds('rare', () => lottery()?.ten ?? 1), events },
    );
    this.listen(GEvent.GOODS_UPDATE, this.updateInfo);
  }

  override initData(): void {
    this.effctChecbox.selected = App.monster.skipTenEffect;
    this.recordView.show({
      lines: () => App.monster.monsterSummonInfo.flatMap(lineOf),
      none: Language.getString('beasties_quiet'),
      event: GEvent.MONSTER_SUMMON_INFO,
    });
    this.updateInfo();
  }

  private updateInfo(): void {
    const door = lottery();
    showPart(this.buttonGroup, !!door);
    if (!door) return;
    const { cake, rare, ten, jade } = door;
    setScene(this, {
      name: Language.getString('beasties_door_name'),
      note: nameOf(rare),
      value: heldCount(rare),
      relic: 'monster-door',
    });
    // The same number is the price shown and the number of cakes sent, so the two can't differ.
    const cakes = cakesAtOnce(cake);
    const price = { tid: cake, count: cakes };
    this.oneBtn.show({
      label: Language.getString('beasties_offer'),
      goods: price,
      draw: () => this.luck.start({ price, send: () => MonsterMsgProxy.sendLure(cakes) }),
    });
    // The second entry is how often is drawn and goes to the server; the third is what that costs
    // in rare goods. Ten draws cost door.ten, which need not be 10.
    for (const [button, times, count, key] of [
      [this.oneGlodBtn, 1, 1, 'beasties_once'],
      [this.tenBtn, 10, ten, 'beasties_ten'],
    ] as const) {
      // The first price in jade is for one draw, the second for ten.
      const money = jade[times === 1 ? 0 : 1] ?? 0;
      button.show({
        label: Language.getString(key),
        goods: { tid: rare, count },
        money: { tid: StaticData.TID_JADE_ID, count: money },
        draw: (offer) => this.ask(times, { tid: rare, count }, money, offer),
      });
    }
  }

  /** Nobody pays by mistake. */
  private ask(
    times: 1 | 10,
    { tid, count }: { tid: number; count: number },
    jade: number,
    price: Cost,
  ): void {
    // It is either goods or jade, never some of both. With 8 held of 9 needed and a price of 900
    // jade, a player with 500 is sent to the VIP page, and one with 900 is asked whether to pay
    // the full 900.
    const hasCakes = heldCount(tid) >= count;
    if (!hasCakes && App.playerVo.fjade < jade) {
      App.ui.open(UIConst.VIP, 0);
      return;
    }
    Alert.show2({
      text: hasCakes
        ? Language.getString('monster30', count, nameOf(tid))
        : Language.getString('monster28', jade),
      // Nothing is sent before the player agrees.
      confirmCall: () => this.luck.start({ price, send: () => MonsterMsgProxy.sendMonsterLottery(times) }),
    });
  }

  /** They hop in one after the other, or stand there at once. */
  private reveal(done: () => void): void {
    const { won, skipTenEffect } = App.monster;
    const guests = won.map((goods): Guest => ({ ...goods, isNew: isNewcomer(goods.tid) }));
    // Several may be new, but only the one of the highest quality gets a popup. Without a newcomer
    // best is undefined.
    const [best] = guests.filter(({ isNew }) => isNew).sort((a, b) => qualityOf(b.tid) - qualityOf(a.tid));
    showPart(this.previewGroup, false);
    this.guestList.scaleX = this.guestList.scaleY = guests.length > 1 ? 1 : ALONE;
    const finish = () => {
      // Whoever has gone to another page meets the newcomer there.
      if (best && this.stage) App.ui.popup(MONSTER_FRAME, MonsterGetPopUI, goodsList(`${best.tid},1`)[0]);
      // Called whether or not there is a popup, since PrizeDraw is told of the end only here.
      done();
    };
    // A single guest hops in even when the effect is to be skipped.
    if (guests.length > 1 && skipTenEffect) {
      this.guests.replaceAll(guests);
      finish();
      return;
    }
    this.guests.removeAll();
    // Calls itself once more than there are guests, and that last call ends the show. Two guests
    // come at 0 and 180 ms, the call at 360 finds nobody, and finish follows at 860. With no
    // guests at all, finish still comes after 500 ms.
    const enter = (place: number) => {
      if (place < guests.length) this.guests.addItem(guests[place]);
      if (place < guests.length) later(this, PACE, () => enter(place + 1));
      else later(this, LOOK_ROUND, finish);
    };
    enter(0);
  }
}

const nameOf = (goods: number): string => TemplateManager.getGoodsTempsById(goods)?.name ?? '';
const qualityOf = (goods: number): number => TemplateManager.getGoodsTempsById(goods)?.qua ?? 0;

/** A monster of which there was neither star nor card before. */
function isNewcomer(goods: number): boolean {
  // A card's p1 is its monster. Other goods give 0 or a number without a template, and count as no
  // newcomer.
  const monster = Number(TemplateManager.getGoodsTempsById(goods)?.p1) || 0;
  if (!templateOf(monsterStars, monster) || App.monster.monsterStarInfo[monster]) return false;
  const came = App.monster.won.filter(({ tid }) => tid === goods);
  // Those who just came may be in the stock already, so only what exceeds them was there before.
  // If two came, holding 2 means new and holding 3 means that there was a card. Both of the two
  // are then marked as new.
  return heldCount(goods) <= came.reduce((sum, { count }) => sum + count, 0);
}

/** Of goods that aren't known here, nothing is told. */
function lineOf({ name, gid }: Summon): string[] {
  // An entry without gid is shown with the goods TID_POINT_ID and a random name, drawn again each
  // time the lines are made.
  const goods = TemplateManager.getGoodsTempsById(gid ?? StaticData.TID_POINT_ID);
  // The empty list makes flatMap leave the line out.
  if (!goods) return [];
  const who = gid ? (name ?? '') : StringUtil.randomName();
  const colour = GoodsQuality.getColorStringByQuality(goods.qua ?? 1);
  return [Language.getString('monster17', who, colour, goods.name ?? '')];
}
