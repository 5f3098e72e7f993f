/** How far a main task has come in its chapter. */
export interface ChapterStage {
  chapter: number;
  name: string;
  /** Stages that lie behind the player, and how many there are before the boss. */
  done: number;
  total: number;
}

/** Reads the `step` of a main task's template: "12,Amber Hills,2,4". */
export function stageOf(step: string | undefined): ChapterStage | undefined {
  if (!step) return undefined;
  const [chapter, name = '', done, total] = step.split(',');
  return {
    chapter: Number(chapter) || 0,
    name,
    done: Number.parseInt(done, 10) || 0,
    total: Number.parseInt(total, 10) || 1,
  };
}
