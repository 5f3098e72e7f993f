/*
 * Contributes the `common` service and a message proxy.
 */
import { defineFeature } from '../contributions.ts';
import { CommonInfo } from './CommonInfo.ts';
import { CommonMsgProxy } from './CommonMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    /**
     * Typing only: the same key must stand in `services` below.
     */
    common: CommonInfo;
  }
}

export default defineFeature({ services: { common: CommonInfo }, proxies: [CommonMsgProxy] });
