import { Component, theme } from '#engine';
import { paletteAt } from '#engine/display/palettes';

/** The ground of a title and its sign. They have the form of the family that they lie in, which popups learn late. */
export class FamilyTitle extends Component {
  protected override onAddedToStage(): void {
    this.skinName = theme.pathOf(`FamilyTitle.${paletteAt(this)}`);
    super.onAddedToStage();
  }
}
