/*
 * Registers the palace with the rest of the game: its tab among the bosses, its map, teams, red
 * dot and an offer to fight. `checkPalaceBoss` answers for the dot and the offer alike, so the two
 * agree on when a visit is worthwhile.
 */
import { defineFeature } from '#core/contributions';
import { bossGates } from '#core/gates/bossGates';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { AutoAtkPalaceBoss, checkPalaceBoss } from './rules.ts';
import { PALACE_MAP, PALACE_PAGE, REVIVAL_PRICE } from './scene.ts';
import { palaceTeams, teamBonus } from './team.ts';
import './parts.ts';

/**
 * The object joins the campaign at run time and its type joins `CampaignMembers`, so one entry
 * here serves both.
 */
const members = { AutoAtkPalaceBoss };
type Members = typeof members;

declare module '../state/CampaignManager.ts' {
  interface CampaignMembers extends Members {}
}

const revive = request(Outgoing.FairylandMsgProxy.sendFairylandResurgence);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkPalaceBoss(): boolean;
  }
}

export default defineFeature({
  campaign: () => members,
  teams: { palace: palaceTeams },
  tabs: {
    [UIConst.BOSS]: [
      {
        id: 'PalaceBossFrame',
        index: PALACE_PAGE,
        label: 'palace_tab',
        // The page's code is loaded when this is called, not together with the feature.
        view: () => import('./PalaceBossFrame.ts'),
        gates: () => bossGates(PALACE_PAGE),
        dot: { rule: checkPalaceBoss, events: [GEvent.GOODS_UPDATE, KsEvent.UPDATE_SECOND10] },
      },
    ],
  },
  maps: {
    [PALACE_MAP]: {
      server: true,
      observer: () => import('./MapPalaceBossObiter.ts'),
      dungeon: {
        list: 'bosses',
        // Percents as thousandths.
        hurtAdd: () => 10 * teamBonus(),
        // `price` is what the dialog shows; `revive` is the request that it sends.
        revival: () => ({ waiting: 'pboss27', price: REVIVAL_PRICE, revive }),
      },
    },
  },
  rules: { checkPalaceBoss },
  fightOffers: [{ id: 7, order: 3, test: checkPalaceBoss, go: AutoAtkPalaceBoss }],
});
