/** What the fairies have told last. */
export class PracticeFairyManager {
  readonly practiceFairyVo = {
    /** Great prizes that are left. */
    greatAward: 0,
    /** The bags that the last draw has won, until they were shown. */
    bagList: [] as number[],
    luck: 0,
  };
}
