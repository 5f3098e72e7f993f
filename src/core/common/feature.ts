import { defineFeature } from '../contributions.ts';
import { CommonInfo } from './CommonInfo.ts';
import { CommonMsgProxy } from './CommonMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    common: CommonInfo;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    connection_replaced: 0;
    connection_ended: 0;
    connection_refused: 0;
  }
}

export default defineFeature({ services: { common: CommonInfo }, proxies: [CommonMsgProxy] });
