import { Group, Image } from '#engine';

const litStar = (tier: number) => `game_json.big_star_${tier}_png`;
const DARK_STAR = 'game_json.store_star_off_png';

/**
 * Stars in a row: `<Part is="StarRow" id="starGroup" places={5} size={30} />`. A full row begins anew in the next colour,
 * over the last one.
 */
export class StarRow extends Group {
  private side = 24;
  private current = 0;
  /** Other pictures than stars. */
  lit = '';
  dark = '';

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** How many stand side by side. */
  get places(): number {
    return this.numChildren;
  }

  set places(count: number) {
    while (this.numChildren < count) this.addChild(new Image());
    this.draw();
  }

  /** How wide each of them is. */
  get size(): number {
    return this.side;
  }

  set size(size: number) {
    this.side = size;
    this.draw();
  }

  get stars(): number {
    return this.current;
  }

  set stars(stars: number) {
    this.current = stars;
    this.draw();
  }

  private draw(): void {
    const { places, side, current } = this;
    const tier = Math.max(Math.ceil(current / places), 1);
    const lit = current - (tier - 1) * places;
    for (const [place, star] of (this.children as Image[]).entries()) {
      const own = place < lit ? tier : tier - 1;
      const source = own ? this.lit || litStar(own) : this.dark || DARK_STAR;
      Object.assign(star, { source, width: side, height: side, ...this.placeOf(place) });
    }
  }

  /** The upper left corner of a star. */
  protected placeOf(place: number): { x: number; y: number } {
    return { x: place * this.side, y: 0 };
  }
}
