import { engineLog, page, resources } from '#engine';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadRequest } from '../login/LoadRequest.ts';
import { readReply } from '../login/replies.ts';
import { getSLanguageUrl } from '../login/urls.ts';
import { getUrlParameter } from '../tavrel.ts';

/** A language that the game can be played in. */
export interface LanguageEntry {
  /** Its code. */
  type: string;
  /** Its name. */
  desc?: string;
  /** Texts of the language screen. */
  title?: string;
  label?: string;
}

/** Calls back with the languages, or with nothing when they can't be had. */
export function loadLanguages(callback: (languages: LanguageEntry[] | undefined) => void): void {
  LoadRequest.send(LoadingConst.res_url + LoadingConst.LANGUDAGEINFO, (text) => {
    const list = readReply<LanguageEntry[] | Record<string, LanguageEntry>>(text);
    callback(list && Object.values(list));
  });
}

/** The first language of the browser's owner that the game has, so that most players need not be asked. */
export function browserLanguage(languages: readonly LanguageEntry[]): string | undefined {
  const spoken = (code: string) => code.toLowerCase().split(/[-_]/)[0];
  for (const wanted of page.languages) {
    const found = languages.find(({ type }) => spoken(type) === spoken(wanted));
    if (found) return found.type;
  }
  return undefined;
}

/** Has the screens before the game speak the chosen language. When its texts can't be had, the old ones stay. */
export async function loadTexts(): Promise<void> {
  const { LOADING, VER } = LoadingConst;
  LoadingConst.useLanguage();
  const { res_url } = LoadingConst;
  try {
    await resources.loadConfig(`${res_url}loading.res${VER}.json`, res_url);
    resources.destroy(LOADING);
    await resources.loadGroup(LOADING);
    LoadingConst.language = undefined;
  } catch (error) {
    engineLog.warn(`The texts of ${LoadingConst.LANGUAGE} did not load.`, error);
  }
}

/** The login server remembers the choice for the next time. */
export function chooseLanguage(code: string): void {
  LoadingConst.LANGUAGE = code;
  LoadRequest.send(getSLanguageUrl(getUrlParameter('openid'), code), () => {});
}
