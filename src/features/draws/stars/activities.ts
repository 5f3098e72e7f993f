import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { BRICK } from './goods.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    theStarsVo: FunnyVo | null;
    theStarsDuihuanVos: FunnyVo[];
  }
}

/** All of them belong to one event. */
export const STARS = 106;

/** A town under the stars: the player builds houses and finds things in them. */
export const starTown: Activity = {
  type: 20237,
  group: STARS,
  slot: 'theStarsVo',
  page: () => import('./TheStarsView.ts'),
  dot: () => canBuild(),
};

/** The player's own part in it. */
export const starTasks: Activity = {
  type: 20238,
  group: STARS,
  page: () => import('#activities/FunnyBagView'),
};

/** What all players build together. */
export const townTasks: Activity = {
  type: 20239,
  group: STARS,
  page: () => import('./TheStarsServerTaskView.ts'),
};

/** Treasures for the stars over one's houses, level by level. */
export const starShop: Activity = {
  type: 20240,
  group: STARS,
  list: 'theStarsDuihuanVos',
  page: () => import('./TheStarsDuihuanView.ts'),
};

export const starEvent = [starTown, starTasks, townTasks, starShop];

export const canBuild = (): boolean => !!App.funny.theStarsVo?.isProcessing && heldCount(BRICK) > 0;

/** One of its activities has something to claim. */
export const isWaiting = (record: FunnyVo | undefined): boolean =>
  !!record?.isExist && record.bagList.some(({ status }) => status === BagStatus.CLAIMABLE);
