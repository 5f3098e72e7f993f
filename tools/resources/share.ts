import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { hash } from '#content/define';
import { everyFile, resourceFile } from '#content/index';
// What foes leave is told in the resources.
import '#server/features';

/** Writes one process's share of all files. What is drawn together, in whatever language, falls to the same one. */
export async function main(folder: string, index: string, processes: string): Promise<void> {
  for await (const address of everyFile()) {
    const drawing = address.replace(/^resource_\w+\/+/, '').replace(/\.\w+$|\/\d+_\d+\.jpg$/, '');
    if (hash(drawing) % Number(processes) !== Number(index)) continue;
    const file = await resourceFile(address);
    if (!file) throw new Error(`${address} is promised, but nobody makes it`);
    const path = join(folder, address);
    await mkdir(dirname(path), { recursive: true });
    await writeFile(path, file.body);
  }
}
