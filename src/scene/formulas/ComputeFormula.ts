import * as companions from '../battle/damage/companions.ts';
import * as darkSeries from '../battle/damage/darkSeries.ts';
import { getBshurt } from '../battle/damage/elements.ts';
import { cooldown, hurtNotRate } from '../battle/damage/inner.ts';
import * as relics from '../battle/damage/relics.ts';
import { currMapHp, isDragonDoor } from '../battle/damage/sceneRules.ts';
import * as skills from '../battle/damage/skills.ts';
import { damageCreate, reported } from '../battle/damageCreate.ts';
import { rolls } from '../battle/rolls.ts';
import * as foes from './foes.ts';
import * as growth from './growth.ts';
import * as outputs from './outputs.ts';
import * as runes from './runes.ts';
import * as teams from './teams.ts';

/**
 * The formulas of fights and growth under one name. They change nothing. What grows in the common way needs none of its
 * own: `growthCurve` and the `growth` rows of the features reckon it, at the server, too.
 */
export const ComputeFormula = {
  ...growth,
  ...runes,
  ...outputs,
  ...teams,
  ...foes,
  ...skills,
  ...companions,
  ...darkSeries,
  ...relics,
  getBshurt,
  isDragonDoor,
  currMapHp,
  cooldown,
  hurtNotRate,
  damageCreate,

  /** Where the rolls stood before the last hit. Setting it lets the same hits come again. */
  get ran_seed(): number {
    return reported.seed;
  },
  set ran_seed(seed: number) {
    reported.seed = rolls.seed = seed;
  },
};
