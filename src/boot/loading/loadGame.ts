import { engineLog, page } from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { gameCode } from '../gameCode.ts';
import { LanuageType, LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { LoadingFullView } from '../login/LoadingFullView.ts';
import type { LoadingManager } from '../login/LoadingManager.ts';
import { LoginBackView } from '../login/LoginBackView.ts';
import type { LoginState } from '../records.ts';
import { gameTemplates } from './gameTemplates.ts';
import { LoadingFrame } from './LoadingFrame.ts';
import { type LoadItem, templateBase } from './loadItems.ts';

/** All that the game needs before it can run. The code comes first: it loads the templates and reads the theme. */
export function gameItems({ serverData, newbie }: LoginState): LoadItem[] {
  const { VER, VER_TEMP, LANGUAGE, res_url } = LoadingConst;
  const base = templateBase(serverData);
  const list = `${base}/temp/temp_md5${VER_TEMP}_${LANGUAGE || LanuageType.zh_HANS}.json`;
  return [
    { type: 5, url: '' },
    { type: 8, url: `default.res${VER}.json`, root: res_url },
    { type: 6, url: `${res_url}default.thm${VER}.json` },
    { type: 9, url: list, ver: VER, index: 1, base },
    { type: 1, groupName: 'preload' },
    ...(newbie ? [{ type: 1, groupName: 'games' } as const] : []),
  ];
}

/** Hands the player over to the game. What led there goes once a map stands in its place. */
export function handOver(login: LoadingManager): void {
  const { LoginManager } = gameCode;
  if (LoginManager) LoginManager.enterGame(gameTemplates.all ?? {}, login, () => takeDown(login));
  else engineLog.warn('找不到 LoginManager');
  gameTemplates.clear();
}

function takeDown(login: LoadingManager): void {
  LoadingFrame.instance.dispose();
  LoginBackView.instance.dispose();
  LoadingAlert.instance.dispose();
  LoadingFullView.instance.dispose();
  LoadingLayer.instance.dispose();
  page.dropStartPicture();
  login.dispose();
}
