/*
 * Lets the player choose a quality, an attribute and a number of rolls, asks for that many
 * enchanting rolls, and plays the outcome back row by row. The button leads through press and roll
 * to the request, and the event that brings the answer starts play, which steps through next until
 * finish. The rolls themselves are read from enchantList on App.superSuit, which is shared state
 * and is emptied when the popup goes. The field shown tells whether a playback is running, and
 * before holds the enchantment that the place had when it was last read.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { SuperSuitMsgProxy } from '../core/SuperSuitMsgProxy.ts';
import type { Enchantment } from '../core/SuperSuitRecord.ts';
import { RollKind, type RollRow } from './EnchantPopItem.ts';
import type { EnchantChoice } from './EnchantPopOneCheckItem.ts';
import './EnchantPopOneCheckItem.ts';
import { attributeText, keysOf, qualityName, ROLLS, rollOf, STONES } from './enchanting.ts';
import { partPiece } from './partPiece.ts';
import { canEnchant } from './rules.ts';

/**
 * Delay between two rows of the playback; 50 rolls take 50 of these delays unless the player
 * skips.
 */
const PAUSE = 100;

/** Rolls for an enchantment until it is what the player wants, and shows roll by roll what came. */
export class EnchantPopUI extends PopUI {
  declare quaList: List;
  declare attrList: List;
  declare countList: List;
  declare resultGroup: DisplayObject;
  declare resultScroller: Scroller;
  declare resultList: List;
  declare stoneIcon: ImageIcon;
  declare costLab: Label;
  declare oneKeyBtn: Button;
  private part = 0;
  /**
   * Used as it is when draw gets no number for the place.
   */
  private place = 1;
  private before: Enchantment | undefined;
  private readonly rows = new ArrayCollection<RollRow>();
  /** How many rolls are on show while they are played back. */
  private shown = -1;
  /**
   * Cancels the pending step of the playback. It starts as a no-op so that play, finish and
   * dispose can call it before anything has been scheduled.
   */
  private stop = () => {};

  /**
   * Arguments that are not numbers leave part and place as they were, so a call without them draws
   * the same place again. Without a part nothing is filled. The lists have to be filled before
   * defaultShow, which selects by index in them.
   */
  protected override draw(part?: unknown, place?: unknown): void {
    if (typeof part === 'number') this.part = part;
    if (typeof place === 'number') this.place = place;
    if (!this.part) return;
    this.before = App.superSuit.immorEnchantInfo[this.part]?.[this.place];
    // The choices carry the quality plus one, and roll takes the one off again: quality 2 is
    // listed as 3 and asked for as 2.
    fill(
      this.quaList,
      StaticData.ENCHANT_QUA.map((quality) => ({ type: 1, info: quality + 1 })),
    );
    // The empty first entry stands for no wish about the attribute. It moves the real keys up by
    // one, which defaultShow makes up for.
    fill(
      this.attrList,
      ['', ...keysOf(this.place)].map((info) => ({ type: 2, info })),
    );
    fill(
      this.countList,
      ROLLS.map((info) => ({ type: 3, info })),
    );
    const { name = '', icon = '' } = partPiece(this.part) ?? {};
    setScene(this, { name, relic: IconManager.getGoodsIconURL(icon) });
    this.defaultShow();
    this.showHeld();
    this.showRows(0);
    this.showCost();
  }

