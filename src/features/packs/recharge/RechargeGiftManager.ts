/** How the player stands with the gifts for recharging, and with the packs for jade. */
export class RechargeGiftManager {
  /** The stage, from 1 on; 0 before the server has told. */
  rechargeGetState = 0;
  /** Its gears that were claimed, a bit each. */
  rechargeState = 0;
  /** What was recharged in it. */
  rechargeValue = 0;
  /** How many packs were had, and which, a bit each. */
  packState = 0;
  zeroGiftGet = 0;
}
