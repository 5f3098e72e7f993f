import { startPage } from '#boot/start/startPage';

// The engine and the first screens arrive while the page asks for its configuration and the versions.
const screens = import('#platform/webLoader');
await startPage();
const { startWebLoader } = await screens;
startWebLoader(() => import('./game.ts'));
