/*
 * Keeps a list filled with the bags of the luck rewards, and refills it whenever one of the two
 * record events comes. Each row starts from the goal that its base class works out and replaces
 * the title and both actions. The luck in that title comes from the pyramid's record, not from the
 * bag's own.
 */
import { BagRow } from '#activities/BagRow';
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The rewards for luck. */
export class GodLuckCountPopUi extends PopUI {
  declare itemList: List;
  private readonly steps = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.itemList.dataProvider = this.steps;
  }

  override initEvent(): void {
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.initData);
  }

  override initData(): void {
    // The list stays bound to this one collection, so only its contents change. Without a record
    // it is emptied.
    this.steps.replaceAll(App.funny.godLuckStepVo?.bagList ?? []);
  }
}

/** One of them: so much luck, and what it brings. */
export class GodLuckScoreItem extends BagRow {
  protected override get goal() {
    const bag = this.data;
    const goal = super.goal;
    if (!bag || !goal) return goal;
    const need = bag.conditionList[0]?.value ?? 0;
    const luck = App.funny.godLuckHighVo?.actData.p1 ?? 0;
    // Luck of 50 meets a need of 50 and gives B_S; a need of 100 gives C_S.
    const colour = luck >= need ? Color.B_S : Color.C_S;
    return {
      ...goal,
      title: Language.getString('fairysland17', need, colour, luck, need),
      claim: () =>
        claimBag(this, bag, {
          // The tip follows the request at once and does not wait for an answer.
          send: (id) => {
            FunnyMsgProxy.sendReceiveReward(id);
            msgTip(Language.getString('magic_practice39'));
          },
        }),
      go: () => msgTip(Language.getString('204', need)),
    };
  }
}
