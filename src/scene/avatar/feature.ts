/*
 * Makes the three figure parts known to the engine by name and offers the bones cache as a
 * service, along with a resolver that builds icon addresses from a name. The parts register as
 * soon as the module is imported; service and resolver travel in the exported feature.
 */
import { defineFeature } from '#core/contributions';
import { ComConst } from '#core/tables/ComConst';
import { PathConst } from '#core/tables/PathConst';
import { registerPart } from '#engine';
import { BonesCache } from './BonesCache.ts';
import { BonesDisplay } from './BonesDisplay.ts';
import { FigureActionView } from './FigureActionView.ts';
import { FigureBattleView } from './FigureBattleView.ts';

declare module '#core/App' {
  interface Services {
    bonesCache: BonesCache;
  }
}

/**
 * Types only: each key has to match the name given to `registerPart` below.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    BonesDisplay: BonesDisplay;
    FigureActionView: FigureActionView;
    FigureBattleView: FigureBattleView;
  }
}

registerPart('BonesDisplay', BonesDisplay);
registerPart('FigureActionView', FigureActionView);
registerPart('FigureBattleView', FigureBattleView);

export default defineFeature({
  services: { bonesCache: BonesCache },
  icons: { getBonesIconByIcon: (name) => ComConst.RES_URL + PathConst.PATH_BONES + name },
});
