/*
 * Makes the widgets of this folder known to the engine and the app: each class is registered under
 * the name by which skins ask for it with `is`, and the sheet cache is offered as a service.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { AppellIcon } from './AppellIcon.ts';
import { AvatarSheetCache } from './AvatarSheetCache.ts';
import { FamilyBackdrop } from './FamilyBackdrop.ts';
import { FamilyTitle } from './FamilyTitle.ts';
import { FigureView } from './FigureView.ts';
import { ItemAvatarView } from './ItemAvatarView.ts';
import { SceneView } from './SceneView.ts';
import { SubjectView } from './SubjectView.ts';

declare module '#core/App' {
  interface Services {
    avatarCache: AvatarSheetCache;
  }
}

/**
 * Types for the names registered below; a new part needs an entry in both places.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    AppellIcon: AppellIcon;
    FamilyBackdrop: FamilyBackdrop;
    FamilyTitle: FamilyTitle;
    FigureView: FigureView;
    ItemAvatarView: ItemAvatarView;
    SceneView: SceneView;
    SubjectView: SubjectView;
  }
}

registerPart('AppellIcon', AppellIcon);
registerPart('FamilyBackdrop', FamilyBackdrop);
registerPart('FamilyTitle', FamilyTitle);
registerPart('FigureView', FigureView);
registerPart('ItemAvatarView', ItemAvatarView);
registerPart('SceneView', SceneView);
registerPart('SubjectView', SubjectView);

/**
 * The key matches the one declared in `Services`.
 */
export default defineFeature({ services: { avatarCache: AvatarSheetCache } });
