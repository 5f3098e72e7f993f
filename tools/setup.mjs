// What the commands of this project need on a machine, installed when it is missing. Uses Node alone, since a fresh
// clone has nothing else.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join, resolve } from 'node:path';

export const root = resolve(import.meta.dirname, '..');
const sleep = (ms) => Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, ms);

/** Installs the packages when they are missing or older than the lock file. */
export function ensurePackages() {
  const lockFile = join(root, 'package-lock.json');
  const installed = join(root, 'node_modules/.package-lock.json');
  const fresh = () => existsSync(installed) && statSync(installed).mtimeMs >= statSync(lockFile).mtimeMs;
  if (fresh()) return;
  withLock('install', () => {
    if (fresh()) return;
    console.log('Installing packages …');
    // Also where the environment speaks of production: builds and pictures are made here.
    execFileSync('npm', ['ci', '--include=dev', '--no-fund', '--no-audit'], {
      cwd: root,
      stdio: 'inherit',
      shell: process.platform === 'win32',
    });
  });
}

/** Two commands may start side by side in one checkout: the second waits for the first one's work. */
function withLock(name, work) {
  const lock = join(root, '.cache', `${name}.lock`);
  mkdirSync(join(root, '.cache'), { recursive: true });
  for (let waited = 0; !take(lock); waited += 200) {
    if (waited === 1000) console.log('Another command is installing already …');
    // Its holder may have been ended with the whole machine, and another run have its number now.
    if (waited > 180_000) rmSync(lock, { recursive: true, force: true });
    sleep(200);
  }
  try {
    work();
  } finally {
    rmSync(lock, { recursive: true, force: true });
  }
}

/** A lock names the run that holds it. One that was ended, as by Ctrl+C, holds it no more. */
function take(lock) {
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
    return true;
  } catch {
    if (!isHeld(lock)) rmSync(lock, { recursive: true, force: true });
    return false;
  }
}

function isHeld(lock) {
  try {
    const holder = Number(readFileSync(lock, 'utf8'));
    // Written in this moment, its name may still lack.
    if (!holder) return Date.now() - statSync(lock).mtimeMs < 1000;
    process.kill(holder, 0);
    return true;
  } catch (error) {
    // Somebody else's run can't be asked, but it is there.
    return error.code === 'EPERM';
  }
}

function onPath(...names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) if (folder && existsSync(join(folder, name))) return join(folder, name);
  }
}

/** The one without windows starts twice as fast. */
const HEADLESS = 'chromium-headless-shell';

const findChromium = () =>
  process.env.CHROMIUM ||
  onPath(HEADLESS, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome');

/** The browser of the tests and pictures: from the setting CHROMIUM, from PATH, or from Debian's packages. */
export function ensureChromium() {
  const found = findChromium();
  if (found) return found;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    withLock('chromium', () => {
      if (findChromium()) return;
      console.log('Installing Chromium …');
      const apt = (...args) =>
        spawnSync('apt-get', args, {
          stdio: 'inherit',
          env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
        });
      apt('update', '-q');
      const installed = apt('install', '-qy', '--no-install-recommends', HEADLESS);
      if (installed.status) apt('install', '-qy', '--no-install-recommends', 'chromium');
    });
  }
  const installed = findChromium();
  if (!installed)
    throw new Error(
      'Chromium is missing. Install it (Debian: apt install chromium), or name it in the setting CHROMIUM.',
    );
  return installed;
}

/** Any free port. Where there is a usual one: PORT when that is set, else the usual port unless it is taken. */
export async function freePort(usual = 0) {
  const wanted = usual && Number(process.env.PORT);
  if (wanted) {
    // Before anything is built: the game that is open there goes on.
    if (!(await tryPort(wanted))) throw new Error(`Port ${wanted} is taken. Set PORT to another one.`);
    return wanted;
  }
  return (await tryPort(usual)) ?? tryPort(0);
}

function tryPort(wanted) {
  return new Promise((done) => {
    const probe = createServer().once('error', () => done(undefined));
    probe.listen(wanted, '127.0.0.1', () => {
      const { port } = probe.address();
      probe.close(() => done(port));
    });
  });
}
