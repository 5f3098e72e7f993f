/*
 * Applies the configured changes to the loaded upgrade templates in place, so it has to run after
 * these are set up. An entry either removes the whole part to which its id belongs, or has its
 * fields written over the one grade with that id. A removal also reaches the companions' own
 * tables, which are keyed by the same part.
 */
import { TemplateManager } from '../data/TemplateManager.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import { neighbour } from '../neighbours.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import type { StaticData } from '../tables/StaticData.ts';
import type { UpgradeTemp } from '../tables/templates.ts';

const REMOVE = 1;

interface Parts {
  stempDict?: Record<string, UpgradeTemp | undefined>;
}

const companions = neighbour('imm', {
  /** The companion to which a type of skins belongs; 0 for other types. */
  getImmTypeBySkinType: (_type: number): number => 0,
  getImmInfoByType: (_type: number): Parts | undefined => undefined,
  getImmSkillInfoByType: (_type: number): Parts | undefined => undefined,
});

/** Changes upgrade templates as the configuration says: takes whole parts away, or writes fields of a grade. */
export function modifyUpgrade(changes: typeof StaticData.MODIFY_UPGRADE): void {
  for (const [id, change] of Object.entries(changes)) {
    if (!change) continue;
    const tid = Number.parseInt(id, 10);
    if (change.op_type === REMOVE) removePart(tid);
    else {
      // An id without a template is skipped: a change can't add a grade.
      const temp = TemplateManager.upgradeTempCate.getGradeTempByTId(tid);
      if (temp) ObjectUtil.oto(change, temp);
    }
  }
}

function removePart(tid: number): void {
  const master = UpgradeTemplate.getMasterTypeByTid(tid);
  const sub = UpgradeTemplate.getSubTypeByTid(tid);
  TemplateManager.upgradeTempCate.removeSubType(master, sub);
  const companion = companions.getImmTypeBySkinType(master);
  // 0 means that the master type is no companion's, and then only the template table had the part.
  if (!companion) return;
  delete companions.getImmInfoByType(companion)?.stempDict?.[sub];
  delete companions.getImmSkillInfoByType(companion)?.stempDict?.[sub];
}
