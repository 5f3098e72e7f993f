import { TabFrame } from '#widgets/base/TabFrame';
import type { SceneView } from '#widgets/figure/SceneView';

/** What the VIP grades open early. It has one tab, and none stands on the scene: the subject needn't step aside. */
export class VipOpenFrame extends TabFrame {
  declare sceneView: SceneView;

  override initView(): void {
    super.initView();
    this.sceneView.skinState = undefined;
  }
}
