import { Language } from '#core/text/Language';
import type { Arrow } from '#guide/Lesson';
import { ForgeLesson } from '../ForgeLesson.ts';

/** Fills the holes of a slot with one press. */
export class NoviceGemMount extends ForgeLesson {
  protected override look: Arrow = { words: Language.getString('forge_gems_lesson') };
  protected override tab = 'gemBtn';
  protected override button = 'oneKeyInsertBtn';
}
