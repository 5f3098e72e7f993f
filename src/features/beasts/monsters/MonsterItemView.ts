import { registerPart } from '#engine';
import { GalleryCell } from '#widgets/bodies/GalleryCell';

/** A monster in its lantern. Of one that hasn't moved in only the eyes are seen. */
export class MonsterItemView extends GalleryCell {
  override dataChanged(): void {
    super.dataChanged();
    // Its picture is dark already.
    if (this.initFinish) this.subjectView.tint = 0xffffff;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MonsterItemView: MonsterItemView;
  }
}

registerPart('MonsterItemView', MonsterItemView);
