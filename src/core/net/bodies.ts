import type { ServerAlert, TimeMessage } from '../common/messages.ts';
import { Incoming } from '../tables/messages.ts';

/**
 * What the server's messages hold, by their numbers. The proxy that hears one says so, and the compiler checks each
 * `player.send` of that message:
 *
 *     declare module '#core/net/bodies' {
 *       interface Bodies { [In.mailList]: MailList }
 *     }
 */
export interface Bodies {
  [Incoming.CommonMsgProxy.time]: TimeMessage;
  [Incoming.CommonMsgProxy.serverAlert]: ServerAlert;
}

/** The body of a message. One that nobody has declared can't be sent; ids that only the running game knows can. */
export type BodyOf<Id extends number> = number extends Id
  ? unknown
  : Id extends keyof Bodies
    ? Bodies[Id]
    : never;

/** Numbers of parts, by keys such as `g_3`. */
export type OfParts<Names extends string> = { [Key in `${Names}_${number}`]?: number };
