import { LayerManager } from '#core/screens/LayerManager';
import { Group, Image, type Size } from '#engine';

/** A part of a frame that shows the land of its family behind it, over the map and under the bars. */
export class FamilyBackdrop extends Group {
  private readonly picture = Object.assign(new Image(), {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    touchEnabled: false,
  });

  set land(land: string) {
    this.picture.source = `scene/backdrop_${land}.jpg`;
  }

  override dispose(): void {
    if (this.disposed) return;
    super.dispose();
    this.picture.dispose();
  }

  protected override measure(): Size {
    return { width: 0, height: 0 };
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    LayerManager.instance.uiLayer.addChildAt(this.picture, 0);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.picture.removeFromParent();
  }
}
