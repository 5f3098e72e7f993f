import { complete } from '#boot/base/viewHooks';
import { defineFeature } from '#core/contributions';
import { TopBulletinBar } from './TopBulletinBar.ts';

export default defineFeature({
  setup() {
    // It hears the news from the first one on.
    complete(TopBulletinBar.instance);
  },
});
