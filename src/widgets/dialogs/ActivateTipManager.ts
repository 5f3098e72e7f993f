import { msgTip } from '#core/globals';
import { isPlayerCalm } from '#core/player/onFreeRoad';
import { LayerManager } from '#core/screens/LayerManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Language } from '#core/text/Language';
import { Ease, type Label, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { PowerView } from '#widgets/base/PowerView';
import type { SubjectView } from '#widgets/figure/SubjectView';

interface Tip {
  title: 'look_activated' | 'look_evolved';
  name: string;
  power: number;
  /** A figure's part, or a picture. */
  model?: string | number;
  part?: string;
  icon?: string;
}

const FADE = 200;
const REST = 2000;

/**
 * Shows what the player has just won for good: a look, a companion. Several pass one after the other. Over a popup that
 * somebody reads a line says it.
 */
export class ActivateTipManager extends BaseUI {
  declare titleLab: Label;
  declare figure: SubjectView;
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare fightView: PowerView;
  private readonly waiting: Tip[] = [];

  constructor() {
    super('ActivateTipManager');
    this.touchEnabled = this.touchChildren = false;
    this.horizontalCenter = 0;
    this.verticalCenter = -60;
  }

  /** A look, drawn as the part of a figure that it changes. */
  show(_kind: number, name: string, power: number, model: string | number, part: string, sex?: number): void {
    const isBody = part === AvatarConsts.PART_BODY && sex !== undefined;
    // A spirit is small at somebody's shoulder, and large by itself.
    const shown = part === AvatarConsts.PART_SOUL ? AvatarConsts.PART_BODY : part;
    this.add({ title: 'look_activated', name, power, model: isBody ? `${model}${sex}` : model, part: shown });
  }

  /** A look that has changed by its evolution. */
  showEvo(_kind: number, name: string, power: number, model: string | number, part: string): void {
    this.add({ title: 'look_evolved', name, power, model, part });
  }

  /** Something that has a picture only. */
  showStatic(_kind: number | null, name: string, power: number, icon: string): void {
    this.add({ title: 'look_activated', name, power, icon });
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }

  private add(tip: Tip): void {
    this.waiting.push(tip);
    if (!this.parent) this.next();
  }

  private next(): void {
    this.removeFromParent();
    const isRead = LayerManager.instance.topLayer.isCovered && isPlayerCalm();
    if (isRead)
      for (const { title, name } of this.waiting.splice(0)) msgTip(`${Language.getString(title)} ${name}`);
    const tip = this.waiting.shift();
    if (!tip) return;
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.titleLab.text = Language.getString(tip.title);
    this.nameLab.text = tip.name;
    // Templates have fractions, which every page rounds.
    this.fightView.update(Math.round(tip.power));
    this.iconImg.source = tip.icon;
    this.figure.show(tip.part ? { figure: { [tip.part]: tip.model ?? null } } : {});
    this.alpha = 0;
    Tween.get(this)
      .to({ alpha: 1 }, FADE, Ease.sineOut)
      .wait(REST)
      .to({ alpha: 0 }, FADE, Ease.sineIn)
      .call(this.next, this);
  }
}
