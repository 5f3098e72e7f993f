/*
 * Makes the showcases of companions, children, monsters and gods: a picture or skeleton where
 * there is one, and the skills with their icons. The goods' template leads to an upgrade row or to
 * a companion's entry, whose fields name the skills. Nothing opens while this is done; each skill
 * carries a function that opens its tip when it is called.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { StringUtil } from '#core/text/StringUtil';
import { IconManager } from '../../base/IconManager.ts';
import type { Showcase, SkillSign } from './goodsKinds.ts';

interface Companion {
  stempDict?: Record<string, Pick<UpgradeTemp, 'p8'> | undefined>;
}

/**
 * Without the feature there is no companion, and so no skills.
 */
const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): Companion | undefined => undefined,
});
const gods = neighbour('godwill', { gwStepDic: {} as Record<string, number | undefined>, skillgrade: 0 });

/**
 * Looks for the popup at the tap and not before, so a skill whose popup is unknown does nothing.
 */
const tipOf = (popup: string, record: unknown) => () => {
  if (App.ui.hasPopup(popup)) App.ui.popupByName(null, popup, record);
};

/** The skills of a companion, which its stars bring. */
export const companionShowcase =
  (mainType: number) =>
  ({ templateInfo }: GoodsInfo): Showcase => {
    const sonType = templateInfo?.p1 ?? 0;
    const skin = companions.getImmInfoByType(mainType)?.stempDict?.[sonType];
    // Of each pair just the second number is used: 5,801|10,802 gives the skills 801 and 802.
    const skills = StringUtil.analysisConf2(String(skin?.p8 ?? '')).map(
      ([, attrId]): SkillSign => ({
        icon: IconManager.getStarSkill(attrId),
        open: tipOf('ImmorStarSkillPopui', { mainType, sonType, grade: 0, attrId }),
      }),
    );
    return { skills };
  };

export function childShowcase({ templateInfo }: GoodsInfo): Showcase {
  const kind = templateInfo?.p1 ?? 0;
  const child = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.CHILD, kind, 1);
  // The first part of p5 names the model's folder. Without one there is no skeleton and the
  // picture is shown.
  const [model] = StringUtil.getByVSplit(String(child?.p5 ?? ''));
  return {
    picture: IconManager.getChildImg(kind),
    skeleton: model && IconManager.getBonesIconByIcon(`child/${model}`),
    skills: StringUtil.getBySplit(String(child?.p6 ?? '')).map((id) => ({
      icon: IconManager.getChildSkillIcon(UpgradeTemplate.getSubTypeByTid(Number(id))),
      open: tipOf('ChildSkillPop', Number(id)),
    })),
  };
}

export function monsterShowcase({ templateInfo }: GoodsInfo): Showcase {
  return { picture: IconManager.getMonsterIcon(templateInfo?.p1) };
}

/** The battle skill of the god whose steps the goods raise. */
export function godShowcase({ templateInfo }: GoodsInfo): Showcase {
  const god = UpgradeTemplate.getSubTypeByTid(templateInfo?.utid ?? 0);
  const { p2 } = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.GOD_STEP, god, 1) ?? {};
  // Made together with the showcase, so the tip tells the step and grade of that moment. A god
  // without a step counts as 0.
  const tip = App.tip.createBattleVo(gods.gwStepDic[god] ?? 0, god, gods.skillgrade);
  return { skills: [{ icon: IconManager.getGodWillSkillIcon(p2), open: tipOf('GodWillBattleTip', tip) }] };
}
