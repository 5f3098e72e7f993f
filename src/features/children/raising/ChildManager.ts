import { ChildInfo } from './ChildInfo.ts';

export class ChildManager {
  readonly childInfo = new ChildInfo();

  childIsActivation(kind: number): boolean {
    return (this.childInfo.skinUpGradeInfo[kind] ?? 0) > 0;
  }
}
