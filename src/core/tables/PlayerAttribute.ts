/**
 * The player's battle attributes, and how attributes are shown. The server sends them by their keys; one that it
 * leaves out is undefined. Start-up fills the tables from the language table, whose order the screens follow.
 */
export class PlayerAttribute {
  /** Attribute key to name; the keys of plain values. */
  static ATTR_NAMES: Record<string, string> = {};
  /** Attribute key to name; the keys of rates, which count in tenths of a percent. */
  static ATTR_RATE_NAMES: Record<string, string> = {};
  static ATTR_COLOR: Record<string, string> = {};
  /** Quality number to name. */
  static QUA_NAME: Record<string, string> = {};

  [attribute: string]: number | undefined;

  /** The fighting power. */
  cap = 0;
  hp = 0;
  atk = 0;
  atkmax = 0;
  def = 0;
  redef = 0;
  hit = 0;
  dodge = 0;
  crit = 0;
  recr = 0;
  hurtadd = 0;
  /** Cooldowns are shorter by this many thousandths. */
  cdrate = 0;
  /** The power of the dark series. */
  sdpower = 0;
  funnelcd = 0;
  bladecd = 0;
  origincd = 0;
  rideatkcd = 0;
  senispeed = 0;
  seniinit = 0;
  facrate = 0;
  featsrate = 0;
  coupleatkdam = 0;
  childatk = 0;
  godStage = 0;
  /** 1 while the player is transformed. */
  isbs = 0;
  /** The realm. */
  rgrade = 0;
}
