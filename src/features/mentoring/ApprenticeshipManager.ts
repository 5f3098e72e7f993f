import { ApprenticeVo } from './ApprenticeVo.ts';

export class ApprenticeshipManager {
  readonly apprenticeVo = new ApprenticeVo();

  isOpenTask(): boolean {
    return this.apprenticeVo.studscorelist.length > 0;
  }
}
