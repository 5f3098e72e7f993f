/** How much of the sum of two powers the first one is. Where there is no power, there is no share. */
export function share(own: number, other: number): number {
  const both = own + other;
  return both ? own / both : 0;
}
