/*
 * Registers the towers with the campaign: a tab, the challenge frame, a popup, the behaviour of
 * their maps and the rules for red dots. Screens are loaded by dynamic import when they are asked
 * for. `parts.ts` is imported just for its side effect, which registers the list renderers by
 * name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { CopyTab, copyTab } from '../hub/copyTab.ts';
import {
  checkAnimalTowerChalRedPoint,
  checkAnimalTowerMopRedPoint,
  checkAnimalTowerRedPoint,
} from './dots.ts';
import { isCounted } from './rules.ts';
import { TOWER_MAP } from './scene.ts';
import './parts.ts';

/**
 * Adds the signatures to the shared rule type. `checkPetAndFerePoint` is the sweep rule under a
 * second name, so its `index` is a tower number from 1 as well.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAnimalTowerChalRedPoint(tower: number): boolean;
    checkAnimalTowerMopRedPoint(tower: number): boolean;
    checkPetAndFerePoint(index: number): boolean;
  }
}

export default defineFeature({
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.BEASTS, {
        id: 'AnimalsTowerFrame',
        label: 'tower_tab',
        sign: 'pagoda',
        view: () => import('./AnimalsTowerFrame.ts'),
        dot: {
          rule: checkAnimalTowerRedPoint,
          events: [GEvent.UPDATE_ANIMAL_DATAS, GEvent.TOTAL_FIGHT_CHANGE],
        },
      }),
    ],
  },
  frames: { [UIConst.ANIMALS_TOWER]: () => import('./AnimalsTowerChallengeView.ts') },
  popups: { AnimalsTowerBuyPopUi: () => import('./AnimalsTowerBuyPopUi.ts') },
  maps: {
    [TOWER_MAP]: {
      server: true,
      observer: () => import('#scene/observers/DungeonObiter'),
      // Some towers can be tried as often as one likes.
      exitText: () => {
        // The scene at index 2 belongs to tower 3, which counts no challenges and so gets no exit
        // text; towers 1 and 2 get `exit_try`.
        const index = App.campaign.animalSceneList.findIndex(({ mapid }) => mapid === App.scene.mapId);
        return isCounted(index + 1) ? 'exit_try' : undefined;
      },
    },
  },
  rules: {
    checkAnimalTowerChalRedPoint,
    checkAnimalTowerMopRedPoint,
    checkAnimalTowerRedPoint,
    checkPetAndFerePoint: checkAnimalTowerMopRedPoint,
  },
});
