/*
 * Lets the shared seat widgets work with the animals: who sits where, who could sit, and how to
 * ask for a change. It keeps no state, but reads App.ma at each call.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { Seats } from '#widgets/growth/seats/seats';
import { GoOp, mythicalAnimals, places } from './growth.ts';
import { MythicalMsgProxy } from './MythicalMsgProxy.ts';

export const animalSeats: Seats = {
  sign: 'fox',
  seats() {
    const slots = App.ma.getAllGoStatus();
    // The configured number of places sets the length, so a short or empty list still gives every
    // seat, with 0 for nobody.
    return Array.from({ length: places() }, (_, index) => {
      const slot = slots[index];
      return { who: (!slot?.isNull && slot?.subType) || 0 };
    });
  },
  // Sleeping animals are left out, as the server would refuse them.
  fighters: () =>
    App.ma.animals
      .filter((animal) => App.ma.getAniLv(animal) > 0)
      .map((animal) => {
        const { name = '', qua, p5 } = templateOf(mythicalAnimals, animal) ?? {};
        return {
          id: animal,
          power: App.ma.getAniCap(animal),
          look: { name, quality: qua, grade: App.ma.getAniLv(animal), beast: String(p5 ?? '') },
        };
      }),
  place: (seat, animal) => MythicalMsgProxy.requestGo(GoOp.PLACE, seat, animal),
  vacates: true,
  event: GEvent.MYTHICAL_UPG,
};
