/*
 * Shows the skill that calls the gods, the seats of those who fight along, and a scene with one of
 * them. The seats are set up once; after that, the events of the seats redraw the rest from the
 * player's state.
 */
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { BattleSeats } from '#widgets/growth/seats/BattleSeats';
import { godTemplate } from '../core/gods.ts';
import { godSkill } from '../core/growth/gods.ts';
import { godSeats } from './seats.ts';

/** Who fights beside the player when the gods are called, and the skill that calls them. */
export class GodBattleView extends BaseUI {
  declare skillName: Label;
  declare skillLab: Label;
  declare skillBtn: RaiseButton;
  declare battleGroup: BattleSeats;

  override initEvent(): void {
    // The seats may name one event or a list of them; wrapping and flattening turns both into a
    // plain list.
    this.listen([godSeats.event].flat(), this.update);
  }

  override initData(): void {
    this.battleGroup.follow(godSeats);
    this.update();
  }

  private update(): void {
    const { godwill } = App;
    const { skillgrade } = godwill;
    // At grade 0 the row of grade 1 supplies the description, while the name says that the gods
    // aren't called yet.
    const skill = godTemplate(MasterType.GOD_WILL_SKILL, 1, Math.max(skillgrade, 1));
    this.skillName.text = skillgrade ? (skill?.name ?? '') : Language.getString('gods_not_called');
    this.skillLab.text = skill?.desc ?? '';
    const { is } = this.skillBtn.raise(godSkill, 1);
    this.skillBtn.label = Language.getString(skillgrade ? '422' : 'public012');
    showPart(this.skillBtn, is !== 'top');
    const places = Object.keys(godwill.battlePlaces).length;
    // Empty seats are dropped first: with 0, 7 and 4 in the seats, god 7 stands in the scene. With
    // nobody seated the figure stays empty.
    const [first] = Object.values(godwill.battleDic).filter(Boolean);
    const god = first && godTemplate(MasterType.GOD, first);
    setScene(this, {
      name: Language.getString('gods_together'),
      note: Language.getString('godwill22', godwill.getBattleCount(), places),
      value: '',
      figure: god ? { body: String(god.p5) } : {},
    });
  }
}
