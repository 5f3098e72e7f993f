import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { Lesson } from '../Lesson.ts';

const AS_LONG_AS_IT_TAKES = 9999;

/** Points wherever a screen reports, with the words it reports. */
abstract class ToldLesson extends Lesson {
  override next(): void {}

  override execute(type: string, step?: unknown, target?: DisplayObject, words?: string): boolean | null {
    if (type !== this.report) return null;
    const tap = step === GuideConst.STEP_3 ? 'end' : undefined;
    this.point(target, { words, tap, wait: AS_LONG_AS_IT_TAKES });
    return true;
  }
}

/** The first earnings of an absence. */
export class NoviceOffLine extends ToldLesson {
  protected override report = GuideConst.TYPE_OFFLINE;
}

/** The guessing game. */
export class NoviceFire extends ToldLesson {
  protected override report = GuideConst.TYPE_FIRE;
}
