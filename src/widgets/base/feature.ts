import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { registerIcons } from './IconManager.ts';
import { Loading } from './Loading.ts';
import './parts.ts';
import { registerTabs } from './tabs.ts';

declare module '#core/text/textKeys' {
  interface TextKeys {
    power_held: 0;
    power_preview: 0;
  }
}

export default defineFeature({
  setup() {
    App.uiset.setLoading(Loading.instance);
    registerIcons();
    registerTabs();
  },
});
