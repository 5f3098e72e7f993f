import { defineFeature } from '../contributions.ts';
import type { ProxyClass } from './MessageProxyManager.ts';
import { SocketManager } from './SocketManager.ts';

declare module '#core/App' {
  interface Services {
    socket: SocketManager;
  }
}

declare module '#core/contributions' {
  interface Feature {
    /** Opened before the connection, so that no message finds its handlers missing. */
    proxies?: ProxyClass[];
  }
}

export default defineFeature({ services: { socket: SocketManager } });
