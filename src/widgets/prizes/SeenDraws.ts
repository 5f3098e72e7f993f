/**
 * Which draws of a kind the client has shown. After a lost connection the server tells the last one again, since nobody
 * knows whether its answer had arrived; it is shown once. For the proxy of a draw with messages of its own.
 */
export class SeenDraws {
  private last = 0;

  /** Whether this draw is news, from now on no more. A server that counts no draws always tells news. */
  isNew(draw: number | undefined): boolean {
    if (draw !== undefined && draw === this.last) return false;
    this.last = draw ?? 0;
    return true;
  }
}
