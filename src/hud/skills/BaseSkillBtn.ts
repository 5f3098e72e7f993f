import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { GEvent } from '#core/tables/GEvent';
import { PATH } from '#core/tables/PATH';
import { type DisplayObject, Events, type Label } from '#engine';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { CoolCover } from './CoolCover.ts';

/** The large icon of a skill that has a button of its own. */
export function bigSkillIcon(id: number): string {
  return ComConst.RES_URL + PATH.bigskill + id + FileConst.png;
}

/** The button of a skill that a feature gives. It follows the skill's record on every map. */
export abstract class BaseSkillBtn extends BaseUI {
  declare iconView: ImageIcon;
  declare coverBmp: DisplayObject;
  declare lockImg: DisplayObject;
  declare cdLab: Label;
  /** The skill is on its way round: used, and not ready again. */
  isCd = false;
  protected readonly _skillAi = PlayerSKillAI.instance;
  protected cover!: CoolCover;

  constructor(protected _skillData: SkillAttackVO | null) {
    super('BaseSkillBtn');
    this.touchChildren = false;
  }

  override initView(): void {
    this.cover = new CoolCover(this.coverBmp, this.cdLab);
  }

  override initEvent(): void {
    this.listen(GEvent.SCENE_SWITCH, this.redraw);
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    App.enterFrame.registeEnterFrame2(this.__enterFrameHandler, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrameHandler, this);
  }

  override initData(): void {
    if (this._skillData) this.redraw();
  }

  /** Picks the record. */
  updateView(): void {}

  /** Draws icon and lock. */
  updateData(): void {
    this.lockImg.visible = false;
    if (this._skillData) this.iconView.source = bigSkillIcon(this._skillData.id);
  }

  /** Draws how far the skill has cooled down. */
  protected abstract refresh(skill: SkillAttackVO): void;

  protected abstract __tapHandler(): void;

  /** Whoever raises a skill may have another one in its place. */
  redraw(): void {
    this.updateView();
    this.updateData();
  }

  private __enterFrameHandler(): void {
    if (this._skillData && this.stage) this.refresh(this._skillData);
  }
}
