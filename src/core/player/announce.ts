import { TemplateManager } from '../data/TemplateManager.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { StaticData } from '../tables/StaticData.ts';
import type { UpgradeTemp } from '../tables/templates.ts';

const POPUP = 'FuncNewOpenView';

/** Shows a look that the player has just won. */
export const activateTip = neighbour('activateTip', {
  show: (
    _kind: number,
    _name: string,
    _power: number,
    _model: string,
    _part: string,
    _sex?: number,
  ): void => {},
});

/** Tells the player of something new, by its template. The review build keeps silent. */
export function announce(master: number, subType: number | string, grade = 1): UpgradeTemp | undefined {
  const temp = TemplateManager.upgradeTempCate?.getTempByParams(master, subType, grade);
  if (temp && !StaticData.BANSHU && UIManager.instance.hasPopup(POPUP)) {
    UIManager.instance.popupByName(null, POPUP, {
      type: master,
      data: Number.parseInt(String(temp.cost), 10) || 0,
      name: temp.name,
      quality: UpgradeTemplate.getQualityByTid(temp.tid),
    });
  }
  return temp;
}
