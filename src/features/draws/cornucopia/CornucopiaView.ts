/*
 * Shows the bowl in two ways: before the purchase the player leafs through the days, afterwards
 * the page picks the day to be fetched. Both go through draw, which runs anew when another day is
 * chosen in the list. The day picked there is kept in funnyBagVo, and that is what claim sends.
 * Beside this, a line of records passes by, filled from the answer to a request made in initEvent.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
import { recordMarkup } from '#core/chat/bulletins';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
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
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { CornucopiaBuyPopUI } from './CornucopiaBuyPopUI.ts';
import type { WealthRecords } from './CornucopiaMsgProxy.ts';

/** The days that can be looked at before the bowl is bought. */
const ENTRIES = 4;
/** As many records pass by. */
const LINES = 20;

export interface Entry {
  /** From 1. */
  index: number;
  /**
   * The index of the chosen day, the same in all entries; the row whose own index equals it is
   * drawn as selected.
   */
  select: number;
  bag: FunnyBagData | undefined;
}

/** A bowl that was bought fills day by day. Before that one can look at what the days bring. */
export class CornucopiaView extends ActivityPage {
  declare txt_desc: Label;
  declare group_active: DisplayObject;
  declare btn_active: Button;
  declare list_1: List;
  declare group_look: DisplayObject;
  declare btn_look: Button;
  declare dayLab: Label;
  declare list_reward: PreviewList;
  declare btn_get: Button;
  declare img_get: DisplayObject;
  declare records: WonRecords;
  /** The day on show. It stays when there is nothing newer. */
  private funnyBagVo: FunnyBagData | undefined;
  /**
   * Counts from 1, while the list and bagList count from 0. It matters only until the bowl is
   * bought.
   */
  private ppIndex = 1;
  private lines: string[] = [];
  private readonly entries = new ArrayCollection<Entry>();

  override initView(): void {
    super.initView();
    this.list_1.dataProvider = this.entries;
  }

  override initEvent(): void {
    super.initEvent();
    for (const button of [this.btn_active, this.btn_look])
      button.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, CornucopiaBuyPopUI));
    this.btn_get.addEventListener(Events.TOUCH_TAP, this.claim, this);
    this.list_1.addEventListener(Events.CHANGE, () => {
      this.ppIndex = this.list_1.selectedIndex + 1;
      // The entries carry the chosen index with them, so they have to be built again for the mark
      // to move.
      if (this.record) this.draw(this.record);
    });
    // Texts fill the line until the answer comes.
    this.lines = linesOf([]);
    this.listen(GEvent.GOD_WEALTH_RECORD, ({ opType, msgList = [] }: WealthRecords) => {
      // The request below asks for 1; news with another opType leaves the lines as they are.
      if (opType === 1) this.lines = linesOf(msgList);
    });
    // Given as a function because linesOf makes a new array each time, and a reference taken here
    // would go stale.
    this.records.show({ lines: () => this.lines, none: '', event: GEvent.GOD_WEALTH_RECORD });
    // Asked last, when the listener for the answer is in place.
    FunnyMsgProxy.sendGodWealthRecord(1);
  }

  /** It goes on filling when it is no longer sold. */
  protected override timeOf(record: FunnyVo) {
    return isBought(record) ? PageTime.COUPON : super.timeOf(record);
  }

  protected override offersOf(record: FunnyVo): readonly FunnyBagData[] {
    return isBought(record) ? [] : super.offersOf(record);
  }

  protected override draw(record: FunnyVo): void {
    const { actData, bagList, isProcessing } = record;
    const isOwn = isBought(record);
    const { list_1, group_active, group_look, btn_get, img_get } = this;
    // The first day that has been reached and not fetched. With p2 at 3 and the bags for 1 and 2
    // done, it is the bag for 3; with p2 at 2 there would be none.
    const ready = bagList.find(
      ({ conditionList: [day], status }) => day.value <= (actData.p2 ?? 0) && status !== BagStatus.DONE,
    );
    // A day that is ready goes first. Otherwise the day shown before stays, looked up by id so
    // that it comes from this record, and so a day just fetched is seen as claimed. With neither,
    // as when the page opens after all was fetched, it is the last day.
    if (isOwn)
      this.funnyBagVo = ready ?? bagList.find(({ id }) => id === this.funnyBagVo?.id) ?? bagList.at(-1);
    const shown = isOwn ? this.funnyBagVo : bagList[this.ppIndex - 1];
    this.txt_desc.textFlow = parseMarkup(Language.getString(isOwn ? 'CornucopiaView_5' : 'CornucopiaView_4'));
    // Nobody is told to buy one that is no longer sold.
    showPart(this.txt_desc, isOwn || isProcessing);
    this.dayLab.text = words(shown?.bagTitle);
    this.list_reward.goods = shown?.getGoods() ?? [];
    this.entries.replaceAll(
      Array.from({ length: ENTRIES }, (_, index) => ({
        index: index + 1,
        select: this.ppIndex,
        bag: bagList[index],
      })),
    );
    showPart(list_1, !isOwn);
    showPart(group_active, !isOwn && isProcessing);
    showPart(group_look, isOwn);
    const isClaimed = shown?.status === BagStatus.DONE;
    // The buy button, this one and the claimed note share the foot of the page. Their conditions
    // exclude each other, so at most one is seen.
    showPart(btn_get, isOwn && !isClaimed);
    // Days that are still to come can be looked at.
    btn_get.enabled = !!ready;
    showPart(img_get, isOwn && isClaimed);
    // A day that is ready is also the day on show, so dot and button speak of the same bag.
    showDot(btn_get, shown?.status === BagStatus.CLAIMABLE);
  }

  private claim(): void {
    // Held from the tap on: a draw in the meantime may change funnyBagVo, but what is sent must be
    // the day whose goods were checked for room.
    const { funnyBagVo: bag } = this;
    const send = () => bag && FunnyMsgProxy.sendCornucopia(bag.id);
    if (bag)
      withBagRoom(
        bag.getGoods(),
        () => void sendOnce(this, send, GEvent.FUNNY_USER_UPDATE, { isQuick: true }),
      );
  }
}

const isBought = ({ actData }: FunnyVo): boolean => (actData.p1 ?? 0) > 0;

/** What others have got. Where that is little, the bowl tells of itself. */
function linesOf(records: NonNullable<WealthRecords['msgList']>): string[] {
  const lines: string[] = [];
  // Records take the first places and texts the rest, by the same number. With one record and
  // texts for places 1 to 3, the lines are the record, text 2 and text 3.
  for (let place = 1; place <= LINES; place++) {
    const record = records[place - 1];
    const line = record ? recordMarkup(record) : Language.getPattern(`CornucopiaView_3_${place}`);
    // The first place without a text ends the list, so the texts must be numbered without a gap.
    if (!line) break;
    lines.push(line);
  }
  return lines;
}
