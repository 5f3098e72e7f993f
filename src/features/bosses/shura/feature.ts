/*
 * Registers the bosses of tales with the rest of the game: the service behind App.shura, their
 * tab, popup, map type, red dots and guide. The rules come from dues.ts, so tab, task and page
 * judge a due boss by the same conditions. Importing parts.ts registers the item renderers that
 * the lists of the page ask for by name.
 */
import { defineFeature } from '#core/contributions';
import { bossGates } from '#core/gates/bossGates';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { checkShuraBossRedPoint, isAnyDue, isCallingBack } from './dues.ts';
import { NoviceBossMulti } from './NoviceBossMulti.ts';
import { SHURA_MAP, SHURA_PAGE } from './rules.ts';
import { ShuraManager } from './ShuraManager.ts';
import './parts.ts';

/**
 * Gives App.shura its type; the object itself comes from the services entry below, and both must
 * use the same key.
 */
declare module '#core/App' {
  interface Services {
    shura: ShuraManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkShuraBossRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { shura: ShuraManager },
  tabs: {
    [UIConst.BOSS]: [
      {
        id: 'ShuraFrame',
        index: SHURA_PAGE,
        label: 'shura_tab',
        // A dynamic import, so the code of the page is loaded only when the view is asked for.
        view: () => import('./ShuraFrame.ts'),
        gates: () => bossGates(SHURA_PAGE),
        dot: {
          rule: isAnyDue,
          events: [GEvent.CAMP_INFO_UPDATE, GEvent.TALE_INFO_UPDATE, KsEvent.UPDATE_SECOND10],
        },
      },
    ],
  },
  popups: { TaleBookmarkPopUi: () => import('./TaleBookmarkPopUi.ts') },
  maps: {
    [SHURA_MAP]: {
      server: true,
      observer: () => import('#scene/observers/DungeonObiter'),
      exitText: 'exit_try',
      dungeon: { list: 'team' },
    },
  },
  rules: { checkShuraBossRedPoint },
  revivals: { [SHURA_PAGE]: isCallingBack },
  guides: { ID_BOSS_MULTI: NoviceBossMulti },
  fulfilments: { [Deed.TALE]: { screen: UIConst.BOSS, when: isAnyDue } },
  jumps: { [way.tales]: () => SwitchHelps.openBoss(SHURA_PAGE) },
});
