import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { msgTip } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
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
    avatarBtn.selected = App.scene.avatarHide;
  }

  override initEvent(): void {
    this.avatarBtn.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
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
