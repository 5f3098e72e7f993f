/*
 * Wires the demon tower into the game: its service, messages, campaign tab, map, red points, box
 * claim, guide and the links from tasks. The object at the end registers them at run time, and the
 * two module declarations describe the same names to the type checker, so both sides change
 * together.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { CopyTab, copyTab } from '../../campaign/hub/copyTab.ts';
import {
  checkDemonRaidClearFrame,
  checkDemonTowwerAwardRedPoint,
  checkDemonTowwerRedPoint,
  isFloorWon,
} from './dots.ts';
import { NoviceDemonTower } from './NoviceDemonTower.ts';
import { BOX, TOWER_MAP } from './rules.ts';
import { SocietyManager } from './SocietyManager.ts';
import { SocietyMsgProxy } from './SocietyMsgProxy.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    /**
     * Gives `App.society` its type; the `services` entry of the same name supplies the class.
     */
    society: SocietyManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkDemonTowwerAwardRedPoint(): boolean;
    checkDemonTowwerRedPoint(): boolean;
    checkDemonRaidClearFrame(): boolean;
  }
}

/**
 * The tab's dot needs just one rule, as checkDemonTowwerRedPoint already asks the other two. The
 * task uses isFloorWon instead, which also holds on the first floor for a player with too little
 * power.
 */
export default defineFeature({
  services: { society: SocietyManager },
  proxies: [SocietyMsgProxy],
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.DEMON_TOWER, {
        id: 'DemonSupTowerFrame',
        label: 'demon_tab',
        sign: 'evil-tower',
        // The dynamic import leaves the page's code to be loaded when the tab is viewed.
        view: () => import('./DemonSupTowerFrame.ts'),
        dot: {
          rule: checkDemonTowwerRedPoint,
          events: [GEvent.SOCIETY_BOSS_INFO, GEvent.STAGE_BOX_STATE_UPDATE, GEvent.TOTAL_FIGHT_CHANGE],
        },
      }),
    ],
  },
  maps: { [TOWER_MAP]: { server: true, observer: () => import('./MapSocietyObiter.ts') } },
  rules: { checkDemonRaidClearFrame, checkDemonTowwerAwardRedPoint, checkDemonTowwerRedPoint },
  boxes: { [BOX]: () => SocietyMsgProxy.sendReceiveReward() },
  guides: { ID_DEMON_TOWER_ARRAY: NoviceDemonTower },
  fulfilments: {
    [Measure.DEMON_TOWER]: { screen: UIConst.CAMPAIGN, tab: CopyTab.DEMON_TOWER, when: isFloorWon },
  },
  jumps: { [way.demonTower]: () => SwitchHelps.openCampaign(CopyTab.DEMON_TOWER) },
});
