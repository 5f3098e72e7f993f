import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { Events, now } from '#engine';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { BaseUI } from '#widgets/base/BaseUI';
import { SkillToolItem } from './SkillToolItem.ts';

const SLOTS = 6;
const SIZE = 55;
const GAP = 10;

/** Where each skill lies in the book. */
const book = neighbour('skill', { skillInalyInfo: [] as readonly number[] });

/**
 * The ordinary skills of the player, to be cast by hand. Once it is there, the fight casts them by itself only while
 * `SKILL_ATTACK_AUTO` says so.
 */
export class SkillToolView extends BaseUI {
  readonly itemList: SkillToolItem[] = [];
  private readonly _skillai = PlayerSKillAI.instance;
  /** The skills that the last filling has placed; none before the first. */
  private _preSkillIds: ReadonlySet<number> | null = null;

  override initView(): void {
    this._skillai.auto = false;
    const left = (this.width - (SIZE * SLOTS + GAP * (SLOTS - 1))) / 2;
    for (let index = 0; index < SLOTS; index++) {
      const item = this.addChild(GObj.create(SkillToolItem, index));
      item.x = left + index * (SIZE + GAP);
      item.addEventListener(Events.TOUCH_TAP, () => this.itemTapped(item));
      this.itemList.push(item);
    }
  }

  override initEvent(): void {
    this.listen(GEvent.SKILL_ATTACK_AUTO, (isAuto: boolean) => {
      this._skillai.auto = isAuto;
    });
    this.listen(GEvent.SKILL_INLAY_UPDATE, this.updateItems);
    this.listen(GEvent.SCENE_SWITCH, this.initData);
  }

  /** On the first run the slots stay empty until the player has learnt how to fill one. */
  override initData(): void {
    if (App.playerVo.newbie && !this._preSkillIds) this.updateItems();
  }

  /** They stand in the order that the player has given them in the book. */
  private updateItems(): void {
    const slots = book.skillInalyInfo;
    const skills = Object.values(this._skillai.skillDict)
      .filter(isOrdinary)
      .sort((one, other) => slots.indexOf(one.id) - slots.indexOf(other.id))
      .slice(0, SLOTS);
    const before = App.playerVo.newbie ? this._preSkillIds : null;
    for (const [slot, skill] of skills.entries()) {
      // Whoever changes a skill in the middle of a fight waits for the new one.
      if (before && !before.has(skill.id)) skill.atkTime = now() + skill.atkcd;
      this.itemList[slot].data = skill;
    }
    this._preSkillIds = new Set(skills.map(({ id }) => id));
  }

  private itemTapped(item: SkillToolItem): void {
    if (item.selected() && item.data) this._skillai.addSkill(item.data.id);
  }
}

function isOrdinary({ isMapSkill, isGodSkill, specialSkillType }: SkillAttackVO): boolean {
  return !isMapSkill && !isGodSkill && !specialSkillType;
}
