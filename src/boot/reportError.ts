import { tavrel } from './tavrel.ts';

/** One that comes again and again is told once, and a page that fails in many ways is understood by these. */
const MOST = 20;
const LONGEST = 4000;

const told = new Set<string>();

/** Tells the host what has failed in this browser, where the configuration names an address for that. */
export function reportError(text: string): void {
  const { errorReport } = tavrel;
  if (!errorReport || told.size >= MOST || told.has(text)) return;
  told.add(text);
  globalThis.navigator?.sendBeacon?.(errorReport, text.slice(0, LONGEST));
}

/** The same for what nobody has caught. */
export function watchErrors(page: Window): void {
  page.addEventListener('error', ({ error, message }) => reportError(error?.stack ?? message));
  page.addEventListener('unhandledrejection', ({ reason }) => reportError(reason?.stack ?? String(reason)));
}
