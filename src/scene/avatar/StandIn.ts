import { type Container, Image, now } from '#engine';

/** Most pictures come sooner. */
const PATIENCE = 600;
const FEET = { x: 32, y: 88 };

/** Takes the place of a figure whose pictures have not come for a while, and perhaps never will. */
export class StandIn {
  private since = 0;
  private picture: Image | null = null;

  constructor(private readonly figure: Container) {}

  /** On every frame, with whether there is nothing to see of the figure. */
  update(isMissing: boolean): void {
    if (!isMissing) {
      this.since = 0;
      this.picture?.dispose();
      this.picture = null;
      return;
    }
    this.since ||= now();
    if (this.picture || now() - this.since < PATIENCE) return;
    this.picture = this.figure.addChildAt(new Image(), 0);
    this.picture.source = 'game_json.figure_missing_png';
    this.picture.x = -FEET.x;
    this.picture.y = -FEET.y;
  }
}
