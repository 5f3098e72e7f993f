import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { MasterType } from '#core/tables/MasterType';
import type { ItemTemp, UpgradeTemp } from '#core/tables/templates';
import { StringUtil } from '#core/text/StringUtil';
import type { ChildRecord } from './ChildInfo.ts';

/** A child by its card: one of the player's, or one that a screen only shows. */
export class ChildVO implements ChildRecord {
  /** Not 0 for the one that stands by. */
  position = 0;
  status = 0;
  sonType = 0;
  tid = 0;
  name?: string;
  cap?: number;
  /** Ticked in a list. */
  selected = false;
  private goods: GoodsInfo | undefined;

  get templateInfo(): ItemTemp | undefined {
    return this.tid ? TemplateManager.getGoodsTempsById(this.tid) : undefined;
  }

  get goodsInfo(): GoodsInfo | undefined {
    if (this.tid) this.goods ??= Object.assign(GObj.create(GoodsInfo), { tid: this.tid });
    return this.goods;
  }

  get qua(): number {
    return this.templateInfo?.qua ?? 0;
  }

  /** The kind of child. */
  get subType(): number | undefined {
    return this.templateInfo && (Number(this.templateInfo.p1) || 0);
  }

  get skinTemp(): UpgradeTemp | undefined {
    if (!this.templateInfo) return undefined;
    return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.CHILD, this.subType || 1, 1);
  }

  get titleName(): string {
    return this.skinTemp?.desc ?? '';
  }

  get talentId(): number {
    return Number(this.skinTemp?.p2) || 0;
  }

  get skillIds(): string[] {
    return StringUtil.getBySplit(String(this.skinTemp?.p6 ?? ''));
  }

  get attrid(): number {
    return this.skinTemp?.attrid ?? 0;
  }

  get childName(): string {
    return this.name || this.skinTemp?.name || '';
  }

  /** Its power as the server told it, or what one has that nobody has raised yet. */
  get fight(): number {
    if (this.cap) return this.cap;
    const { attrid, skillIds } = this;
    const base = attrid && skillIds.length ? TemplateManager.getAttriTempsById(attrid + 1) : undefined;
    return base ? skillIds.reduce((sum, id) => sum + skillPower(id), Number(base.p1) || 0) : 0;
  }
}

/** The power of a skill at its first grade. */
export function skillPower(id: number | string): number {
  const skill = TemplateManager.upgradeTempCate?.getGradeTempByTId(Number(id));
  return Number(TemplateManager.getAttriTempsById(skill?.attrid ?? 0)?.p1) || 0;
}
