import { resolve } from 'node:path';
import { build } from 'vite';

const root = resolve(import.meta.dirname, '..');

/** Builds the client's files into a folder. */
export async function buildClient(folder: string): Promise<void> {
  await build({ root, logLevel: 'warn', build: { outDir: resolve(root, folder), emptyOutDir: true } });
}
