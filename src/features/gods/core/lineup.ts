import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { Wearable } from '#core/growth/Look';
import { canRaise } from '#core/growth/raiseState';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { bodyOf, type FormRecord, godOfForm, subTypesOf } from './forms.ts';
import { type GodRecord, godGives } from './gods.ts';
import { FormOp, forms } from './growth/forms.ts';
import { godSteps } from './growth/gods.ts';

/** Gods and forms as a `LookLineup` shows them: figures that stand by themselves. */

const common = { part: AvatarConsts.PART_BODY, unsexed: true, alone: true, wearText: 'forms_use' } as const;

export const godFigures: Wearable<GodRecord> = {
  ...common,
  master: MasterType.GOD,
  state: godSteps.state,
  event: GEvent.GOD_WILL_INFO,
  // They stand in places of the fight, and not with the player.
  worn: () => 0,
  wear: Outgoing.GodWillMsgProxy.sendGodWillBattle,
  raise: godSteps,
  power: (record, god) => godGives(record, god).p1 ?? 0,
};

export const formFigures: Wearable<FormRecord> = {
  ...common,
  master: MasterType.FLASH_COMPANION,
  state: forms.state,
  event: GEvent.FLASH_UP,
  model: (template) => bodyOf(template),
  worn: () => forms.state().use,
  wear: [Outgoing.FlashMsgProxy.message31026, FormOp.USE],
  raise: forms,
  power: (record, form) => forms.attributes?.(form, Math.max(record.upInfo[form] ?? 0, 1))?.p1 as number,
};

/** One of a line, always as it is now. */
class Figure implements LookRecord {
  constructor(
    readonly temp: UpgradeTemp,
    readonly subType: number,
    private readonly growth: Growth,
  ) {}

  get grade(): number {
    return this.growth.grade(this.growth.state(), this.subType);
  }

  get count(): number {
    return heldCount(Number.parseInt(String(templateOf(this.growth, this.subType)?.cost), 10));
  }

  /** Some show only once they have come, or could. */
  get hide(): boolean {
    return !!this.temp.hide && !this.grade && !this.count;
  }

  get isRed(): boolean {
    return canRaise(this.growth, this.subType);
  }

  get isAllRed(): boolean {
    return this.isRed;
  }
}

const allOf = (master: number, growth: Growth): Figure[] =>
  subTypesOf(master).flatMap((part) => {
    const temp = TemplateManager.upgradeTempCate?.getTempByParams(master, part, 1);
    return temp ? new Figure(temp, part, growth) : [];
  });

/** The gods that a list may show: hidden ones once they have come, or their seal is there. */
export const listedGods = (): LookRecord[] =>
  allOf(MasterType.GOD, godSteps as Growth).filter(({ hide }) => !hide);

/** The forms that a list may show: hidden ones once their god has come. */
export const listedForms = (): LookRecord[] =>
  allOf(MasterType.FLASH_COMPANION, forms as Growth).filter(
    ({ temp, subType }) => !temp.hide || godSteps.grade(godSteps.state(), godOfForm(subType)) > 0,
  );
