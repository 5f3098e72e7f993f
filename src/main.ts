import { startPage } from '#boot/start/startPage';
import { page } from '#engine/host/page';

// The engine and the first screens arrive while the page asks for its configuration and the versions.
const screens = import('#platform/webLoader');
try {
  await Promise.all([startPage(), screens]);
  (await screens).startWebLoader(() => import('./game.ts'));
} catch (error) {
  // A browser remembers code that it failed to load until the page is loaded anew.
  console.error(error);
  page.alert('The game did not load. Tap OK to try again.');
  page.reload();
}
