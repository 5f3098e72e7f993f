/*
 * Connects the food records of the player with the server. Incoming updates are tied to the
 * records in App.food and to the events on which the food views redraw; outgoing requests eat food
 * or raise the epicure rank.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { FoodMsgProxy: In } = Incoming;
const { FoodMsgProxy: Out } = Outgoing;

/** Eats one kind of food, or all that can be eaten. */
export const [EAT, EAT_ALL] = [1, 4] as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.eatFoodUpdate]: Partial<typeof App.food.eatFoodInfos>;
    [In.epicureUpdate]: Partial<typeof App.food.epicureInfos>;
  }
}

export class FoodMsgProxy extends stateMessages({
  [In.eatFoodUpdate]: { record: () => App.food.eatFoodInfos, event: GEvent.EAT_FOOD_UPDATE },
  [In.epicureUpdate]: { record: () => App.food.epicureInfos, event: GEvent.EPICURE_UPDATE },
}) {
  /**
   * The op is typed as the literal EAT, so the compiler refuses EAT_ALL here, and the other way
   * round in sendAutoEat.
   */
  static readonly sendEatFoodRequest = request<[food: number, count: number, op: typeof EAT]>(
    Out.sendEatFoodRequest,
  );
  static readonly sendAutoEat = request<[op: typeof EAT_ALL]>(Out.sendAutoEat);
  static readonly sendEpicureUpGradeRequest = request<[part: 1, grades: 1]>(Out.sendEpicureUpGradeRequest);
}
