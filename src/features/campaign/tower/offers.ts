/*
 * Tells which towers are listed and which have something for sale at the moment. `isListed` asks a
 * switch for three towers and lets the others pass. `offerOf` hands out an offer while its own
 * `isOpen` agrees, so callers can use the result both to show a button and to open the shop.
 */
import { App } from '#core/App';
import { events } from '#core/gates/events';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';

const { FIGHT_FERE_A_INDEX, FIGHT_FIRE_A_INDEX, DARK_FIVE_INDEX } = StaticData;

const companions = neighbour('imm' as string, { isAnimalsBuy: (): boolean => false });

/** Towers that the server can take off the list. */
const SWITCHES: Record<number, number> = {
  [FIGHT_FERE_A_INDEX]: 1164,
  [FIGHT_FIRE_A_INDEX]: 2015,
  [DARK_FIVE_INDEX]: 6035,
};

export const isListed = (tower: number) => !(tower in SWITCHES) || isopen(SWITCHES[tower]);

interface Offer {
  isOpen: () => boolean;
  open: () => void;
}

const FLAMES = 'AnimalsTowerBuyPopUi';
const PEAK_PRIVILEGE = 9;

/** What is sold for a tower beside its challenges, while it is. */
const offers: Record<number, Offer> = {
  [FIGHT_FIRE_A_INDEX]: {
    isOpen: () => App.ui.hasPopup(FLAMES) && companions.isAnimalsBuy(),
    open: () => App.ui.popupByName(null, FLAMES),
  },
  [DARK_FIVE_INDEX]: {
    isOpen: () => events.checkPeakPrivilegeOpen(),
    open: () => SwitchHelps.openRewardHall(PEAK_PRIVILEGE),
  },
};

/**
 * Gives undefined both for a tower without an offer and for an offer that is closed now; nothing
 * is remembered between calls.
 */
export const offerOf = (tower: number): Offer | undefined =>
  offers[tower]?.isOpen() ? offers[tower] : undefined;
