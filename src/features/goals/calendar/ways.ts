import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { jump } from './sample.ts';

const PALACE_PAGE = 3;
/** The stall whose goods are for a week. */
const REALMS = 3;

/** Where the entries of the sample calendar lead. */
export const ways = {
  [jump.treasure]: () => void App.ui.open(UIConst.TREASUREHEAVEN),
  [jump.rewards]: () => SwitchHelps.openRewardHall(),
  [jump.shop]: () => SwitchHelps.openShopFrame(REALMS),
  [jump.palace]: () => SwitchHelps.openBoss(PALACE_PAGE),
};
