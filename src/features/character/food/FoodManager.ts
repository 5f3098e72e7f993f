import type { Eaten, Epicure } from './food.ts';

/** What the player has eaten, and how far that has led among the epicures. */
export class FoodManager {
  readonly _epicureInfos: Epicure = {};
  readonly _eatFoodInfos: Eaten = {};

  get epicureInfos(): Epicure {
    return this._epicureInfos;
  }

  get eatFoodInfos(): Eaten {
    return this._eatFoodInfos;
  }

  /** The points of all food so far. */
  getTotalGp(): number {
    return this._eatFoodInfos.fe || 0;
  }
}
