import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { msgTip } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { Events, type ToggleButton } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Asks the server to hide the other players, or to show them again. The scene follows the server's word. */
export class ShowAvatarBar extends BaseUI {
  declare avatarBtn: ToggleButton;

  constructor() {
    super('ShowAvatarBar');
    this.horizontalCenter = -213;
    this.bottom = 272;
  }

  override initView(): void {
    const { avatarBtn } = this;
    avatarBtn.autoToggle = false;
    avatarBtn.selIcon = 'bar_json.bar_shield_png';
    avatarBtn.unselIcon = 'bar_json.bar_unshield_png';
    this.follow();
  }

  override initEvent(): void {
    this.avatarBtn.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    // The wish may have been lost with the connection.
    this.listen([KsEvent.GAME_RECONNECTION], this.follow);
  }

  private follow(): void {
    this.avatarBtn.selected = App.scene.avatarHide;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  private __tapHandler(): void {
    const hide = !App.scene.avatarHide;
    CommonMsgProxy.sendAvatarStatus(hide ? 1 : 0);
    this.avatarBtn.selected = hide;
    msgTip(Language.getString(hide ? 'public116' : 'public115'));
  }
}
