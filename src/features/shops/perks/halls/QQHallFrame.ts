import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab } from '#widgets/base/tabs';
import { setScene } from '#widgets/figure/SceneView';

/** What the game hall gives to everybody who plays there. */
export class QQHallFrame extends TabFrame {
  protected override tabShown({ label = '', sign }: Tab): void {
    setScene(this, { name: Language.getString(label), relic: sign });
  }
}

/** What it gives to blue diamonds. */
export class BlueDiamondFrame extends QQHallFrame {}
