/** The player in his sect. All times are seconds of the server. */
export class MartialArtInfoVO {
  /** 0 without a sect. */
  fid = 0;
  /** The grade of the prestige. */
  fgrade = 0;
  feats = 0;
  /** What today's provocations have brought, and the boxes claimed for it, a bit each. */
  score = 0;
  boxv = 0;
  /** Provocations left, and since when the next one is on its way. */
  foct = 0;
  foclt = 0;
  /** How many more can be bought today. */
  fobct?: number;
  /** Merit, the money of the sects. */
  fm = 0;
  /** The same for the fights for the head seat. */
  duty_chall = 0;
  duty_time = 0;
  /** The player's own choice: fights for the seat follow each other. */
  autoState = false;
}
