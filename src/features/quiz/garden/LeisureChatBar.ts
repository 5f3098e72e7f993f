/*
 * Puts a bar for speaking on the UI layer of the garden, with a menu of ready phrases and a button
 * for the window of past comments. Typed text leaves through LeisureMsgProxy.sendLeisureBarrage. A
 * phrase comes back from its list row as the event LEISURE_QUICK_MSG and is only written into the
 * input, so the player can still change it before he sends it.
 */
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type List, type TextInput } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { popupFrom } from '#widgets/base/popupFrom';
import { sayTyped } from '#widgets/chat/sayTyped';
import { showPart } from '#widgets/dialogs/showPart';
import { BarragePopUi } from './BarragePopUi.ts';
import { LeisureMsgProxy } from './LeisureMsgProxy.ts';
import { QUICK } from './rules.ts';

/** In the garden: a line to say something that passes over everybody's head. */
export class LeisureChatBar extends BaseUI {
  /**
   * These fields only declare types and emit no code, so parts that are set while super() runs are
   * not reset to undefined afterwards.
   */
  declare sendLab: TextInput;
  declare sendBtn: Button;
  declare quickBtn: Button;
  declare historyBtn: Button;
  declare quickGroup: DisplayObject;
  declare quickList: List;

  constructor() {
    super('LeisureChatBar');
    // The pace of the map stands beside it.
    this.horizontalCenter = -34;
    this.bottom = 200;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    // QUICK holds text keys, not sentences. They are looked up once, when the view is built.
    this.quickList.dataProvider = new ArrayCollection(QUICK.map((key) => Language.getString(key)));
    showPart(this.quickGroup, false);
  }

  override initEvent(): void {
    sayTyped(this, LeisureMsgProxy.sendLeisureBarrage);
    // The group's own visible flag decides, so the button opens the menu again after a chosen
    // phrase has closed it.
    this.quickBtn.addEventListener(Events.TOUCH_TAP, () =>
      showPart(this.quickGroup, !this.quickGroup.visible),
    );
    this.onTap(this.historyBtn, () => popupFrom(this, BarragePopUi));
    this.listen(GEvent.LEISURE_QUICK_MSG, (text: string) => {
      this.sendLab.text = text;
      showPart(this.quickGroup, false);
    });
  }
}
