/*
 * Lists the family's floors and lets a player who holds a mine call relatives to his own. initData
 * asks the server for the floors and fills the popup at once from what is already known; the
 * events then run fill again. A tap in one of the rows closes the popup through DRAGON_LAND_EVENT.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { type FamilyFloor, FamilyOp } from '../protocol.ts';

/** The floors on which the player's family digs. */
export class DragonLandPopUi extends PopUI {
  declare itemList: List;
  declare landBg: DisplayObject;
  declare currLabel: Label;
  declare inviteBtn: Button;
  private readonly itemData = new ArrayCollection<FamilyFloor>();

  override initView(): void {
    this.itemList.dataProvider = this.itemData;
  }

  override initEvent(): void {
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, this.invite, this);
    this.listen([GEvent.DRAGON_CRAFT_LAND, GEvent.DRAGON_CRAFT_MINE_INFO], this.fill);
    this.listen(GEvent.DRAGON_LAND_EVENT, this.dispose);
  }

  override initData(): void {
    DragonMsgProxy.getFamillyInfo(FamilyOp.FLOORS);
    this.fill();
  }

  private fill(): void {
    const { points } = App.dragon.dragonFamillyInfo();
    // A copy is handed over, so the collection does not share its array with the stored family
    // information.
    this.itemData.replaceAll([...points]);
    const { holdsMine } = App.dragon;
    this.currLabel.text = Language.getString('dragoncraft48', App.dragon.dragonMineInfo().floor);
    // With no floors the background takes the place of both the list and the invitation.
    showPart(this.landBg, !points.length);
    for (const part of [this.itemList, this.inviteBtn]) showPart(part, points.length > 0);
    // The line names the floor of the player's mine, so it needs a mine as well as a list.
    showPart(this.currLabel, points.length > 0 && holdsMine);
    // Relatives are called to a mine of one's own.
    this.inviteBtn.skinState = holdsMine ? undefined : 'later';
  }

  private invite(): void {
    // Without a mine the button only looks different and can still be tapped, so the condition is
    // tested again here.
    if (!passes(gate(() => App.dragon.holdsMine, 'dragoncraft80'))) return;
    DragonMsgProxy.getFamillyInfo(FamilyOp.CALL, App.dragon.dragonMineInfo().floor);
    this.dispose();
  }
}
