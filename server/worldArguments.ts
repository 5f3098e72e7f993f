import type { WorldOptions } from './World.ts';

/**
 * What the command line says of the world: `--days=3` moves it ahead, and `--open=name,…` opens windows of the
 * calendar at once. With `--masters` the address of a page makes game masters, with `--startas` roles that are further
 * on, and with `--pretend` orders are paid for nothing, also where others than this machine reach the world.
 */
export function worldArguments(
  args: readonly string[],
): Pick<WorldOptions, 'daysAhead' | 'openNow' | 'masters' | 'headStarts' | 'pretends'> {
  const value = (name: string) => args.find((arg) => arg.startsWith(`--${name}=`))?.slice(name.length + 3);
  const days = Number(value('days') ?? 0);
  if (!(days >= 0)) throw new Error('--days takes a number of days, such as --days=3');
  return {
    daysAhead: days,
    openNow: value('open')?.split(','),
    masters: args.includes('--masters'),
    ...(args.includes('--startas') && { headStarts: true }),
    ...(args.includes('--pretend') && { pretends: true }),
  };
}
