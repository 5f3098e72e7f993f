import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { ComConst } from '#core/tables/ComConst';
import { EffectData } from '#core/tables/EffectData';
import type { Label } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { IconManager } from '../base/IconManager.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';
import type { MeanEffect } from '../base/MeanEffect.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { UIEffectFactory } from '../effects/UIEffectFactory.ts';

/** Of the animations. */
const FRAMES = 5;
/** Beside the sign of a title. */
const NAME_ROOM = 94;

const isNumber = (look: string) => /^\d+$/.test(look.trim());

/** What a title looks like from a grade on: a number is its picture, anything else names an animation. */
interface Look {
  from: number;
  value: string;
}

function looksOf(tid: number): Look[] {
  const looks = TemplateManager.getAppellTempById(tid)?.p6;
  if (!looks) return [{ from: 0, value: String(tid) }];
  return String(looks)
    .split(ComConst.SPL2)
    .map((entry) => entry.split(ComConst.SPL1))
    .map(([from, value = '']) => ({ from: Number(from), value }))
    .sort((a, b) => a.from - b.from);
}

/** A title that somebody wears: its picture, or its animation at higher grades. */
export class AppellIcon extends BaseUI {
  declare appIcon: ImageIcon;
  declare nameLab: Label;
  /** An animation is on show. */
  iseff = false;
  private tid = 0;
  private grade = 1;
  private effect: MeanEffect | null = null;
  private loaded: (() => void) | null = null;
  private receiver: unknown = null;

  constructor() {
    super('AppellIcon');
    this.touchEnabled = this.touchChildren = false;
  }

  /** Runs whenever picture or animation has come, and so has its size. */
  loadCallBack(loaded: (() => void) | null, receiver?: unknown): void {
    this.loaded = loaded;
    this.receiver = receiver;
  }

  setData(tid: number, grade: number): void {
    this.tid = tid;
    this.grade = grade;
    this.redraw();
  }

  /** The highest grade has an animation, which a screen may want to show beforehand. */
  get hadMaxPreview(): boolean {
    const looks = this.tid ? looksOf(this.tid) : [];
    return looks.length > 1 && !isNumber(looks[looks.length - 1].value);
  }

  totalWidth(): number {
    return this.effect?.width ?? this.appIcon.width;
  }

  totalHeight(): number {
    return this.effect?.height ?? this.appIcon.height;
  }

  override initEvent(): void {
    this.appIcon.loadCompleteCall(this.__loaded, this);
  }

  override initData(): void {
    this.redraw();
  }

  /** Shows an animation by its name. */
  updateEff(name: string): void {
    this.clear();
    this.iseff = true;
    this.effect = UIEffectFactory.instance.getUIEffect2();
    this.addChildAt(this.effect, 1);
    this.effect.horizontalCenter = this.effect.verticalCenter = 0;
    this.effect.setComputeHandler(this.__loaded, this);
    const animation = IconManager.getAppellAnimation(name);
    EffectData.UI_EFFECT[animation] = FRAMES;
    this.effect.start(animation);
  }

  clear(): void {
    GObj.disposeObject(this.effect);
    this.effect = null;
    this.iseff = false;
    this.appIcon.source = null;
  }

  private redraw(): void {
    if (!this.initFinish) return;
    this.clear();
    const title = this.tid ? TemplateManager.getAppellTempById(this.tid) : undefined;
    this.nameLab.text = title?.name ?? '';
    shrinkToFit(this.nameLab, NAME_ROOM);
    if (!title) return;
    const looks = looksOf(this.tid);
    const { value } = looks.findLast(({ from }) => from <= this.grade) ?? looks[0];
    if (isNumber(value)) this.appIcon.source = IconManager.getAppellIconById(this.tid);
    else if (value) this.updateEff(value);
  }

  private __loaded(): void {
    this.loaded?.call(this.receiver);
  }
}
