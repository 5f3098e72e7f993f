/*
 * Lists, for each reward ladder, the events after which its red dot may have changed; the three
 * bank plans share one array, so they refresh together.
 */
import { GEvent } from '#core/tables/GEvent';
import type { LadderName } from './ladders.ts';

const bank = [GEvent.BANK_GET_UPDATE, GEvent.DAY_INFO_UPDATE, GEvent.LEVEL_CHANGE, GEvent.MARTIALT_INFO];

/** After these something was reached or taken. */
export const EVENTS: Record<LadderName, readonly string[]> = {
  login: [GEvent.SEVEN_LOGIN_GET_UPDATE],
  online: [GEvent.ONLINE_TIME_GET_UPDATE],
  sign: [GEvent.DAY_SIGN_UPDATE],
  landing: [GEvent.AWARD_GET_UPDATE, GEvent.DAY_INFO_UPDATE],
  wealth: [GEvent.WEALTHSTONE_UPDATE],
  bankgold: bank,
  bankgrow: bank,
  bankgrow1: bank,
};