  override initView(): void {
    this.stoneIcon.source = IconManager.getGoodsSmallIconSrc(StaticData.ENCHANT_STONE);
    // The list keeps this one collection for good; showRows and roll change its contents instead
    // of replacing it.
    this.resultList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.press, this);
    this.listen(GEvent.IMMOR_ENCHANT_EVENT_ONE_KEY, this.play);
    this.countList.addEventListener(Events.CHANGE, this.showCost, this);
    // The dot on the button depends on what the player holds, so it is worked out again when that
    // changes.
    this.listen([...HELD_EVENTS], this.showCost);
  }

  override dispose(): void {
    // A second call must not run the clean-up again.
    if (this.destory) return;
    this.stop();
    // The list lives on the shared record and would outlast the popup.
    App.superSuit.enchantList = [];
    super.dispose();
  }

  /** What the place has already is chosen at first; an empty one takes whatever comes. */
  defaultShow(): void {
    const { before } = this;
    // With an enchantment in place no number of rolls is chosen, so roll answers with a message
    // until the player picks one. The second key of the place gives indexOf 1 and so index 2; a
    // key that is not in the list gives -1 and so 0, the entry without a wish.
    this.quaList.selectedIndex = before ? StaticData.ENCHANT_QUA.indexOf(before.qt) : 0;
    this.attrList.selectedIndex = before ? keysOf(this.place).indexOf(before.et) + 1 : 0;
    this.countList.selectedIndex = before ? -1 : 0;
  }

  private get isPlaying(): boolean {
    return this.shown >= 0;
  }

  /** Whoever has what is as good as any goal is asked first. */
  private press(): void {
    // The same button skips while rolls are played back, so a tap then sends no new request.
    if (this.isPlaying) this.finish();
    else if (this.before && this.before.qt >= Math.max(...StaticData.ENCHANT_QUA))
      Alert.show2({ text: Language.getString('ssuit43'), confirmCall: () => this.roll() });
    else this.roll();
  }

  /**
   * Checks the choices and the stones in turn and stops at the first that fails. The stones are
   * compared with the price of one roll, not with that of the chosen number.
   */
  private roll(): void {
    this.rows.replaceAll([]);
    const [quality, attribute, rolls] = [this.quaList, this.attrList, this.countList].map(
      (list) => list.selectedItem as EnchantChoice | undefined,
    );
    if (!quality) msgTip(Language.getString('enchant_3'));
    else if (!rolls) msgTip(Language.getString('enchant_5'));
    else if (heldCount(StaticData.ENCHANT_STONE) < STONES) OutputAlert.show(StaticData.ENCHANT_STONE, STONES);
    else {
      // An empty attribute becomes undefined, which leaves the goal without a type.
      const goal = { quality: Number(quality.info) - 1, type: String(attribute?.info ?? '') || undefined };
      // A second tap would roll away what the first one has brought.
      sendOnce(
        this,
        () => SuperSuitMsgProxy.sendImmorEnchantOneKey(this.part, this.place, Number(rolls.info), goal),
        GEvent.IMMOR_ENCHANT_EVENT_ONE_KEY,
      );
    }
  }

  /**
   * An answer without rolls changes nothing. A playback that still runs is stopped first,
   * otherwise two chains of steps would both raise shown.
   */
  private play(): void {
    if (!App.superSuit.enchantList.length) return;
    this.stop();
    this.shown = 0;
    this.oneKeyBtn.label = Language.getString('immortal_skip');
    this.next();
  }

  /**
   * With 3 rolls it shows 0, 1, 2 and then 3 of them, and the call that reaches 3 goes on to
   * finish instead of scheduling another step.
   */
  private next(): void {
    this.showRows(this.shown);
    if (this.shown >= App.superSuit.enchantList.length) this.finish();
    else
      this.stop = later(this, PAUSE, () => {
        this.shown++;
        this.next();
      });
  }

  /** All rolls are on show: what came last is the place's enchantment now. */
  private finish(): void {
    this.stop();
    const { length } = App.superSuit.enchantList;
    // The rows are drawn before the field is read anew below, so the first row still shows what
    // the place had before these rolls.
    this.showRows(length);
    this.shown = -1;
    this.before = App.superSuit.immorEnchantInfo[this.part]?.[this.place];
    this.showHeld();
    this.oneKeyBtn.label = Language.getString('enchant_1');
    this.showCost();
  }

  /** What the place has, over the land. */
  private showHeld(): void {
    const { before } = this;
    setScene(this, {
      note: before ? attributeText(before.et, before.ev) : Language.getString('immortal_empty'),
    });
  }

  /**
   * Puts the earlier enchantment, if there is one, above the first count rolls. An id without a
   * template gives no row.
   */
  private showRows(count: number): void {
    const { enchantList, enchantSussce } = App.superSuit;
    const last = enchantSussce ? RollKind.REACHED : RollKind.MISSED;
    // The mark for reached or missed goes by the length of the whole list, not of the slice: of 3
    // rolls, showing 2 marks both as plain rolls, and the third gets the mark once it appears.
    const rolls = enchantList.slice(0, count).flatMap((id, index) => {
      const roll = rollOf(id);
      return roll ? [rowOf(roll, index === enchantList.length - 1 ? last : RollKind.ROLLED)] : [];
    });
    const { before } = this;
    this.rows.replaceAll([...(before ? [rowOf(before, RollKind.BEFORE)] : []), ...rolls]);
    showPart(this.resultGroup, rolls.length > 0);
    // The new row has no place yet.
    later(this, 1, () => {
      this.resultScroller.scrollV = this.resultScroller.maxScrollV;
    });
  }

  /** What the chosen rolls take if none of them reaches the goal. */
  private showCost(): void {
    // The dot is for empty places; one that has an enchantment gets none, even if it could be
    // rolled again.
    showDot(this.oneKeyBtn, !this.before && canEnchant(this.part, this.place));
    const rolls = this.countList.selectedItem as EnchantChoice | undefined;
    // 50 rolls at 1 stone each are shown as 50. With no number chosen the price of a single roll
    // stands there.
    this.costLab.text = rolls
      ? Language.getString('enchant_6', Number(rolls.info) * STONES)
      : Language.getString('immortal_each', STONES);
  }
}

const rowOf = ({ qt, et, ev }: Enchantment, success: RollRow['success']): RollRow => ({
  qua: qualityName(qt),
  attr: attributeText(et, ev),
  success,
});

/**
 * Copies the choices, since the collection takes a list it may change and these are readonly.
 */
function fill(list: List, choices: readonly EnchantChoice[]): void {
  list.dataProvider = new ArrayCollection<EnchantChoice>([...choices]);
}
