import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, type DisplayObject, Events, type Label, type TextInput } from '#engine';
import { CheckCard } from '#platform/game/indulge/CheckCard';
import { IndulgeMsgProxy } from '#platform/game/indulge/IndulgeMsgProxy';
import { PopUI } from '#widgets/base/PopUI';

const PATIENCE = 10_000;

/** Registers the player with a real name and an identity number. The server has the last word on both. */
export class IndulgeRegisterView extends PopUI {
  declare nameInput: TextInput;
  declare numberInput: TextInput;
  declare faultLab: Label;
  declare sendBtn: Button;
  declare closeBtn: DisplayObject;
  /** The game doesn't go on without. */
  private isMust = false;

  override initEvent(): void {
    this.sendBtn.addEventListener(Events.TOUCH_TAP, this.send, this);
    this.listen(GEvent.INDULGE_UPDATE, this.answered);
  }

  protected override draw(isMust = false): void {
    this.isMust = isMust;
    this.closeBtn.visible = !isMust;
  }

  override show(): void {
    // On this layer a tap beside the popup doesn't close it.
    if (this.isMust)
      LayerManager.instance.addToLayer(this, LayerManager.NOTICE, LayerManager.BLCAK_BLOCKGOUND);
    else super.show();
  }

  private send(): void {
    const name = this.nameInput.text.trim();
    const number = this.numberInput.text.trim();
    const isComplete = name.length > 1 && CheckCard.checkIdCard(number);
    this.faultLab.text = isComplete
      ? ''
      : Language.getString(name.length > 1 ? 'authen_desc12' : 'indulge_no_name');
    if (!isComplete) return;
    this.sendBtn.enabled = false;
    later(this, PATIENCE, () => (this.sendBtn.enabled = true));
    App.socket.asking(() => {
      IndulgeMsgProxy.sendIndulgeRegister(name, number);
      return this;
    });
  }

  /** The server also reports without being asked, as after a lost connection: only an answer can be a refusal. */
  private answered(): void {
    if (App.indulge.indulgeVO.isRegistered) this.dispose();
    else if (!this.sendBtn.enabled && !App.enterFrame.resting) {
      this.sendBtn.enabled = true;
      this.faultLab.text = Language.getString('authen_desc12');
    }
  }
}
