import { resolve } from 'node:path';
import { build, type Plugin } from 'vite';

const root = resolve(import.meta.dirname, '..');

/** Builds the client's files into a folder. `extra` names a script that the start page loads, too. */
export async function buildClient(folder: string, extra?: string): Promise<void> {
  const plugins: Plugin[] = extra
    ? [
        {
          name: 'extra-script',
          // Before Vite reads the page, so that it builds the script, too.
          transformIndexHtml: { order: 'pre', handler: () => [scriptTag(extra)] },
        },
      ]
    : [];
  await build({
    root,
    logLevel: 'warn',
    plugins,
    build: { outDir: resolve(root, folder), emptyOutDir: true },
  });
}

const scriptTag = (src: string) => ({
  tag: 'script',
  attrs: { type: 'module', src },
  injectTo: 'body' as const,
});
