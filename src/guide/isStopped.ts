import { App } from '#core/App';

/** The player can't go on: the server is gone, or wants to know first who plays. What goes by itself waits, too. */
export const isStopped = (): boolean =>
  App.enterFrame.resting || App.indulge.isOpenAuthen || App.timeLimit.isShow;
