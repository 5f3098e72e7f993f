import { way } from '#core/tasks/sample/ways';

/** For the ways to what all bosses leave, most of it while an event runs: those of the chapters do, too. */
export const anyBoss = (chapter: number) => ({ name: 'Bosses', skipType: way.anyBoss, chapter });

/** The same in the notation of `outsrc`. */
export const ANY_BOSS = `Bosses,${way.anyBoss},,5`;
