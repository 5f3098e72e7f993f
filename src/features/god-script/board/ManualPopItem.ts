/*
 * Draws one reward row from a manualPopVo and asks the server for the reward. The vo's status
 * decides the look: a taken reward swaps the button for a label, a waiting one gets the button's
 * normal skin, and one below its level gets the 'later' skin. draw fills in the goods and passes
 * on to updateStatus, which also runs by itself on GOD_SCRIPT_MANUAL_UPDATE, so a claimed row
 * changes in place and keeps its position in the list.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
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
  registerPart,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { DO, GodScriptMsgProxy } from './GodScriptMsgProxy.ts';
import { BELOW, type manualPopVo, TAKEN, WAITING } from './manualPopVo.ts';

const PRIVILEGES = 8;

/** A level of the manual with its reward. Only who holds the ten privileges takes it. */
export class ManualPopItem extends BaseItemRenderer<manualPopVo> {
  declare titleLab: Label;
  declare itemGroup: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.GOD_SCRIPT_MANUAL_UPDATE, () => {
      const { data } = this;
      // Object.assign writes like a plain assignment, so a setter on lv would run here. The write
      // has to come before updateStatus, which reads status.
      if (data) Object.assign(data, { lv: data.lv });
      this.updateStatus();
    });
  }

  protected override draw(data: manualPopVo): void {
    this.itemGroup.dataProvider = new ArrayCollection(data.reward);
    this.updateStatus();
  }

  private updateStatus(): void {
    if (!this.data) return;
    const { lv, status } = this.data;
    showPart(this.getBtn, status !== TAKEN);
    showPart(this.getImg, status === TAKEN);
    const color = status === BELOW ? Color.C_S : Color.B_S;
    const text = Language.getString('godscript_26', color, App.godScript.manualInfo.g, lv);
    this.titleLab.textFlow = parseMarkup(text);
    this.getBtn.skinState = status === WAITING ? undefined : 'later';
    // Without the privilege a waiting reward keeps its normal button but gets no dot, since a tap
    // would only bring up the question about the privilege.
    showDot(this.getBtn, status === WAITING && App.privilege.checkTenPrivilege());
  }

  /**
   * A row without data falls back to BELOW and ends in a tip. TAKEN has no branch because
   * updateStatus has hidden the button by then.
   */
  private __getHandler(): void {
    const { lv = 0, status = BELOW } = this.data ?? {};
    if (status === BELOW) msgTip(Language.getString('godscript_27'));
    else if (!App.privilege.checkTenPrivilege()) askForPrivilege();
    else if (
      sendOnce(this, () => GodScriptMsgProxy.sendManual(DO, lv), GEvent.GOD_SCRIPT_MANUAL_UPDATE, {
        isQuick: true,
      })
    )
      msgTip(Language.getString('xiwu08'));
  }
}

function askForPrivilege(): void {
  Alert.show2({
    text: Language.getString('godscript_28'),
    confirmCall: () => SwitchHelps.openRewardHall(PRIVILEGES),
    yesText: Language.getString('rewardhall5'),
    noText: Language.getString('6'),
    unableCloseEvent: true,
  });
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ManualPopItem: ManualPopItem;
  }
}

registerPart('ManualPopItem', ManualPopItem);
