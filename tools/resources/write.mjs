// Writes every file of the resource server into a folder, for hosts that only serve files:
// `node tools/resources/write.mjs dist`. Several processes share the drawing.
import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

const root = resolve(import.meta.dirname, '../..');

/** Resolves when all is written; fails when one of the processes does. */
export async function writeResources(folder, processes = Math.min(8, availableParallelism())) {
  const share = (index) =>
    new Promise((done, fail) => {
      const args = [
        join(root, 'tools/run.mjs'),
        join(root, 'tools/resources/share.ts'),
        resolve(folder),
        index,
        processes,
      ];
      const child = spawn(process.execPath, args.map(String), { cwd: root, stdio: 'inherit' });
      child.on('error', fail);
      child.on('close', (code) =>
        code === 0 ? done() : fail(new Error('Some resources could not be written.')),
      );
    });
  await Promise.all(Array.from({ length: processes }, (_, index) => share(index)));
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) await writeResources(process.argv[2] ?? 'dist');
