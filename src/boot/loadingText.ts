import { resources } from '#engine';
import { LoadingConst } from './LoadingConst.ts';

const TEXTS = 'loading_lang_json';

/** For what may go wrong before the texts are there. Other languages than Chinese read English then. */
const EARLY: Record<string, string> = {
  提示: 'Notice',
  确定: 'OK',
  取消: 'Cancel',
  '连接失败，点击"确定"重新连接': 'No connection. Tap OK to try again.',
  '网络异常，请切换网络进行重试': 'The network does not answer. Please try another one.',
  '登录失败！': 'The log-in failed.',
  '资源加载失败，请重试': 'Not everything has loaded. Please try again.',
};

/** The text under a key, empty when there is none. */
export function getLanguage(key: string | number): string {
  LoadingConst.language ??= resources.get<Record<string, string>>(TEXTS);
  return LoadingConst.language?.[key] ?? '';
}

/**
 * The player's wording of a text that stands in the code; each "{}" takes the next value. The text in the code is the
 * key, and what shows when nobody has translated it.
 */
export function loadingText(literal: string, ...values: unknown[]): string {
  const early = LoadingConst.LANGUAGE.startsWith('zh') ? undefined : EARLY[literal];
  const text = getLanguage(literal) || early || literal;
  return values.reduce<string>((filled, value) => filled.replace('{}', () => String(value)), text);
}

const PROMPTS = new Set([1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 1000, 1001, 1002, 1003, 1004, 1005, 1006]);

/** What a result code of the login server means. */
export function promptOf(code: number): string {
  return getLanguage(PROMPTS.has(code) ? code : -1);
}
