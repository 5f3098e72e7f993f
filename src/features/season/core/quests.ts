import type { FunnyVo } from '#activities/FunnyVo';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** What a quest asks for, by the numbers in the keys of its texts. */
export const Quest = { CLIMB: 1, BOSSES: 2, DAYS: 4 } as const;

/** What one step of a quest asks for, where it is done, and the points that it brings. */
export interface QuestStep {
  process: number;
  skipType: number;
  score: number;
}

/** The steps of each quest, from 1 on. */
type Quests = Record<string, Record<string, QuestStep | undefined>>;

/** How far the player is: the bits of the steps that were claimed, and the progress towards the next one. */
export interface QuestProgress {
  status?: number;
  process?: number;
}

/** All quests of the war order. Those of the second text take the place of those of the first. */
export function questTable(): Quests | undefined {
  const first = TemplateManager.getConfigValue3<Quests>(ConfigConst.SEASON_WAR_ORDER_QUEST_1);
  const second = TemplateManager.getConfigValue3<Quests>(ConfigConst.SEASON_WAR_ORDER_QUEST_2);
  return first && second && { ...first, ...second };
}

/** How many steps of a quest were claimed. */
export function haveFinshNum(status = 0): number {
  let bits = status >>> 0;
  let count = 0;
  for (; bits; bits &= bits - 1) count++;
  return count;
}

/** The quests whose next step can be claimed. */
export function dueQuests({ actData }: Pick<FunnyVo, 'actData'>, quests: Quests): number[] {
  const known = (actData.p5 ?? {}) as Record<string, QuestProgress | undefined>;
  return Object.keys(known)
    .filter((key) => {
      const { status, process = 0 } = known[key] ?? {};
      const next = quests[key]?.[haveFinshNum(status) + 1];
      return !!next && process >= next.process;
    })
    .map(Number);
}
