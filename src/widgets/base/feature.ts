/*
 * Importing this already registers the parts for skins; the loading view, icons and tabs wait for
 * setup.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { registerIcons } from './IconManager.ts';
import { Loading } from './Loading.ts';
import './parts.ts';
import { registerTabs } from './tabs.ts';

export default defineFeature({
  setup() {
    App.uiset.setLoading(Loading.instance);
    registerIcons();
    registerTabs();
  },
});
