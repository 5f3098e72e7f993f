/*
 * Ties the red dot to the seats: it shows while the fairy frame is open to the player and
 * strongerOnes finds something for fairySeats.
 */
import { isFrameOpen } from '#core/gates/frameCheck';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { DotRule } from '#widgets/base/dots';
import { strongerOnes } from '#widgets/growth/seats/seats';
import { fairySeats } from './seats.ts';

export const fairyRules: Partial<RedPointRules> = {
  /** Some item would make the seats stronger. */
  checkAllRedPoint: () => isFrameOpen(UIConst.FAIRY_FRAME) && strongerOnes(fairySeats).length > 0,
};

/**
 * Seats and bag both decide the answer, so news of either calls for a fresh look.
 */
export const fairyDot: DotRule = {
  rule: () => RedPointUtils.checkAllRedPoint(),
  events: [GEvent.FAIRY_BATTLE_INFO, GEvent.GOODS_UPDATE],
};
