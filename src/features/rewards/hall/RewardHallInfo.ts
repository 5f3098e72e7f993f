/** What a player has reached and taken in the reward hall. Taken rewards are masks, day 1 the lowest bit. */
export class RewardHallInfo {
  /** Days in a row with a log-in. */
  cldays = 0;
  claward = 0;
  isWeeklyCard = false;
  /** Today's day of the week card, from 1. */
  weekDay = 0;
  /** Today's gift of the week card is taken. */
  receive = false;
  /** Bits 1, 2, 4: the plans of the bank that were bought. */
  bankbuy = 0;
  /** Taken of the plans for log-ins, levels and sect feats. */
  bankgold = 0;
  bankgrow = 0;
  bankgrow1 = 0;
  /** Days with a log-in, of the seven that make a round. */
  logindays = 0;
  loginaward = 0;
  /** Seconds of today that the client's own count, which starts with the page, does not have. */
  onlinetime = 0;
  onlineaward = 0;
  signCount = 0;
  /** 1 once today is signed. */
  todaySign = 0;
}
