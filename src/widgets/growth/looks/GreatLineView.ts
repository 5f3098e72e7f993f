import { App } from '#core/App';
import { msgTip } from '#core/globals';
import type { GreatLook } from '#core/growth/Look';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';
import { showPart } from '../../dialogs/showPart.ts';
import { type Scene, setScene } from '../../figure/SceneView.ts';
import { followGrowth } from '../followGrowth.ts';
import { figureOf, noteOf } from './figureOf.ts';
import type { LookLineup } from './LookLineup.ts';
import type { LookRecord } from './lookCard.ts';

const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): { upList: Record<number, LookRecord[]> } | undefined => undefined,
});

/** How much taller than others they stand in the scene. */
const GREAT = 1.5;
/** What is said of one that is still to come. */
const SECRET = '???';

/** One of them in large, with its power. */
function greatScene(look: GreatLook, { temp, subType }: LookRecord): Scene {
  return {
    name: temp.name,
    note: noteOf(look.raise.grade(look.state(), subType)),
    value: Math.round(look.power(look.state(), subType)),
    figure: figureOf(look, temp),
    scale: GREAT,
  };
}

/** A line of great looks, all of them in a row. The one that is chosen stands in the scene. */
export abstract class GreatLineView extends BaseUI {
  declare itemList: LookLineup;
  protected abstract readonly look: GreatLook;
  protected readonly owner: string = UIConst.NINE_IMMORTAL;
  private chosen: LookRecord | undefined;

  /** The first template of the chosen one; none while all are still to come. */
  get currTemp() {
    return this.chosen?.temp;
  }

  get subType(): number {
    return this.chosen?.subType ?? 0;
  }

  get currGrade(): number {
    return this.look.raise.grade(this.look.state(), this.subType);
  }

  override initData(): void {
    const { look } = this;
    this.itemList.follow({
      look,
      growth: look.raise,
      listed: () => this.listed(),
      show: (record) => {
        this.chosen = record;
        this.updateView();
      },
      card: (record) => this.cardOf(record),
      refuses: ({ temp }) => {
        if (temp.hide) msgTip(Language.getString(look.hidden));
        return !!temp.hide;
      },
      secret: ({ temp }) => !!temp.hide,
    });
    followGrowth(this, look.raise, () => this.updateView());
  }

  /** Those that there are, and after them those that are still to come. */
  private listed(): LookRecord[] {
    const { type, step } = this.look;
    const all = companions.getImmInfoByType(type)?.upList[step] ?? [];
    return all.toSorted((a, b) => Number(!!a.temp.hide) - Number(!!b.temp.hide) || a.subType - b.subType);
  }

  protected cardOf({ temp }: LookRecord): Partial<GalleryLook> {
    return temp.hide ? { name: SECRET, locked: true, dot: false } : {};
  }

  /** Draws the chosen one again. */
  updateView(): void {
    if (this.chosen) setScene(this, greatScene(this.look, this.chosen));
  }

  /** A button that puts on the chosen one. Answers whether there is anything to put on. */
  protected showWear(button: Button): boolean {
    const isWearable = this.currGrade > 0 && this.subType !== this.look.worn();
    showPart(button, isWearable);
    button.label = Language.getString(this.look.wearText);
    return isWearable;
  }

  protected __wearClickHandler(): void {
    const { look, subType } = this;
    const request = [look.wear, subType].flat() as [number];
    if (sendOnce(this, () => App.socket.sendArgs(...request), look.event)) msgTip(Language.getString('imm7'));
  }
}
