import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { everyFile, resourceFile } from '#content/index';
// What foes leave is told in the resources.
import '#server/features';
import { buildClient } from './client.ts';

/** `npm run build [folder]`: the client and its resources as plain files, for any web host. */
export async function main(folder = 'dist'): Promise<void> {
  await buildClient(folder);
  let count = 0;
  for await (const path of everyFile()) {
    const file = await resourceFile(path);
    if (!file) throw new Error(`${path} can't be made`);
    const target = join(folder, path);
    await mkdir(dirname(target), { recursive: true });
    await writeFile(target, file.body);
    count++;
  }
  console.log(`${folder}: the client and ${count} resources`);
}
