import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { everyFile, resourceFile } from '#content/index';
// What foes leave is told in the resources.
import '#server/features';
import { buildClient } from './client.ts';

/** `npm run build [folder]`: the client and its resources as plain files, for any web host. */
export async function main(folder = 'dist'): Promise<void> {
  console.log('Building the client …');
  await buildClient(folder);
  console.log('Drawing the resources …');
  const paths: string[] = [];
  for await (const path of everyFile()) paths.push(path);
  let count = 0;
  for (const path of paths) {
    const file = await resourceFile(path);
    if (!file) throw new Error(`${path} can't be made`);
    const target = join(folder, path);
    await mkdir(dirname(target), { recursive: true });
    await writeFile(target, file.body);
    if (++count % 1000 === 0) console.log(`${count} of ${paths.length}`);
  }
  console.log(`${folder}: the client and ${count} resources`);
}
