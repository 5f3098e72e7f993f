import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { AvatarSheetCache } from './AvatarSheetCache.ts';
import { FigureView } from './FigureView.ts';
import { ItemAvatarView } from './ItemAvatarView.ts';

declare module '#core/App' {
  interface Services {
    avatarCache: AvatarSheetCache;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FigureView: FigureView;
    ItemAvatarView: ItemAvatarView;
  }
}

registerPart('FigureView', FigureView);
registerPart('ItemAvatarView', ItemAvatarView);

export default defineFeature({ services: { avatarCache: AvatarSheetCache } });
