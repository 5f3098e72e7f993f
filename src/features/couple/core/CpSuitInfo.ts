import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { ARTIFACT, FASHION, WINGS } from '../suit/pieces.ts';

const skinGrade = ({ companion, skin }: { companion: number; skin: number }): number =>
  App.imm.getImmInfoByType(companion)?.sgradeDict[skin] ?? 0;

/** The suit that a couple wears: artifact, fashion and wings, always in this order. */
export class CpSuitInfo {
  /** Its stars. */
  grade = 0;
  /** How many pieces the partner has, and the stars that both have reached together. */
  cb = 0;
  cs = 0;

  /** The grade of each piece, 0 for what isn't owned. */
  getSuitGrades(): number[] {
    return [skinGrade(ARTIFACT), App.player.fashionInfo[FASHION] ?? 0, skinGrade(WINGS)];
  }

  getBuyStatus(): number[] {
    return this.getSuitGrades().map((grade) => Number(grade > 0));
  }

  get allBuy(): boolean {
    return this.getBuyStatus().every(Boolean);
  }

  /** What the owned pieces have cost. */
  get hadCost(): number {
    const prices = TemplateManager.getConfigValue(ConfigConst.MARRY_SHOP).split(',').map(Number);
    return this.getBuyStatus().reduce((sum, owned, index) => sum + owned * (prices[index] || 0), 0);
  }

  /** The fighting power of its own stars and of those of both. */
  get cp(): number {
    const { attrid = 0 } =
      TemplateManager.upgradeTempCate.getTempByParams(MasterType.COUPLE_SUIT, 1, 1) ?? {};
    const powerAt = (stars: number) =>
      stars > 0 ? Number(TemplateManager.getAttriTempsById(attrid + stars)?.p1) || 0 : 0;
    return powerAt(this.grade) + powerAt(this.cs);
  }
}
