import { now } from '#engine';
import { App } from './App.ts';

/** The names under which display and loading code knows its services. They are the same objects as in `App`. */
export const GApp = {
  /** Milliseconds since the game started: the time base of animations, cool-downs and time-outs. */
  get timer() {
    return now();
  },
  get enterFrameMgr() {
    return App.enterFrame;
  },
  get loaderMgr() {
    return App.loader;
  },
  get uiMgr() {
    return App.ui;
  },
  get layer() {
    return App.layer;
  },
};
