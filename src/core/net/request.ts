import { SocketManager } from './SocketManager.ts';

/**
 * A sender whose arguments are the values of the request, in their order:
 *
 *     static readonly sendSkin = request<[subType: number]>(Outgoing.BeastsMsgProxy.sendSkin);
 */
export function request<Values extends unknown[] = []>(id: number): (...values: Values) => void {
  return (...values) => SocketManager.instance.sendArgs(id, ...values);
}
