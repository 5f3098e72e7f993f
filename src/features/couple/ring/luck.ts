/** Luck with which the first grade comes; each further one asks for so much more than the last. */
const STEP = 100;
export const TOP_RING = 20;

/** All luck that leads up to a grade of the ring. */
export const luckFor = (grade: number): number => (STEP * grade * (grade + 1)) / 2;

export function ringGrade(luck: number): number {
  let grade = 0;
  while (grade < TOP_RING && luckFor(grade + 1) <= luck) grade++;
  return grade;
}
