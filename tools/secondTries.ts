import type { Reporter } from 'vitest/node';

/** Names what passed only on a second try, with what went wrong at first: the next time it may be a fault. */
export const secondTries: Reporter = {
  onTestRunEnd(modules) {
    const tests = modules.flatMap((module) => [...module.children.allTests('passed')]);
    for (const test of tests) {
      if (!test.diagnostic()?.flaky) continue;
      const [error] = test.result().errors ?? [];
      console.log(
        `Second try: ${test.module.relativeModuleId}, ${test.fullName}: ${error?.message.split('\n')[0]}`,
      );
    }
  },
};
