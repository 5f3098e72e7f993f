import type { ServerAlert, TimeMessage } from '../common/messages.ts';
import { Incoming } from '../tables/messages.ts';

/**
 * What the server's messages hold, by their numbers. The proxy that hears one says so, and the compiler checks each
 * `player.send` by it:
 *
 *     declare module '#core/net/bodies' {
 *       interface Bodies { [In.mailList]: MailList }
 *     }
 */
export interface Bodies {
  [Incoming.CommonMsgProxy.time]: TimeMessage;
  [Incoming.CommonMsgProxy.serverAlert]: ServerAlert;
}

/** The body of a message, if somebody has declared it. */
export type BodyOf<Id extends number> = Id extends keyof Bodies ? Bodies[Id] : unknown;
