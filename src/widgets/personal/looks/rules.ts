/*
 * Decides which looks deserve a red dot. The rules differ in what they go through, one look, a
 * page of heads or a whole kind, and all end in canRise, which compares the template, the player's
 * grade and the bag.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';

/** The player's own look, by master type: the field of the record that holds the grades. */
const owned = {
  [MasterType.HEAD_IMAGE]: 'head',
  [MasterType.HEAD_FRAME]: 'frame',
  [MasterType.CHAT_BUBBLE]: 'chatBubble',
  [MasterType.THEME]: 'theme',
} as const;
type Look = keyof typeof owned;

/** The switch of the themes. */
export const THEMES = 1183;

/**
 * The function given here answers 0, a count that lights no dot.
 */
const goods = neighbour('goods', { getGoodsCountByGoodsId: (_tid: number): number => 0 });

/** A look can be unlocked or raised: its goods are there, and it has not come to its end. */
function canRise(master: Look, subType: number | string): boolean {
  // Asked before anything else, so closed themes stay dark even with their goods in the bag.
  if (master === MasterType.THEME && !isopen(THEMES)) return false;
  // The template of grade 1 stands for the whole look: its cost and maxgrade are used at whatever
  // grade the player has.
  const template = TemplateManager.upgradeTempCate?.getTempByParams(master, subType, 1);
  // A look not owned has no entry and counts as grade 0, so unlocking and raising pass the same
  // test. With maxgrade 1, grade 0 can rise and grade 1 can't.
  const grade = App.playerVo[owned[master]][subType] ?? 0;
  return (
    !!template && (template.maxgrade ?? 0) > grade && goods.getGoodsCountByGoodsId(Number(template.cost)) >= 1
  );
}

export const lookRules: Partial<RedPointRules> = {
  // Object keys are strings, which is why canRise also takes a string. The search stops at the
  // first look that can rise.
  checkUniqueRedPoint: (master) =>
    Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {}).some((subType) =>
      canRise(master, subType),
    ),
  checkHeadUpgrade: (subType) => canRise(MasterType.HEAD_IMAGE, subType),
  checkHFrameUp: (subType) => canRise(MasterType.HEAD_FRAME, subType),
  checkBubbleRp: (subType) => canRise(MasterType.CHAT_BUBBLE, subType),
  checkThemeUp: (subType) => canRise(MasterType.THEME, subType),
  // The templates of a page carry no sub type of their own, so it is read from the tid.
  checkHeadPageRp: (page) =>
    (TemplateManager.upgradeTempCate?.getHeadTmpByType(page) ?? []).some(({ tid }) =>
      canRise(MasterType.HEAD_IMAGE, UpgradeTemplate.getSubTypeByTid(tid)),
    ),
  checkHeadRp: anyRed(['checkUniqueRedPoint', MasterType.HEAD_IMAGE]),
  checkHeadFrameEnter: anyRed(['checkUniqueRedPoint', MasterType.HEAD_FRAME]),
};
