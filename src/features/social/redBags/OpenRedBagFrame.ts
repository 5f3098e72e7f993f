/*
 * Shows one red bag as an envelope and carries an attempt to open it from the tap to the answer. A
 * tap is checked against obstacles and VIP need, then sent; the answer arrives as
 * RED_BAG_OPEN_UPDATE, with its details read from App.chat.redbagInfo. The bag's own `maon` holds
 * the attempts, and each change to it is announced, so that this frame and other listeners redraw
 * from the same object. An answer with a share opens RedBagVipFrame and closes the envelope; after
 * any other the envelope stays.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { type RedBag, RedBagType } from '#core/chat/RedBagInfo';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { int, msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKey } from '#core/text/TextTable';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { RED_BAG_EVENTS, showCover } from './cover.ts';
import type { FirstShare } from './FirstShareItem.ts';
import { State } from './protocol.ts';
import { RedBagVipFrame } from './RedBagVipFrame.ts';

const LIST = 'RedBagListFrame';
/** Milliseconds after which an attempt without an answer counts for nothing. */
const PATIENCE = 5000;
/** The grade that keeps a share whole, where the server names none. */
const USUAL_VIP = 4;

/** What the player reads of an attempt without a share, by the type of the bag. */
const USUAL = { [State.OVER]: 'redbag22', [State.HAD]: 'redbag18', [State.EMPTY]: 'redbag19' } as const;
/**
 * Looked up first by bag type, then by state. A pair that isn't listed gives undefined, and the
 * player then reads no tip.
 */
const REFUSALS: Record<number, Record<number, TextKey | undefined> | undefined> = {
  [RedBagType.SYSTEM]: { ...USUAL, [State.NO_TRIES]: 'redbag17' },
  [RedBagType.PLAYER]: {
    ...USUAL,
    [State.NO_TRIES]: 'redbag21',
    [State.TOO_POOR]: 'redbag20',
    [State.LOW_LEVEL]: 'redbag24',
    [State.LOW_VIP]: 'redbag25',
    [State.TOO_FAST]: 'redbag26',
  },
};
/** These are no attempts. */
const FREE: readonly number[] = [State.LOW_VIP, State.TOO_FAST];

const PLACES = ['redbag07', 'redbag08', 'redbag09', 'redbag10'] as const;

/** The envelope of one red bag: whose it is, what the first have found, and the button that opens it. */
export class OpenRedBagFrame extends PopUI {
  declare headCell: HeadCell;
  declare houseImg: DisplayObject;
  declare nameLab: Label;
  declare wordsLab: Label;
  declare openBtn: Button;
  declare refreshBtn: Button;
  declare shareList: List;
  declare leftLab: Label;
  declare descLab1: Label;
  declare descLab2: Label;
  declare timeLab: TimeLabel;
  /**
   * A placeholder until draw() brings the real bag, so that `info` is never undefined.
   */
  info: RedBag = { id: 0, type: RedBagType.SYSTEM, time: 0 };
  private readonly shares = new ArrayCollection<FirstShare>();
  /**
   * Cancels the pending reset of a house bag. It starts as an empty function because an answer
   * calls it even if no reset was ever set up.
   */
  private forget = (): void => {};

  /**
   * Without a bag there is nothing to show: the player reads a tip and the frame closes itself.
   */
  protected override draw(bag?: RedBag): void {
    if (bag) {
      this.info = bag;
      this.update();
    } else {
      msgTip(Language.getString('redbag16'));
      GObj.disposeObject(this);
    }
  }

