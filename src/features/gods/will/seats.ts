/*
 * Describes the battle places to the shared seats widget: which there are, who sits in them, who
 * may sit, and how a god is sent to one. Seats and fighters are read from the live data at each
 * call, and the listed events tell when to read again.
 */
import { App } from '#core/App';
import { vip } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { plainCard } from '#widgets/growth/looks/lookCard';
import type { Seats } from '#widgets/growth/seats/seats';
import { GodWillMsgProxy } from '../core/GodWillMsgProxy.ts';
import { godFigures, listedGods } from '../core/lineup.ts';

/** The places from which gods fight when they are called. VIP grades open them one after the other. */
export const godSeats: Seats = {
  sign: 'meditation',
  // The keys of battlePlaces are the places and its values the VIP grades. A place without a god
  // gets 0 in who.
  seats() {
    const { battlePlaces, battleDic } = App.godwill;
    return Object.entries(battlePlaces).map(([place, grade]) => ({
      who: battleDic[place] ?? 0,
      gate: vip(grade),
      opens: Language.getString('gods_vip_place', grade),
    }));
  },
  // Only gods who have come can fight, so those of grade 0 are left out.
  fighters: () =>
    listedGods()
      .filter(({ grade }) => grade > 0)
      .map(({ temp, subType, grade }) => ({
        id: subType,
        power: godFigures.power(godFigures.state(), subType),
        look: { ...plainCard(godFigures, temp), grade },
      })),
  place: (seat, god) => GodWillMsgProxy.sendGodWillBattle(seat, god),
  event: [
    GEvent.GOD_WILL_BATTLE_INFO,
    GEvent.GOD_WILL_SKILL_INFO,
    GEvent.GOD_WILL_INFO,
    GEvent.VIP_INFO_UPDATE,
  ],
};
