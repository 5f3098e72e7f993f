import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import { StaticData } from '#core/tables/StaticData';
import { Events } from '#engine';
import { BaseUI } from './BaseUI.ts';
import { headFrameLook, headFrameTemplate } from './headFrame.ts';
import { IconManager } from './IconManager.ts';
import type { ImageIcon } from './ImageIcon.ts';
import { MeanEffect } from './MeanEffect.ts';

const NO_FRAME = -1;
/** How far frames and lights reach beyond the cell, as in its skin. */
const HALO = 1.18;
/** Animated frames are cut into so many pictures. */
const FRAMES = 5;

/** What tells how somebody's head looks. */
export interface Headed {
  sex?: number;
  head?: number | string;
  hGrade?: number;
  hfrm?: number;
  hfGrade?: number;
}

/** A player's head in its frame. Without a player it is an empty place. */
export class HeadCell extends BaseUI {
  declare headImg: ImageIcon;
  declare frameImg: ImageIcon;
  private head = 0;
  private sex = StaticData.SEX_BOY;
  private frame = NO_FRAME;
  private frameGrade = 0;
  /** The frame's animation, while it has one. */
  private movie: MeanEffect | null = null;

  setData(head?: number, headGrade?: number, frame?: number, frameGrade?: number, sex?: number): void {
    this.setHeadData(head, headGrade, sex);
    this.setFrameData(frame, frameGrade);
  }

  setHeadData(head = 0, _grade = 0, sex = StaticData.SEX_BOY): void {
    this.head = head;
    this.sex = sex;
    this.initData();
  }

  setFrameData(frame = NO_FRAME, grade = 0): void {
    this.frame = frame;
    this.frameGrade = grade;
    this.initData();
  }

  clear(): void {
    this.setData();
  }

  /** Somebody as the server tells of him, or nobody. */
  showPlayer(player: Headed | undefined): void {
    const { sex, head, hGrade, hfrm, hfGrade } = player ?? {};
    if (player) this.setData(Number(head) || 1, hGrade, hfrm || 1, hfGrade, sex);
    else this.clear();
  }

  override initData(): void {
    if (!this.initFinish) return;
    this.headImg.source = IconManager.getgameIcon(this.head && this.sex, this.head);
    const framed = this.frame > 0;
    const look = framed ? headFrameLook(headFrameTemplate(this.frame), this.frame, this.frameGrade) : {};
    this.frameImg.source = look.image;
    this.showMovie(look.movie);
  }

  /** A burst of light, for a look that was tapped. */
  displayEffectOnce(): void {
    const effect = this.addEffect(EffectData.APERTURE_MC, 1);
    effect.addEventListener(Events.COMPLETE, () => GObj.disposeObject(effect));
  }

  private showMovie(name?: string): void {
    if (!name) {
      GObj.disposeObject(this.movie);
      this.movie = null;
      return;
    }
    EffectData.UI_EFFECT[name] = FRAMES;
    this.movie ??= this.addEffect(name);
    this.movie.start(name);
  }

  private addEffect(name: string, loops = 0): MeanEffect {
    const effect = this.addChild(GObj.create(MeanEffect));
    effect.touchEnabled = effect.touchChildren = false;
    effect.horizontalCenter = effect.verticalCenter = 0;
    effect.setComputeHandler(() => {
      effect.scaleX = effect.scaleY = (this.width * HALO) / effect.width;
    });
    effect.start(name, undefined, loops);
    return effect;
  }
}
