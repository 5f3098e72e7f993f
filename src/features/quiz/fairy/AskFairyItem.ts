/*
 * Draws one encounter and starts what belongs to its kind: a talk is sent straight away, a game
 * opens its window, and a fight leads to a map or is settled by the envoy. Before that, the
 * handler notes the kind in `App.askFairy.copyAskType`, since the award message doesn't say what
 * it is for and the receivers tell it by this field.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { enterMap } from '#scene/enterMap';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { AskFairyGuessingPopui } from './AskFairyGuessingPopui.ts';
import { AskFairyMsgProxy } from './AskFairyMsgProxy.ts';
import { ENCOUNTERS, FairyOp, Meet, meetOf } from './rules.ts';

/** Somebody on the way. */
export class AskFairyItem extends BaseItemRenderer<number> {
  declare bgImg: ImageIcon;
  declare subjectView: SubjectView;
  declare doBtn: Button;

  override initEvent(): void {
    this.doBtn.addEventListener(Events.TOUCH_TAP, this.__doHandler, this);
    this.listen(GEvent.ASK_FAIRY_INFO, this.dataChanged);
  }

  protected override draw(data: number): void {
    const id = data;
    // With the envoy of the current chapter a fight needs no map, so the button gets another
    // label.
    const isQuick = meetOf(id) === Meet.FIGHT && App.askFairy.getIsBuy();
    this.bgImg.source = IconManager.getFairyChapBg(id);
    this.subjectView.show(ENCOUNTERS[id]);
    this.doBtn.label = Language.getString(isQuick ? 'arena13' : `askfairy_btn_${id}`);
    showDot(this.doBtn, App.askFairy.left > 0);
  }

  private __doHandler(): void {
    const { askFairy } = App;
    const id = this.data;
    // An encounter of 0 or a row without data has nothing to start.
    if (!id) return;
    // Stops here when the day's encounters are used up, before any state is changed.
    if (askFairy.left <= 0) {
      msgTip(Language.getString('26'));
      return;
    }
    const type = askFairy.getMeetTypeById(id);
    if (type === Meet.TALK) {
      // Set before sending: `AskFairyView` opens the window for a talk's award only if the kind is
      // `TALK`, and with the id noted here.
      Object.assign(askFairy, { copyAskType: type, copyAskId: id });
      sendOnce(this, () => AskFairyMsgProxy.sendAskFairy(FairyOp.TALK, id), GEvent.ASK_FAIRY_INFO);
    } else if (type === Meet.FIGHT) this.fight(id);
    else if (type === Meet.GAME) {
      askFairy.copyAskType = type;
      App.ui.popup(UIConst.TASK, AskFairyGuessingPopui, id);
    }
  }

  /** Demons are driven away on their map, or by the envoy. */
  private fight(id: number): void {
    const { askFairy } = App;
    askFairy.copyAskType = Meet.FIGHT;
    // Leaves before both ways of fighting, so the envoy can't be used either while the scene
    // refuses to switch.
    if (!App.scene.isCanSwitc()) return;
    if (askFairy.getIsBuy()) {
      // The 1 reports the fight as won, without entering the map.
      const send = () => AskFairyMsgProxy.sendAskFairy(FairyOp.FIGHT, id, 1);
      if (sendOnce(this, send, GEvent.ASK_FAIRY_INFO)) msgTip(Language.getString('ancestor4'));
      return;
    }
    // `MapAskedObjiter` reads this id when the map starts, so it must be set before `enterMap`.
    askFairy.copyAskId = id;
    enterMap(StaticData.ASK_TYPE_2_MAPID, { back: [UIConst.TASK] });
  }
}
