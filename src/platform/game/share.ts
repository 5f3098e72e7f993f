import { LoadingConst } from '#boot/LoadingConst';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';

/** What goes to the platform with a share. */
export interface ShareData {
  shareUID: number;
  /** The kind of share, as the feature that started it numbers them. */
  shareType?: number;
  parm?: unknown;
  shareTitle?: string;
  bigTitle?: string;
  shareUrl?: string;
}

const PICTURES = 'icons/shareImg/';

const anyOf = (list: readonly unknown[]) => Math.floor(Math.random() * list.length);

/** What the platform's own menu shares. */
export function shareOffer(): ShareData {
  const { SHARE_TXT, SHARE_TITLE, SHARE_ICON } = StaticData;
  const index = anyOf(SHARE_TXT);
  return {
    shareUID: App.playerVo.uid,
    shareTitle: SHARE_TXT[index],
    bigTitle: SHARE_TITLE[index],
    shareUrl: `${LoadingConst.res_url}${PICTURES}awy/${SHARE_ICON[index]}`,
  };
}

/** What a feature shares; some platforms want the words and the picture with it. */
export function shareData(shareType: number | undefined, parm: unknown, withWords: boolean): ShareData {
  const data = { shareUID: App.playerVo.uid, shareType, parm };
  if (!withWords) return data;
  const { WX_SHARE_TXT, WX_SHARE_URLS } = StaticData;
  const index = anyOf(WX_SHARE_TXT);
  const shareUrl = `${LoadingConst.res_url}${PICTURES}${WX_SHARE_URLS[index]}`;
  return { ...data, shareTitle: WX_SHARE_TXT[index], shareUrl };
}
