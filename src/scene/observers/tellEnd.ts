import { untilHeard } from '#core/net/untilHeard';

let forget = (): void => {};

/** Tells the server how a fight has ended that the client has played. The player may be home by the time it is heard. */
export function tellEnd(tell: () => void): void {
  forget = untilHeard(tell);
}

/** Whoever was let into the next fight was heard. */
export function forgetEnd(): void {
  forget();
}
