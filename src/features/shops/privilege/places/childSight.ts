/*
 * Looks up a kind of child in the upgrade table and turns its row into a name, quality, portrait
 * and card. A kind without a row still gives usable values: an empty name, quality 1 and no
 * portrait.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { MasterType } from '#core/tables/MasterType';

const templateOf = (kind: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.CHILD, kind, 1);

/** How a kind of child is shown. */
export function childSight(kind: number) {
  const template = templateOf(kind);
  return {
    name: template?.name ?? '',
    quality: template?.qua ?? 1,
    head: template ? App.child.childheadImg(template) : null,
  };
}

/** The card that a child of this kind was. */
export function childGoods(kind: number): GoodsInfo {
  // The row's `cost` serves as the id of the goods; if missing or not a number, it becomes 0.
  return Object.assign(GObj.create(GoodsInfo), { tid: Number(templateOf(kind)?.cost) || 0, count: 1 });
}

export const isTraining = (kind: number) => App.child.getChildAloneBySonType(kind);
