/*
 * Registers the two parts that skins name by string, and offers the popups and the ways to open
 * them. Popups load on demand through dynamic imports, while the parts are imported at once and
 * registered as soon as this module runs.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { BossSupBtn } from './BossSupBtn.ts';
import { PictureColumn } from './PictureColumn.ts';

const parts = { BossSupBtn, PictureColumn };

/**
 * Maps each name to its instance type, so a class added to parts also becomes known to PartKinds.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);

export default defineFeature({
  popups: {
    AnnouncePopui: () => import('./AnnouncePopui.ts'),
    AnnouncePrePopui: () => import('./AnnouncePrePopui.ts'),
    BossSuppressPopui: () => import('./BossSuppressPopui.ts'),
    BulletinFrame: () => import('./BulletinFrame.ts'),
  },
  ways: {
    // The string must match a key under popups.
    openAnnounce: () => void App.ui.popupByName(null, 'AnnouncePopui'),
    openAnnouncePre: () => void App.ui.popupByName(null, 'AnnouncePrePopui'),
  },
});
