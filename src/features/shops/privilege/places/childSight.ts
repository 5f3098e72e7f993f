import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';

const children = neighbour('child', { childheadImg: (_child: UpgradeTemp): string => '' });

const templateOf = (kind: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.CHILD, kind, 1);

/** How a kind of child is shown. */
export function childSight(kind: number) {
  const template = templateOf(kind);
  const name = template?.name ?? Language.getString('places_child', kind);
  return {
    name,
    quality: template?.qua ?? 4,
    head: (template && children.childheadImg(template)) || 'relic/kite.png',
  };
}

/** The card that a child of this kind was. */
export function childGoods(kind: number): GoodsInfo {
  return Object.assign(GObj.create(GoodsInfo), { tid: Number(templateOf(kind)?.cost) || 0, count: 1 });
}

export const isTraining = (kind: number) => App.child.getChildAloneBySonType(kind);
