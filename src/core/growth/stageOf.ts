/** A running number as players read it: so many full stages, and the step within the next one, both from 0 on. */
export function stageOf(number: number, size: number): { stage: number; step: number } {
  return { stage: Math.floor(number / size), step: number % size };
}
