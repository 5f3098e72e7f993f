/*
 * Puts the engine's benchmarks on `window`: `benches` names the files that have one, and `measure`
 * runs the one of such a name.
 */
import type { Figure } from '../../src/engine/bench/compare.ts';

interface Bench {
  /**
   * Missing in helpers that lie in the same folders, such as `compare.ts`.
   */
  bench?: () => Promise<Figure[]>;
}

const files = import.meta.glob<Bench>('../../src/**/bench/*.ts');

declare global {
  interface Window {
    /** The files that measure something. */
    benches(): Promise<string[]>;
    measure(file: string): Promise<Figure[]>;
  }
}

window.benches = async () => {
  const modules = await Promise.all(
    Object.entries(files).map(async ([file, load]) => [file, await load()] as const),
  );
  return modules.filter(([, module]) => module.bench).map(([file]) => file);
};
window.measure = async (file) => (await files[file]()).bench!();
