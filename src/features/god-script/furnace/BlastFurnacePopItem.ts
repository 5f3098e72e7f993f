/*
 * Shows a family member at the furnace, with a button to help and one to take what that member has
 * for the player. `draw` chooses the visible parts from `set` and `get`, and both buttons go
 * through `ask`, which sends the request with the member's `uid`. Tapping the head opens the
 * player's details.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { FurnaceHelper } from '../board/GodScriptManager.ts';
import { FurnaceOp, GodScriptMsgProxy } from '../board/GodScriptMsgProxy.ts';

/**
 * Values of `get`: 1 shows the button with its dot, 2 the picture for taken, and any other
 * neither.
 */
const [WAITS, TAKEN] = [1, 2];

/** A member of the family at the furnace. */
export class BlastFurnacePopItem extends BaseItemRenderer<FurnaceHelper> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare vipLab: Label;
  declare capLab: Label;
  declare getBtn: Button;
  declare helpBtn: Button;
  declare isGetImg: DisplayObject;

  override initEvent(): void {
    const { HELP, TAKE } = FurnaceOp;
    // Help names no particular food and sends 0, while taking sends the `sonType` current at the
    // tap.
    this.helpBtn.addEventListener(Events.TOUCH_TAP, () => this.ask(HELP, 0, 'godscript_18'));
    this.getBtn.addEventListener(Events.TOUCH_TAP, () =>
      this.ask(TAKE, App.godScript.godScriptInfo.sonType, 'magic_practice39'),
    );
    this.headCell.addEventListener(Events.TOUCH_TAP, () => {
      if (this.data) void App.ui.popupByName(null, 'PlayerInfoAlert', this.data);
    });
  }

  protected override draw({ sex, head, hfrm, name, cap, vip, get, set }: FurnaceHelper): void {
    this.headCell.setData(head, 0, hfrm, 0, sex);
    this.nameLab.text = name;
    // A `vip` of 0 empties the label, so no text of an earlier draw stays behind.
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    this.capLab.text = Language.getString('public018', cap);
    // The button to help is there, with its dot, only as long as `set` is falsy.
    showPart(this.helpBtn, !set);
    showPart(this.getBtn, get === WAITS);
    showPart(this.isGetImg, get === TAKEN);
    showDot(this.getBtn, get === WAITS);
    showDot(this.helpBtn, !set);
  }

  private ask(
    op: typeof FurnaceOp.HELP | typeof FurnaceOp.TAKE,
    food: number,
    words: 'godscript_18' | 'magic_practice39',
  ): void {
    const send = () => GodScriptMsgProxy.sendGodSeatAlchemy(op, food, this.data?.uid);
    // The message appears only if `sendOnce` reports success, so a refused tap stays silent.
    if (sendOnce(this, send, GEvent.GOD_SCRIPT_HELP_UPDATE)) msgTip(Language.getString(words));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BlastFurnacePopItem: BlastFurnacePopItem;
  }
}

registerPart('BlastFurnacePopItem', BlastFurnacePopItem);
