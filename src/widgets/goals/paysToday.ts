import { neighbour } from '#core/neighbours';

const activities = neighbour('funny' as string, { findCurrFunny: (): number => 0 });

/** Whether an activity rewards today what is raised with these goods. */
export const paysToday = (tid: number): boolean => tid > 0 && activities.findCurrFunny() === tid;
