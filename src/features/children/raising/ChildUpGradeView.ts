import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Image, Label } from '#engine';
import { Doors } from '#hud/base/doors';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { ChildPage } from './ChildPage.ts';
import { childLooks } from './growth.ts';
import { childLines } from './lines.ts';

/** Their cards bring children to the player, and then make them finer. */
export class ChildUpGradeView extends ChildPage {
  declare letterImg: Image;
  declare titleLab: Label;
  declare descLab: Label;
  declare renameBtn: Button;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare upBtn: RaiseButton;
  protected override readonly line = childLines.look;

  override initEvent(): void {
    super.initEvent();
    new Doors(this, {
      renameBtn: {
        label: 'children_rename',
        art: 'icons/sign/quill-ink.png',
        show: () => App.child.childIsActivation(this.subType),
        events: [GEvent.CHILD_SKIN_UPGRADE],
        open: () => App.ui.popupByName(UIConst.CHILD_AGE, 'ImmRenameView', MasterType.CHILD, this.subType),
      },
    });
    this.upBtn.whenShort = () => tellMissing(this.subType);
  }

  protected override showChild(child: UpgradeTemp): void {
    const { subType } = this;
    this.letterImg.source = App.child.childImg(child);
    const { is, grade } = this.upBtn.raise(childLooks, subType);
    this.titleLab.text = child.desc ?? '';
    const dress = is === 'top' ? 'children_finest' : 'children_finer';
    this.descLab.text = Language.getString(grade ? dress : 'children_waits');
    this.upBtn.label = Language.getString(grade ? 'public098' : 'child02');
    this.nowNext.follow(childLooks, subType);
    this.costLine.cost = costOf(childLooks, subType, grade);
    showPart(this.costLine, is !== 'top');
  }
}

/** Says that something is missing: the child itself, before anything else. */
export function tellMissing(kind: number): void {
  msgTip(Language.getString(App.child.childIsActivation(kind) ? 'public015' : 'childage13'));
}
