import { GObj } from '#core/GObj';
import { Container, Image } from '#engine';

/** A row of stars. A full row begins anew with the stars of the next tier. */
export class GeneralStarView extends Container {
  /** The lit stars by tier; the last one stays for all tiers above. */
  open_star_key: string[] | null = null;
  /** The star that is not lit; '' for none. */
  close_star_key = '';
  star_width = 0;
  gap = 0;
  private readonly stars: Image[] = [];
  private current = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  get maxStar(): number {
    return this.stars.length;
  }

  set maxStar(count: number) {
    const size = Math.abs(count);
    while (this.stars.length < size) this.stars.push(this.addChild(new Image()));
    while (this.stars.length > size) GObj.disposeObject(this.stars.pop());
  }

  get currStar(): number {
    return this.current;
  }

  set currStar(count: number) {
    this.current = count;
    const lit = this.open_star_key;
    if (!lit?.length) return;
    const tier = Math.max(0, Math.trunc((count - 1) / this.maxStar));
    for (const [i, star] of this.stars.entries()) {
      star.source =
        this.maxStar * tier + i < count ? lit[Math.min(tier, lit.length - 1)] : this.close_star_key;
      star.x = i * (this.star_width + this.gap);
    }
  }

  override dispose(): void {
    if (this.disposed) return;
    this.maxStar = 0;
    super.dispose();
  }
}
