/** How attributes are shown. Start-up fills the tables from the language table, whose order the screens follow. */
export class PlayerAttribute {
  /** Attribute key to name; the keys of plain values. */
  static ATTR_NAMES: Record<string, string> = {};
  /** Attribute key to name; the keys of rates, which count in tenths of a percent. */
  static ATTR_RATE_NAMES: Record<string, string> = {};
  static ATTR_COLOR: Record<string, string> = {};
  /** Quality number to name. */
  static QUA_NAME: Record<string, string> = {};
}
