/**
 * The page's way to its loudspeaker. Browsers open it only inside a touch or key press, and close it again when a
 * call comes in, so each touch makes sure that it is open.
 */
let context: AudioContext | undefined;
/** A touch has just asked for it. */
let isOpening = false;

function open(): void {
  context ??= new AudioContext();
  if (context.state === 'running') return;
  isOpening = true;
  const done = () => (isOpening = false);
  void context.resume().then(done, done);
}

if (typeof document !== 'undefined' && typeof AudioContext !== 'undefined') {
  for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
    document.addEventListener(type, open, { capture: true, passive: true });
}

/** Undefined while it is closed. What began meanwhile would not be lost, but all sound at once with the next touch. */
export function audioContext(): AudioContext | undefined {
  return isOpening || context?.state === 'running' ? context : undefined;
}

/** Undefined where there is no sound at all. */
export async function decodeSound(bytes: Uint8Array): Promise<AudioBuffer | undefined> {
  if (typeof OfflineAudioContext === 'undefined') return undefined;
  // The decoder takes the bytes away from who gave them.
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes.slice().buffer);
}
