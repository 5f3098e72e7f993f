import { page, resources } from '#engine';
import { LoadingConst } from './LoadingConst.ts';

const TEXTS = 'loading_lang_json';

/** For what may go wrong before the texts are there, in English and German. */
const EARLY: Record<string, readonly [english: string, german: string]> = {
  提示: ['Notice', 'Hinweis'],
  确定: ['OK', 'OK'],
  取消: ['Cancel', 'Abbrechen'],
  '连接失败，点击"确定"重新连接': [
    'No connection. Tap OK to try again.',
    'Keine Verbindung. Tippe auf OK für einen neuen Versuch.',
  ],
  '网络异常，请切换网络进行重试': [
    'The network does not answer. Please try another one.',
    'Das Netz antwortet nicht. Bitte versuche ein anderes.',
  ],
  登录: ['Log in', 'Anmelden'],
  '登录失败！': ['The log-in failed.', 'Die Anmeldung ist fehlgeschlagen.'],
  '资源加载失败，请重试': [
    'Not everything has loaded. Please try again.',
    'Nicht alles wurde geladen. Bitte versuche es noch einmal.',
  ],
  '平台没有响应，点击"确定"重试': [
    'The platform does not answer. Tap OK to try again.',
    'Die Plattform antwortet nicht. Tippe auf OK für einen neuen Versuch.',
  ],
  此浏览器无法显示游戏: [
    'This browser cannot draw the game.',
    'Dieser Browser kann das Spiel nicht darstellen.',
  ],
};

/** Chinese players read the text in the code. Before a language is known, the browser's decides. */
function earlyText(literal: string): string | undefined {
  const language = LoadingConst.LANGUAGE || page.languages[0] || '';
  return language.startsWith('zh') ? undefined : EARLY[literal]?.[language.startsWith('de') ? 1 : 0];
}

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
  const text = getLanguage(literal) || earlyText(literal) || literal;
  return values.reduce<string>((filled, value) => filled.replace('{}', () => String(value)), text);
}

const PROMPTS = new Set([1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 13, 1000, 1001, 1002, 1003, 1004, 1005, 1006]);

/** What a result code of the login server means. */
export function promptOf(code: number): string {
  return getLanguage(PROMPTS.has(code) ? code : -1);
}
