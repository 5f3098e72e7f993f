/*
 * Shows the helpers' places with their joint power and fills them by one press. Opening the popup
 * stores the companion type and draws, and news of the helpers or of the VIP grade draws again
 * from that stored type. A press only sends a request; it leaves the shown places alone until such
 * news arrives.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import { BattleOp } from '../core/requests.ts';
import { bestWorkers, type WorkSlot, workSlots } from '../core/work.ts';
import '../work/ImmWorkItem.ts';

/** The places of those who help a partner who fights by herself, and the button that fills them with the strongest. */
export class ImmBattelAidPopui extends PopUI {
  declare itemGroup: List;
  declare powerLab: Label;
  declare oneKeyBtn: Button;

  /**
   * Bound to the list once and then refilled, so the list keeps its data source through every
   * redraw.
   */
  private readonly slots = new ArrayCollection<WorkSlot>([]);
  /** The companion type. */
  private type = 0;

  override initView(): void {
    this.itemGroup.dataProvider = this.slots;
  }

  override initEvent(): void {
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    this.listen([GEvent.FERE_WORK_INFO, GEvent.VIP_INFO_UPDATE], this.update);
  }

  /**
   * The type has to be stored first, because `update` reads it from the field.
   */
  protected override draw(type: number): void {
    this.type = type;
    this.update();
  }

  private update(): void {
    this.slots.replaceAll(workSlots(this.type));
    this.powerLab.text = Language.getString('rank30', App.imm.fereWorkCap);
    showDot(this.oneKeyBtn, RedPointUtils.ImmBattleRedPoint(this.type));
  }

  /**
   * If the best choice changes nothing, the player gets a tip and no message is sent.
   */
  private __oneKeyHandler(): void {
    const { slots, changes } = bestWorkers(this.type);
    if (!changes) msgTip(Language.getString('imm188'));
    else sendOnce(this, () => ImmortalMsgProxy.sendImmBattle(BattleOp.AID, 0, slots), GEvent.FERE_WORK_INFO);
  }
}
