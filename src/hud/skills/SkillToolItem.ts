/*
 * Shows a skill's icon, quality and cooldown in one slot, or a lock picture when the slot has no
 * skill. The cooldown is kept in the skill's record and not here: each frame timeLeft reads it and
 * showLeft passes it to the CoolCover. A successful tap marks the record as waiting through
 * selected, and the caller then hands the skill on to be cast.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, now } from '#engine';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { CoolCover } from './CoolCover.ts';

/** A slot of the skill bar with one of the ordinary skills. */
export class SkillToolItem extends BaseUI {
  declare iconView: ImageIcon;
  declare coverBmp: DisplayObject;
  declare cdTxt: Label;
  private _data: SkillAttackVO | null = null;
  private cover!: CoolCover;

  constructor(readonly index: number) {
    super('SkillToolItem');
    this.touchChildren = false;
  }

  get data(): SkillAttackVO | null {
    return this._data;
  }

  set data(skill: SkillAttackVO | null) {
    this._data = skill;
    // Before initialisation the record is only stored, because the icon and cover can't be drawn
    // yet; initData draws it later.
    if (this.initFinish) this.initData();
  }

  /** The share of the cooldown that is left. */
  get progress(): number {
    return this.cover.progress;
  }

  override initView(): void {
    this.cover = new CoolCover(this.coverBmp, this.cdTxt);
  }

  override initEvent(): void {
    App.enterFrame.registeEnterFrame2(this.refresh, this);
  }

  override removeEvent(): void {
    // Needs the same method and owner as the registration.
    App.enterFrame.unRegisteEnterFrame2(this.refresh, this);
  }

  override initData(): void {
    const skill = this._data;
    this.skinState = skill ? `quality${qualityOf(skill)}` : 'up';
    this.iconView.source = skill
      ? IconManager.getSkillBarIconById(UpgradeTemplate.getIconIdByTid(skill.tid))
      : 'bar_json.skill_tool_lock_png';
    this.showLeft(this.timeLeft);
  }

  /** Whether a tap asks for the skill. It cools down from the moment when it is cast; until then all is covered. */
  selected(): boolean {
    const skill = this._data;
    if (!skill) return false;
    if (this.timeLeft > 0) {
      msgTip(Language.getString('skilltool1'));
      return false;
    }
    // From here timeLeft returns the whole cooldown, so a second tap is refused while the skill
    // waits. This class doesn't clear the flag.
    skill.wait = true;
    this.showLeft(this.timeLeft);
    return true;
  }

  private get timeLeft(): number {
    const { wait, atkcd, atkTime } = this._data ?? {};
    // With an atkcd of 8000, a waiting skill gives 8000 and a full cover. Once wait is cleared and
    // atkTime lies 2000 ahead, it gives 2000: a quarter covered, and the label reads 2.
    if (wait) return atkcd ?? 0;
    return Math.max((atkTime ?? 0) - now(), 0);
  }

  private refresh(): void {
    if (this._data && this.stage) this.showLeft(this.timeLeft);
  }

  private showLeft(left: number): void {
    // An empty slot has no atkcd to divide by, so its share is 0.
    this.cover.progress = this._data ? left / this._data.atkcd : 0;
    this.cover.showTime(left);
  }
}

function qualityOf({ id }: SkillAttackVO): number {
  // Quality comes from the skill's template at level argument 1; without templates or a match it
  // is 1, so the skin state always has a number.
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, id, 1)?.qua ?? 1;
}
