import { clock, engineLog } from '../clock/index.ts';

const inBrowser = typeof document !== 'undefined';
/** Milliseconds between two looks for the page. */
const RELOAD_PAUSE = 2000;

const isReachable = () =>
  fetch(location.href, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );

async function reloadOnceReachable(): Promise<void> {
  while (page.address && !(await isReachable()))
    await new Promise<void>((done) => clock.setTimeout(done, RELOAD_PAUSE));
  location.reload();
}

/** What the game asks of its web page. Without one nothing happens but a line in the log. */
export const page = {
  /** A message of the browser's own, for when nothing of the game can be shown yet. */
  alert(text: string): void {
    if (inBrowser) window.alert(text);
    else engineLog.warn(text);
  },

  /** What the browser's owner reads, best first: "de-AT", "en". */
  get languages(): readonly string[] {
    return inBrowser ? navigator.languages : [];
  },

  /** Where the page came from, if that was a web server. */
  get address(): string {
    return inBrowser && location.protocol.startsWith('http') ? location.pathname : '';
  },

  /** The whole address of a file that is served beside the page. */
  beside(file: string): string {
    return inBrowser ? new URL(file, document.baseURI).href : file;
  },

  /** An input of the page has the keyboard, which may cover half of a phone. */
  get isWriting(): boolean {
    return inBrowser && !!document.activeElement?.matches('input, textarea');
  },

  /** Takes away what the page shows behind the stage until the game has a picture of its own. */
  dropStartPicture(): void {
    if (inBrowser) document.getElementById('start')?.remove();
  },

  /** As soon as the page can be reached: until then the browser would only show an error of its own. */
  reload(): void {
    if (inBrowser) void reloadOnceReachable();
    else engineLog.warn('The game asked for a reload.');
  },

  /** With a hash (`sha384-…`) the script runs only when it is the one that was meant. */
  loadScript(url: string, integrity?: string): Promise<void> {
    if (!inBrowser) return Promise.reject(new Error(`There is no page to run ${url}`));
    return new Promise((loaded, failed) => {
      const script = document.createElement('script');
      script.src = url;
      if (integrity) {
        script.integrity = integrity;
        script.crossOrigin = 'anonymous';
      }
      script.onload = () => loaded();
      script.onerror = () => failed(new Error(`The script ${url} did not load`));
      document.head.append(script);
    });
  },

  /** Offers a text to the player as a file. */
  download(name: string, text: string): void {
    if (!inBrowser) {
      engineLog.warn(`The game offered the file ${name}.`);
      return;
    }
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
    link.download = name;
    link.click();
    // Some browsers read the file only after this call has returned.
    clock.setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },
};
