import type { ServerAlert, TimeMessage } from '../common/messages.ts';
import { Incoming } from '../tables/messages.ts';

/**
 * What the server's messages hold, by their numbers. The proxy that hears one can say so, and the compiler then checks
 * each `player.send` of that message. Those that stand nowhere here take any body:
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
