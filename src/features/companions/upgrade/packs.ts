import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { UIConst } from '#core/tables/UIConst';

interface Pack {
  isExist?: boolean;
  bagList?: readonly { rewardList?: readonly { tempId?: number }[] }[];
}
const activities = neighbour('funny' as string, { packstList: [] as readonly Pack[] });

/** Whether the newest pack on sale has something in it by which a companion comes or rises. */
export function isPacked(...tids: readonly number[]): boolean {
  const pack = activities.packstList.findLast(({ isExist }) => isExist);
  const bag = pack?.bagList?.findLast(({ rewardList }) => rewardList?.length);
  const isOffered = !!bag?.rewardList?.some(({ tempId = -1 }) => tids.includes(tempId));
  return isOffered && App.uiset.isRegistered(UIConst.PACKS);
}
