import { App } from '../App.ts';
import { neighbour } from '../neighbours.ts';

interface TopButton {
  isClick: boolean;
  showRedPoint: boolean;
  x: number;
  y: number;
  parent: { x: number; y: number } | null;
  __updateRedPoint?(): void;
}

/** The bar at the top of the map, as far as ways begin there. */
export const topBar = neighbour('topToolsBar', {
  checkCharmRank: (): boolean => false,
  checkExchangeShopTop: (): boolean => false,
  checkFunny: (): boolean => false,
  checkHoliday6: (): boolean => false,
  checkHoliday7: (): boolean => false,
  checkHoliday8: (): boolean => false,
  checkShopTop: (): boolean => true,
  getBtnByType: (_type: string): TopButton | undefined => undefined,
  getBtnCheckByType:
    (_type: string): ((type: string) => boolean) =>
    () =>
      false,
  localToGlobal: (x: number, y: number): { x: number; y: number } => ({ x, y }),
  updateBtnByType: (_type: string): void => {},
});

/** Whether a button's group has something to show. The bar's own tests read the bar. */
export function isGroupShown(type: string): boolean {
  return topBar.getBtnCheckByType(type).call(Reflect.get(App, 'topToolsBar'), type);
}
