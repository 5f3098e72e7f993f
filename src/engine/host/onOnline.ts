/** Runs each time the device has a network again. */
export function onOnline(listener: () => void): void {
  if (typeof window !== 'undefined') window.addEventListener('online', listener);
}
