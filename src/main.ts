import { reportError, watchErrors } from '#boot/reportError';
import { startPage } from '#boot/start/startPage';

/** The start page's own way to say that code did not come, and to try again. */
declare const startFailed: () => void;

watchErrors(window);
// The engine and the first screens arrive while the page asks for its configuration and the versions.
const screens = import('#platform/webLoader');
try {
  await Promise.all([startPage(), screens]);
  (await screens).startWebLoader(() => import('./game.ts'));
} catch (error) {
  console.error(error);
  reportError(String(error));
  startFailed();
}
