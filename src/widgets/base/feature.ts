import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { Loading } from './Loading.ts';
import { registerTabs } from './tabs.ts';

export default defineFeature({
  setup() {
    App.uiset.setLoading(Loading.instance);
    registerTabs();
  },
});
