/*
 * Shows the holes of the chosen slot and offers to fill them or to merge gems in one go.
 * updateView rebuilds the holes from the inlaid gems, compares their grades with those last shown
 * and sets the hints on the buttons. Both one-press buttons go through ask, which either sends a
 * request tied to GEM_UPDATE or tells the player why there is nothing to do. A tap on a hole opens
 * GemFrame for single gems.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type ItemEvent, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot, showDue } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { GemOp } from '../core/operations.ts';
import { StoreMsgProxy } from '../core/StoreMsgProxy.ts';
import { slotNumber } from '../core/slots.ts';
import { ForgeView } from '../ForgeView.ts';
import { GemFrame } from './GemFrame.ts';
import type { Hole } from './GemItemView.ts';
import { gemIn, HOLES, kindFor } from './gems.ts';
import { isAnyBetter } from './rules.ts';

/** The four gems of the chosen slot. A tap on a hole shows what is in it, and what else fits. */
export class GemView extends ForgeView {
  override readonly master = UpgradeAttrSonType.GEM_MASTER;
  declare holeList: List;
  declare outputBtn: Button;
  declare oneKeyMergeBtn: Button;
  declare oneKeyInsertBtn: Button;
  private readonly holes = new ArrayCollection<Hole>();
  /** The slot on show, and the grades of its gems together. */
  private shown = { slot: 0, grades: 0 };

  override initView(): void {
    this.holeList.dataProvider = this.holes;
  }

  override initEvent(): void {
    // The tapped item is a Hole, of which GemFrame uses the slot and the hole number. It looks the
    // gem up itself, so it isn't bound to the one held here.
    this.holeList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) =>
      GObj.create(GemFrame, item as Hole).show(),
    );
    this.outputBtn.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(firstGem(), 1));
    // Concerns the chosen slot alone, while merging below names no slot.
    this.oneKeyInsertBtn.addEventListener(Events.TOUCH_TAP, () =>
      this.ask(RedPointUtils.checkOneGemRedPoint(this.equipType), 'forge_gems_best', () =>
        StoreMsgProxy.sendGem(GemOp.INLAY_ALL, slotNumber(this.equipType)),
      ),
    );
    this.oneKeyMergeBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Checks again when it runs, so a confirmation given late still ends in a refusal if nothing
      // can be merged by then.
      const merge = () =>
        this.ask(RedPointUtils.checkGemOneKeyMerge(), 'forge_gems_single', () =>
          StoreMsgProxy.sendGem(GemOp.MERGE_ALL),
        );
      // The question comes up only if a merge is possible and some gem would improve the gear.
      // When no merge is possible, merge is called all the same, for the sake of its refusal
      // message.
      if (!RedPointUtils.checkGemOneKeyMerge() || !isAnyBetter()) merge();
      else Alert.show2({ text: Language.getString('forge_gems_useful'), confirmCall: merge });
    });
  }

  protected override updateView(): void {
    const inlaid = App.goods.getGoodsListByBagType(Bag.GEMS);
    const slot = this.equipType;
    const holes = HOLES.map((hole): Hole => ({ slot, hole, gem: gemIn(inlaid, slot, hole) }));
    // An empty hole counts as 0, so gems of grades 2 and 3 make 5.
    const grades = holes.reduce((sum, { gem }) => sum + (gem?.goodsGrade ?? 0), 0);
    // Praises a rise within the same slot, say from 5 to 6. Without the test of the slot, a mere
    // switch to one with better gems would set off the message.
    if (slot === this.shown.slot && grades > this.shown.grades) msgTip(Language.getString('store094'));
    // Has to follow the comparison, which needs the former values. It is stored after a fall too,
    // so that putting a gem back counts as a rise again.
    this.shown = { slot, grades };
    this.holes.replaceAll(holes);
    showDue(this.oneKeyInsertBtn, RedPointUtils.checkOneGemRedPoint(slot));
    // What has a place in the gear comes first: no merged gem comes apart again.
    showDot(this.oneKeyMergeBtn, RedPointUtils.checkGemOneKeyMerge() && !isAnyBetter());
  }

  /**
   * The request is passed as a function, so nothing is sent when the check has failed.
   */
  private ask(can: boolean, refusal: 'forge_gems_best' | 'forge_gems_single', request: () => void): void {
    if (can) sendOnce(this, request, GEvent.GEM_UPDATE);
    else msgTip(Language.getString(refusal));
  }

  override get power(): number {
    return App.store.gemCap;
  }

  /**
   * Counts filled holes and not grades: three gems in four holes give 3/4, whatever their grades
   * are.
   */
  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    const inlaid = App.goods.getGoodsListByBagType(Bag.GEMS);
    const count = HOLES.filter((hole) => gemIn(inlaid, slot, hole)).length;
    return { grade: `${count}/${HOLES.length}`, dot: RedPointUtils.checkOneGemRedPoint(slot) };
  }
}

/** The simplest gem that there is. */
function firstGem(): number {
  // Object.values goes through whole-number keys in ascending order, so find meets the lowest key
  // of that kind first. While the templates aren't loaded the result is 0.
  const items = Object.values(TemplateManager.allTemplateData?.itemtemp ?? {});
  // The kind is what remains of the tid without its last five digits: 1,234,567 would give 12.
  return items.find(({ tid }) => Math.floor(tid / 100_000) === kindFor(1))?.tid ?? 0;
}
