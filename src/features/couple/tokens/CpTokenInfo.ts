type Stars = Record<number, number | undefined>;

/** What a couple has raised of its tokens. */
export class CpTokenInfo {
  /** The level of all tokens together. */
  g_1 = 0;
  /** Money of couples. */
  itemCount = 0;
  /** 1 once the tokens are activated. */
  active = 0;
  /** The player's stars by the kinds of tokens, and the partner's. */
  own: Stars = {};
  love: Stars = {};
}
