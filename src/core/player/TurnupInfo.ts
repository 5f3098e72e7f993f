/** The realm, which rises with cultivation points. */
export class TurnupInfo {
  grade = 0;
  /** Points. */
  coinSum = 0;
  /** How many rewards were taken. */
  coinStatu = 0;
  /** The fighting power that the realm gives. */
  cap = 0;
}
