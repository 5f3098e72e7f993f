import { Duty, type SectMember } from '../state/protocol.ts';

/** So many stand in the list, as long as there are placeholders. */
const LEAST = 10;

/** Whom the head can choose as disciples: all members but himself, then placeholders. */
export function candidatesOf(
  members: readonly SectMember[],
  elite: readonly number[],
  duties: Readonly<Record<string, number>>,
): SectMember[] {
  const others = members.filter(({ uid, type }) => type !== 1 && String(uid) !== String(duties[Duty.HEAD]));
  const isReal = ({ uid }: SectMember) => uid > 0 || elite.includes(uid);
  const real = others.filter(isReal);
  const fillers = others.filter((member) => !isReal(member));
  return [...real, ...fillers.slice(0, Math.max(0, LEAST - real.length))];
}

/** Those who are chosen first, then by their prestige. */
export const byChoice =
  (elite: readonly number[]) =>
  (one: SectMember, other: SectMember): number => {
    const chosen = Number(elite.includes(other.uid)) - Number(elite.includes(one.uid));
    return chosen || (other.fgrade || 0) - (one.fgrade || 0);
  };
