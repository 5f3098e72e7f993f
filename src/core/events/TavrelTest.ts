/*
 * Measures how long functions run and finds their names for the log. It also keeps one shared list
 * of objects whose timing is switched together: `setTest` passes its flag to those that have
 * joined and not yet left.
 */
import { GObj } from '../GObj.ts';
import { GConfig } from '../tables/GConfig.ts';
import { zup } from '../zup.ts';

type Method = (...values: never[]) => unknown;

interface Tested {
  $setTest(flag: boolean): void;
}

/** Times listeners and methods, for developers. */
export class TavrelTest {
  static readonly _testList: Tested[] = [];

  /** Calls the function and warns when it was slow; answers the milliseconds it took. */
  static execAssess(fn: Method | null | undefined, receiver: unknown, values: unknown[] = []): number {
    if (!fn) return 0;
    const start = performance.now();
    // An error thrown here goes straight to the caller, and no time is reported.
    fn.apply(receiver, values as never[]);
    const took = performance.now() - start;
    if (took >= GConfig.EXEC_TIME_WARN) {
      const owner = receiver ? GObj.getQualifiedClassName(receiver as object) : '';
      zup.warn(`exectime:${took}\n${owner}.${TavrelTest.getFunNameByBody(fn, receiver)}`);
    }
    return took;
  }

  /** The name under which the receiver's own class holds the function. */
  static getFunNameByBody(fn: Method | null | undefined, receiver: unknown): string {
    if (!fn || !receiver) return '';
    // Only the direct prototype is searched, so an inherited method is logged as its source text.
    // Reading descriptors finds the functions without running getters.
    const methods = Object.getOwnPropertyDescriptors(Object.getPrototypeOf(receiver) ?? {});
    return Object.keys(methods).find((name) => methods[name].value === fn) ?? String(fn);
  }

  /**
   * Answers the total milliseconds of all runs, not the average. Side effects of the function
   * happen on each run.
   */
  static exectest(
    fn: Method | null | undefined,
    receiver: unknown,
    values: unknown[] = [],
    runs = 100000,
  ): number {
    if (!fn) return 0;
    const start = performance.now();
    for (let run = 0; run < runs; run++) fn.apply(receiver, values as never[]);
    return performance.now() - start;
  }

  static addTest(tested: Tested): void {
    // `removeTest` takes out a single entry, so a second one would stay behind.
    if (!TavrelTest._testList.includes(tested)) TavrelTest._testList.push(tested);
  }

  static removeTest(tested: Tested): void {
    const index = TavrelTest._testList.indexOf(tested);
    if (index >= 0) TavrelTest._testList.splice(index, 1);
  }

  static setTest(flag: boolean): void {
    for (const tested of TavrelTest._testList) tested.$setTest(flag);
  }
}
