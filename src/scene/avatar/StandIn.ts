import { later } from '#core/time/later';
import { type Container, Image } from '#engine';

/** Most pictures come sooner. */
const PATIENCE = 600;
const FEET = { x: 32, y: 88 };

/** Takes the place of a figure whose pictures have not come for a while, and perhaps never will. */
export class StandIn {
  private isWaiting = false;
  private picture: Image | null = null;

  constructor(
    private readonly figure: Container,
    private readonly isMissing: () => boolean,
  ) {}

  /** The figure has asked for pictures, or got them. */
  update(): void {
    if (!this.isMissing()) {
      this.picture?.dispose();
      this.picture = null;
    } else if (!this.isWaiting && !this.picture) {
      this.isWaiting = true;
      later(this.figure, PATIENCE, () => {
        this.isWaiting = false;
        if (this.isMissing()) this.show();
      });
    }
  }

  private show(): void {
    this.picture = this.figure.addChildAt(new Image(), 0);
    this.picture.source = 'game_json.figure_missing_png';
    this.picture.x = -FEET.x;
    this.picture.y = -FEET.y;
  }
}
