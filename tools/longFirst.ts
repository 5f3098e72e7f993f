import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Whoever plays an hour begins at once: at the end seven of eight processors would wait for that one test. */
export class LongFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isLong = ({ project }: TestSpecification) => project.name === 'hour';
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}
