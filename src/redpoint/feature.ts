import { defineFeature } from '#core/contributions';
import { RedManager } from './RedManager.ts';
import { RedPointQueueUtil } from './RedPointQueueUtil.ts';
import type { RedPointRules } from './RedPointRules.ts';

declare module '#core/App' {
  interface Services {
    /** Postpones and joins repeated work. */
    rq: RedPointQueueUtil;
  }
}

declare module '#core/contributions' {
  interface Feature {
    /** Bodies of the rules that light red dots. A rule of one feature asks others through `RedPointUtils`. */
    rules?: Partial<RedPointRules>;
  }
}

export default defineFeature({
  services: { rq: RedPointQueueUtil },
  setup: () => RedManager.instance.initEvent(),
});
