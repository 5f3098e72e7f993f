/**
 * The page's way to its loudspeaker. Browsers open it only inside a touch or key press, and close it again when a
 * call comes in, so each touch makes sure that it is open.
 */
let context: AudioContext | undefined;

function open(): void {
  context ??= new AudioContext();
  if (context.state !== 'running') void context.resume().catch(() => {});
}

if (typeof document !== 'undefined' && typeof AudioContext !== 'undefined') {
  for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
    document.addEventListener(type, open, { capture: true, passive: true });
}

/** Undefined until the player has touched the page: nobody would hear a sound before. */
export function audioContext(): AudioContext | undefined {
  return context;
}

/** Undefined where there is no sound at all. */
export async function decodeSound(bytes: Uint8Array): Promise<AudioBuffer | undefined> {
  if (typeof OfflineAudioContext === 'undefined') return undefined;
  // The decoder takes the bytes away from who gave them.
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes.slice().buffer);
}
