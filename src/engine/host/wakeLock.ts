let wanted = false;
let lock: Promise<WakeLockSentinel | undefined> | undefined;

async function request(): Promise<WakeLockSentinel | undefined> {
  try {
    return await navigator.wakeLock.request('screen');
  } catch {
    // Old browsers, and a battery that runs low: the screen then goes dark as it always did. Others wait for a touch.
    document.addEventListener('pointerup', renew, { once: true });
    return undefined;
  }
}

/** The browser drops the lock whenever the page is hidden. */
function renew(): void {
  if (wanted && document.visibilityState === 'visible') lock = request();
}

/** Keeps the screen lit while the game asks for it. */
export const wakeLock = {
  on(): void {
    if (wanted || typeof document === 'undefined') return;
    wanted = true;
    document.addEventListener('visibilitychange', renew);
    renew();
  },

  off(): void {
    if (!wanted) return;
    wanted = false;
    document.removeEventListener('visibilitychange', renew);
    void lock?.then((held) => held?.release());
    lock = undefined;
  },
};
