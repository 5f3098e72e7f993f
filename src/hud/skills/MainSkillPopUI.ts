import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import type { Group } from '#engine';
import { type SkillAttackVO, SkillFamily } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { BaseUI } from '#widgets/base/BaseUI';
import { arrangeAboveDock } from '../task/aboveDock.ts';
import type { BaseSkillBtn } from './BaseSkillBtn.ts';
import { CpTokenSkillBtn } from './CpTokenSkillBtn.ts';
import { DarkSeriesBtn } from './DarkSeriesBtn.ts';
import { FlashBtn } from './FlashBtn.ts';
import { GodWillBtn } from './GodWillBtn.ts';
import { MythicalAnBtn } from './MythicalAnBtn.ts';
import { WarSkillBtn } from './WarSkillBtn.ts';

const gods = neighbour('godwill', { checkCond: (): boolean => false });
const couple = neighbour('cp', { checkCpTokenIsActive: (): boolean => false });
const flash = neighbour('flash', { isShowFlashBtn: (): boolean => false });

interface SkillButton {
  type: new (skill: SkillAttackVO) => BaseSkillBtn;
  /** Always there, when absent. */
  isOpen?: () => boolean;
  /** Also where harmony rules. */
  inHarmony?: boolean;
  /** Stands before the others. */
  first?: boolean;
}

/** The buttons by the kind of their skill. */
const BUTTONS: Record<number, SkillButton | undefined> = {
  [SkillFamily.GOD_WILL]: { type: GodWillBtn, isOpen: () => gods.checkCond(), inHarmony: true },
  [SkillFamily.WAR_SHIP]: { type: WarSkillBtn, first: true },
  [SkillFamily.FLASH]: { type: FlashBtn, isOpen: () => flash.isShowFlashBtn() },
  [SkillFamily.COUPLE]: { type: CpTokenSkillBtn, isOpen: () => couple.checkCpTokenIsActive() },
  [SkillFamily.DARK]: { type: DarkSeriesBtn },
  [SkillFamily.MYTHICAL]: { type: MythicalAnBtn },
};

/** The skills that other features give the player, each with its own button. */
export class MainSkillPopUI extends BaseUI {
  declare skillGroup: Group;
  private readonly buttons = new Map<number, BaseSkillBtn>();

  /** How many skills there are. */
  get count(): number {
    return this.buttons.size;
  }

  /** Stands below all bars. */
  show(): void {
    if (!this.parent) App.layer.uiLayer.addChildAt(this, 0);
  }

  override initEvent(): void {
    this.listen(GEvent.SCENE_SWITCH, this.__sceneSwitchHandler);
  }

  override initData(): void {
    this.updateBtnState();
  }

  /** Makes the buttons of the skills that the player has by now, and brings the others up to date. */
  updateBtnState(): void {
    for (const button of this.buttons.values()) button.redraw();
    const { darkSkillDict } = PlayerSKillAI.instance;
    for (const [kind, skill] of Object.entries(App.skill.getSkillVo()))
      this.createSkillBtn(Number(kind), skill);
    for (const [kind, skill] of Object.entries(App.skill.getFlashSkillVo()))
      this.createSkillBtn(Number(kind), skill);
    for (const skill of Object.values(darkSkillDict)) this.createSkillBtn(skill.specialSkillType, skill);
  }

  private createSkillBtn(kind: number, skill: SkillAttackVO): void {
    const row = BUTTONS[kind];
    if (!row || this.buttons.has(kind) || !(row.isOpen?.() ?? true)) return;
    if (App.scene.isHarmonyCopy() && !row.inHarmony) return;
    const button = GObj.create(row.type, skill);
    this.buttons.set(kind, button);
    this.skillGroup.addChildAt(button, row.first ? 0 : this.skillGroup.numChildren);
    arrangeAboveDock();
  }

  /** The war ship only sails on its own map. */
  private __sceneSwitchHandler(): void {
    GObj.disposeObject(this.buttons.get(SkillFamily.WAR_SHIP));
    this.buttons.delete(SkillFamily.WAR_SHIP);
    this.updateBtnState();
  }
}
