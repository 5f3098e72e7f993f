import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** The bounty board: bounties to take, and the player's own. It lies over the chat, or stands by itself after a fight. */
export class PayTaskFrame extends TabFrame {
  declare condLab: Label;

  override initView(): void {
    super.initView();
    const { setvip } = App.paytask.conDict;
    this.condLab.text = standing.vip() < setvip ? Language.getString('paytask02', setvip) : '';
  }

  /** As a popup. */
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
