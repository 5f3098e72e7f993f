/*
 * Hands out message proxies: the first opening of a class builds its proxy, and later ones open
 * that same object again, found by the class's qualified name.
 */
import { GObj } from '../GObj.ts';
import { instanceOf } from '../services.ts';
import type { MessageProxy } from './MessageProxy.ts';

export type ProxyClass<T extends MessageProxy = MessageProxy> = (new () => T) & { __zup_msg_proxy?: string };

/** Keeps the one proxy of each class. */
export class MessageProxyManager {
  private readonly _proxyDict = new Map<string, MessageProxy>();

  static get instance(): MessageProxyManager {
    return instanceOf(MessageProxyManager);
  }

  /** The proxy of the class, open. */
  open<T extends MessageProxy>(type: ProxyClass<T> | null | undefined): T | null {
    if (typeof type !== 'function') return null;
    // Looks only at the class's own property: a subclass also inherits its parent's static name,
    // and would otherwise be handed the parent's proxy.
    if (!Object.hasOwn(type, '__zup_msg_proxy')) type.__zup_msg_proxy = GObj.getQualifiedClassName(type);
    const name = type.__zup_msg_proxy as string;
    const proxy = this._proxyDict.get(name) ?? new type();
    this._proxyDict.set(name, proxy);
    proxy.open();
    return proxy as T;
  }

  close(type: ProxyClass | null | undefined): void {
    if (type?.__zup_msg_proxy) this._proxyDict.get(type.__zup_msg_proxy)?.close();
  }
}
