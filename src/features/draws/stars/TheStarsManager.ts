/** What was found in new houses. */
export interface Found {
  tid: number;
  count: number;
}

export interface Town {
  /** Houses of all players. */
  houses?: number;
}

export interface Builder {
  /** Houses of the player, and the stars over them. */
  houses?: number;
  stars?: number;
  /** What the last ones held. */
  found?: Found[];
}

/** The town under the stars, and the player's part in it. */
export class TheStarsManager {
  houses = 0;
  ownHouses = 0;
  stars = 0;
  private found: Found[] = [];

  parseServer({ houses = this.houses }: Town = {}): void {
    this.houses = houses;
  }

  parsePersion({ houses = this.ownHouses, stars = this.stars, found }: Builder = {}): void {
    Object.assign(this, { ownHouses: houses, stars });
    if (found) this.found = found;
  }

  /** What was found last. It is told once. */
  takeFound(): Found[] {
    const { found } = this;
    this.found = [];
    return found;
  }
}
