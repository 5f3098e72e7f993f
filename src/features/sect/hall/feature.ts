/*
 * Registers the sect hall with the core: its two main frames, the donation popup, the red-dot
 * rules, three guides and the ways that lead here. Frames and popup sit behind dynamic imports and
 * load on demand, whereas the rules and lessons are imported at once.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { NoviceJoinMartialart, NoviceMartialartChallenge, NoviceNodeRolePrestige } from './lessons.ts';
import { sectRules } from './rules.ts';

/**
 * Whoever has no fid lands on the gates, whatever screen was asked for; the sect's own screens
 * need a membership.
 */
const openSect = (screen: string = UIConst.MARTIALARTSELF) =>
  void App.ui.openMain(App.martialArt.info.fid ? screen : UIConst.MARTIALART);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkDonation(): boolean;
  }
}

export default defineFeature({
  frames: {
    [UIConst.MARTIALART]: () => import('./MartialArtFrame.ts'),
    [UIConst.MARTIALARTSELF]: () => import('./MartialArtSelfFrame.ts'),
  },
  popups: { MartialArtDonationFrame: () => import('./MartialArtDonationFrame.ts') },
  rules: sectRules,
  guides: {
    ID_JOIN_MARTIALART: NoviceJoinMartialart,
    ID_MARTIALART_CHALLENGE: NoviceMartialartChallenge,
    ID_ROLE_PRESTIGEBTN: NoviceNodeRolePrestige,
  },
  fulfilments: {
    [Deed.PROVOKE]: { screen: UIConst.SPORTS, when: () => App.martialArt.info.foct > 0 },
  },
  ways: { openSect },
  jumps: { [way.sect]: () => openSect(), [way.provoke]: () => App.ui.openMain(UIConst.PROVOKE) },
});
