/*
 * Decides when the red dots of the great looks light up. Apart from `checkNineCond` itself, each
 * rule first asks whether its part of the game is open, and only then whether something can be
 * raised. Knives and wings have an art besides their looks, so their rules also go through its
 * skill and talents.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { areOpen } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { GreatLook } from '#core/growth/Look';
import { canRaise, player } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isAnyTabRed } from '#widgets/base/tabs';
import { demonKnives, evilWings, nineImmortals } from './greatLooks.ts';
import { nineMedicine } from './medicines.ts';
import { type Art, allTalents, bandFor, knifeArt, TalentKind, talentKind, wingArt } from './talents.ts';

const { WING_SKIN } = MasterType;

/**
 * Growths know their parts by this number, while the rules are handed whole templates.
 */
const subTypeOf = ({ tid }: { tid: number }) => UpgradeTemplate.getSubTypeByTid(tid);
const canRise = ({ raise }: GreatLook, template: UpgradeTemp) => canRaise(raise, subTypeOf(template));
const anyRises = ({ raise }: GreatLook) => partsOf(raise).some((part) => canRaise(raise, part));

/** A talent that can be raised, or a slot that waits for something. */
function isTalentDue(art: Art, template: UpgradeTemp): boolean {
  const { skinManager } = App;
  const { talents, look, slots } = art;
  const talent = subTypeOf(template);
  const kind = talentKind(talents.master, talent);
  if (kind === TalentKind.RAISED) return canRaise(talents, talent);
  const isOpen = areOpen(...art.opens(player, talent));
  // A slot that is closed or already filled asks for nothing.
  if (!isOpen || skinManager[slots][talent]) return false;
  const placed = skinManager.getListByDic(look.master);
  // One look of the right band that isn't placed yet is enough. With 1 and 2 to choose from and 1
  // placed, 2 keeps the slot due; with both placed it isn't.
  return skinManager.getSubTypes(look.master, bandFor(kind)).some((one) => !placed.includes(one));
}

/** The skill of a line can be raised, or one of its talents worked on. */
function canLearn(art: Art): boolean {
  const { talents, skill } = art;
  // The skill is a single thing and so has only part 1. Talents are looked at only if it can't be
  // raised.
  return (
    canRaise(skill, 1) ||
    allTalents(talents.master).some((talent) => {
      const template = templateOf(talents, talent);
      // Talents without a template are passed over, since the check reads its `tid`.
      return !!template && isTalentDue(art, template);
    })
  );
}

export const greatRules: Partial<RedPointRules> = {
  checkNineCond: () => SwitchHelps.openNineFrame.isOpen(),
  checkNineLogoRedpoint: () => RedPointUtils.checkNineCond() && isAnyTabRed(UIConst.NINE_IMMORTAL),

  // Asks about the look alone. The next rule also lights up for medicines that can be eaten.
  checkNineRedPointByTemp: (template) => RedPointUtils.checkNineCond() && canRise(nineImmortals, template),
  checkNineStepRedPoint: () =>
    RedPointUtils.checkNineCond() &&
    (anyRises(nineImmortals) || partsOf(nineMedicine).some((part) => canRaise(nineMedicine, part))),

  checkKnifeByTemp: (template) => App.skinManager.isOpenByKnife() && canRise(demonKnives, template),
  checkWingByTemp: (template) => App.skinManager.isOpenWing() && canRise(evilWings, template),
  knifeTalentByTemp: (template) => App.skinManager.isOpenByKnife() && isTalentDue(knifeArt, template),
  wingTalentByTemp: (template) => App.skinManager.isOpenWing() && isTalentDue(wingArt, template),
  knifeSkillRedPoint: () => App.skinManager.isOpenByKnife() && canLearn(knifeArt),
  wingSkillRedPoint: () => App.skinManager.isOpenWing() && canLearn(wingArt),
  // Whatever isn't the master of wings is answered for knives, so this must not be asked about
  // other lines.
  upgradeRedPoint: (master) =>
    master === WING_SKIN
      ? App.skinManager.isOpenWing() && (anyRises(evilWings) || canLearn(wingArt))
      : App.skinManager.isOpenByKnife() && (anyRises(demonKnives) || canLearn(knifeArt)),
};
