import { UIConst } from '#core/tables/UIConst';

/** For the `outsrc` of what some field bosses leave while an event runs. */
export const FIELD_BOSSES = `Field bosses,${UIConst.BOSS},,5`;
