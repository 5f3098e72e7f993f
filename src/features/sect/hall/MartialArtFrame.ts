/*
 * Lets a player without a sect choose one. Each gate's button asks for confirmation, and only then
 * is the request to join sent. The screen doesn't change on the tap but on the sect info that
 * follows: once that names a sect, this screen gives way to the sect's own.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';

/** For players without a sect: the gates of all of them. Whoever walks through one stays. */
export class MartialArtFrame extends BaseUI {
  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    for (const sect of StaticData.MARTIALART_LIST) {
      // Buttons are found by name, so joinBtn1 belongs to sect 1. The skin needs one for every
      // sect in the list, or the next line throws.
      const button = (this as unknown as Record<string, Button>)[`joinBtn${sect}`];
      button.addEventListener(Events.TOUCH_TAP, () => this.ask(sect), this);
      showDot(button, true);
    }
    this.listen(GEvent.MARTIALT_INFO, this.__infoHandler);
  }

  override initData(): void {
    const { joinBtn1 } = this as unknown as Record<string, Button>;
    // The guide is given the first gate as its target.
    GuideManager.instance.execute(GuideConst.TYPE_MARTIALART, GuideConst.STEP_5, joinBtn1);
  }

  private ask(sect: number): void {
    Alert.show2({
      text: Language.getString('sect_ask_join', Language.getString(`martialart_name_${sect}`)),
      // The request waits for the sect info, the same event that __infoHandler switches screens
      // on.
      confirmCall: () => sendOnce(this, () => MartialArtMsgProxy.join(sect), GEvent.MARTIALT_INFO),
    });
  }

  private __infoHandler(): void {
    const { fid } = App.martialArt.info;
    // The info can arrive while the player still has no sect; the gates then stay open.
    if (!fid) return;
    App.ui.close(UIConst.MARTIALART);
    App.ui.open(UIConst.MARTIALARTSELF);
    msgTip(Language.getString('sect_joined', Language.getString(`martialart_name_${fid}`)));
  }
}
