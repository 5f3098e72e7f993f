let point = '.';
let group = ',';

/** Takes the marks of the player's language: that before decimals, and that between thousands. */
export function setMarks([ownPoint = '.', ownGroup = ','] = ''): void {
  point = ownPoint;
  group = ownGroup;
}

/** A number as English writes it, "12,400.5", with the marks of the player's language. */
export function marked(number: string): string {
  return number.replace(/[.,]/g, (mark) => (mark === '.' ? point : group));
}

const english = new Intl.NumberFormat('en-US', { maximumFractionDigits: 6 });

/** A number written out, its thousands apart: 12,400.5. */
export function grouped(value: number): string {
  const isPlain = Number.isInteger(value) && Math.abs(value) < 1000;
  return isPlain ? String(value) : marked(english.format(value));
}

/** The first number of a text that `grouped` or `marked` wrote. */
export function unmarked(text: string): number {
  return Number.parseFloat(text.replaceAll(group, '').replace(point, '.'));
}
