import { unzipSync } from 'fflate';

/** The files of a zip archive by their names. Throws when it is none. */
export function readZip(bytes: Uint8Array): Record<string, Uint8Array> {
  return unzipSync(bytes);
}
