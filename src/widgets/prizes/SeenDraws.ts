/**
 * Which draws of a kind the client has shown. After a lost connection the server tells the last one again, since nobody
 * knows whether its answer had arrived; it is shown once. For the proxy of a draw with messages of its own.
 */
export class SeenDraws {
  private readonly last: number[] = [];

  /** So many kinds may share the messages. Each has a last draw, and numbers that leave a remainder of their own. */
  constructor(private readonly kinds = 1) {}

  /** Whether this draw is news, from now on no more. A server that counts no draws always tells news. */
  isNew(draw: number | undefined): boolean {
    if (draw === undefined) return true;
    const kind = draw % this.kinds;
    if (draw === this.last[kind]) return false;
    this.last[kind] = draw;
    return true;
  }
}
