import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';

/** The platforms' numbers for the ways into the game that bring a gift. */
export const Scene = { COLLECTION: 1104, QQ_LIST: 2003 } as const;

const page = globalThis as { enterSceneId?: unknown };

/** Whether the game was last brought to the front that way. */
export const cameBy = (scene: number): boolean => Number(page.enterSceneId) === scene;

/** Whether the player has come here out of the platform's list of mini games. */
export const arrivals = {
  QQMiniJumpFrame: () => App.tavrelSDK.isQQGame() && cameBy(Scene.QQ_LIST),
  WanbaJumpFrame: () => App.tavrelSDK.isWanba() && getUrlParameter('fromqqmini') === '1',
};
