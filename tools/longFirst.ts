import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Whoever plays an hour, or goes through all screens, begins at once: at the end seven of eight processors would wait. */
const LONG = [/\/test\/hour\//, /\/test\/screens\//, /\/server\/alone\./];

const place = ({ moduleId }: TestSpecification) => {
  const found = LONG.findIndex((path) => path.test(moduleId));
  return found < 0 ? LONG.length : found;
};

export class LongFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    return (await super.sort(files)).sort((one, other) => place(one) - place(other));
  }
}
