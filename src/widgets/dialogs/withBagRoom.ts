import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { BAGS } from '#core/player/bags';
import { Language } from '#core/text/Language';
import { Alert } from './Alert.ts';

const EQUIPMENT = 2;

const goods = neighbour('goods', { onekeySmeltingEquip: (): void => {} });

/**
 * Does what brings goods, once the bags have room: so many free cells for gear, or a cell for each kind of goods. When
 * gear finds none, the player can smelt the spare pieces and goes on; of other bags the player reads that they are full.
 */
export function withBagRoom(needs: number | readonly Pick<GoodsInfo, 'masterType'>[], act: () => void): void {
  if (typeof needs === 'number') {
    if (App.player.emptyEquipBagSize >= needs) act();
    else smeltFirst(Language.getString('480', needs), act);
    return;
  }
  const full = needs.find(({ masterType }) => App.player.checkBagFullByType(masterType));
  if (!full) act();
  else if (full.masterType === EQUIPMENT) smeltFirst(Language.getString('24'), act);
  else msgTip(Language.getString(BAGS[full.masterType]?.full ?? ''));
}

function smeltFirst(text: string, act: () => void): void {
  const confirmCall = () => {
    goods.onekeySmeltingEquip();
    act();
  };
  Alert.show2({ text, confirmCall });
}
