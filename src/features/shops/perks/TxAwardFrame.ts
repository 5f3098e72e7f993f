/*
 * Fills its parent edge to edge with a scene and offers two ways out. A tap on the backdrop just
 * closes the screen, while the button opens the page from OpenUrlConst and then closes the screen
 * too.
 */
import { App } from '#core/App';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';

/** The platform's own invitation to more games. A tap beside it closes it. */
export class TxAwardFrame extends BaseUI {
  declare maskBg: DisplayObject;
  declare goMoreGame: Button;

  constructor(id = '') {
    super(id);
    this.left = this.right = this.top = this.bottom = 0;
  }

  override initView(): void {
    const [name, note] = ['perk_more_name', 'perk_more_note'] as const;
    setScene(this, { name: Language.getString(name), note: Language.getString(note), beast: 'dragon' });
  }

  override initEvent(): void {
    // Both handlers share this function. It closes by the id under which the feature registers the
    // screen, so the two must stay the same.
    const close = () => App.ui.close(UIConst.TXAWARD);
    this.maskBg.addEventListener(Events.TOUCH_TAP, close);
    this.goMoreGame.addEventListener(Events.TOUCH_TAP, () => {
      App.tavrelSDK.openURL(OpenUrlConst.GMAE_CENTER_URL);
      close();
    });
  }
}