  override initView(): void {
    this.shareList.dataProvider = this.shares;
  }

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.headCell.addEventListener(Events.TOUCH_TAP, this.__lookHandler, this);
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, () => CommonMsgProxy.getUiData(LIST), this);
    this.listen(RED_BAG_EVENTS, this.update);
    this.listen(GEvent.RED_BAG_OPEN_UPDATE, this.__resultHandler);
  }

  private update(): void {
    // The parts of the frame can't be filled before it is set up, so an earlier call does nothing.
    if (!this.initFinish) return;
    const { redbagInfo: own } = App.chat;
    // Takes the list's present object for this id, since a newer message may have replaced it. A
    // bag that has left the list keeps its last known data here.
    this.info = own.getOneRedBagById(this.info.id) ?? this.info;
    const { info } = this;
    const isHouse = info.type === RedBagType.SYSTEM;
    showCover(this, info);
    // Gives one row for each place, whoever has come so far: firsts[0] goes with redbag07,
    // firsts[3] with redbag10. A missing entry spreads to nothing and leaves just the place.
    this.shares.replaceAll(PLACES.map((place, index) => ({ place, ...info.firsts?.[index] })));

    const vip = own.vipNeed(info);
    this.openBtn.label = vip
      ? Language.getString('bags_vip', vip)
      : Language.getString(info.maon ? 'redbag06' : 'redbag05');
    const obstacle = own.obstacle(info);
    // Only the look changes here. The button still takes taps, so that __openHandler can tell the
    // player what stands in the way.
    this.openBtn.skinState = obstacle || vip ? 'later' : undefined;
    showDot(this.openBtn, own.isWaiting(info));
    const { sysMaxCount, sysCount, oneMaxCount } = own;
    showPart(this.descLab1, !isHouse || vip > 0);
    // The VIP need goes before an obstacle, and redbag20 is the one obstacle that names an amount.
    // In a house bag the label shows only for a VIP need.
    this.descLab1.text = vip
      ? Language.getString('bags_rest', vip)
      : obstacle === 'redbag20'
        ? Language.getString('bags_hold', NumberUtil.grouped(info.consume ?? 0))
        : Language.getString('redbag11');
    const most = isHouse ? sysMaxCount : oneMaxCount;
    // House bags share one count across bags, while a player's bag counts its own attempts in
    // `maon`. With a most of 3 and 1 used, 2 are left; with 4 used the result is held at 0, and 0
    // takes the other colour.
    const left = Math.max(0, most - (isHouse ? sysCount : (info.maon ?? 0)));
    const counted = Language.getString(
      isHouse ? 'redbag12' : 'bags_tries',
      left ? Color.B_S : Color.C_S,
      left,
      most,
    );
    this.descLab2.textFlow = parseMarkup(counted);
    this.timeLab.countTo(info.time + own.showEndTime(info.type), {
      left: 'redbag13',
      over: 'redbag16',
    });
  }

  private __lookHandler(): void {
    App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', this.info);
  }

  private __openHandler(): void {
    const { info } = this;
    const { redbagInfo: own } = App.chat;
    // Asked again at the tap, not remembered from the last drawing, and in this order: an obstacle
    // first, then the VIP need. Only a bag that passes both is sent.
    const obstacle = own.obstacle(info);
    if (obstacle) msgTip(Language.getString(obstacle));
    else if (own.vipNeed(info)) msgTip(Language.getString('bags_rest', own.vipNeed(info)));
    else sendOnce(this, () => this.open(info), GEvent.RED_BAG_OPEN_UPDATE, { seconds: PATIENCE / 1000 });
  }

  private open(info: RedBag): void {
    ChatMsgProxy.sendOpenRedBag(info.id);
    if (info.type === RedBagType.SYSTEM) {
      // A house bag counts as opened before the answer is there. A player's bag is counted in
      // __resultHandler instead, because there the state decides whether the attempt counts.
      info.maon = 1;
      // When nothing comes of it the player may try again.
      this.forget = later(this, PATIENCE, () => {
        info.maon = 0;
        changed();
      });
    }
    changed();
  }

  /**
   * Takes the answer in a fixed order: stop the reset, count the attempt, tell a refusal, announce
   * the change, and only then show a share, if there is one.
   */
  private __resultHandler(): void {
    // Has to come first. Left running, the timer would set `maon` back to 0 after an answer and
    // make an opened house bag look untouched.
    this.forget();
    const { info } = this;
    const { state, msg, vipGrade, totalOrd, totalSpec, oneMaxCount: playerCount } = App.chat.redbagInfo;
    const { maon = 0 } = info;
    // Counts up to the limit and no further: with a limit of 3, `maon` 1 becomes 2, and 3 stays 3.
    // The states in FREE leave it as it is.
    if (info.type === RedBagType.PLAYER && !FREE.includes(state) && maon < playerCount) info.maon = maon + 1;
    const refusal = REFUSALS[info.type]?.[state];
    if (refusal) msgTip(Language.getString(refusal));
    // A grade of 0 counts as not named, too, and gives USUAL_VIP.
    const needVip = vipGrade || USUAL_VIP;
    // The rest of the share waits in the bag for that grade.
    if (state === State.WHOLE && App.vip.vipInfo.vipGrade < needVip) info.maon = 0;
    changed();
    // Compared by number, so every state from SHARE to DOUBLE goes on to the result, and the order
    // of those values in State matters.
    if (state < State.SHARE || state > State.DOUBLE) return;
    // For these states `msg` carries the amount found, which is wrapped as goods for the popup.
    const goods = Object.assign(new GoodsInfo(), { tid: StaticData.TID_POINT_ID, count: int(msg) });
    const total = state === State.SHARE ? totalOrd : totalSpec;
    App.ui.popup(UIConst.CHAT, RedBagVipFrame, goods, needVip, state, total);
    GObj.disposeObject(this);
  }
}

/** The player has opened the bag more or less often. */
const changed = () => DispatcherManager.dispatch(GEvent.RED_BAG_NUM_UPDATE);
