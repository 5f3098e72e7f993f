/*
 * Draws a beast from the values in a chat item, not from the viewer's own records. The numbers go
 * through whole, the total picks the shape and the level text, and the two packed strings are
 * split so that each skill finds its star and its state by place. App.animalsManager lends only
 * names and models.
 */
import { App } from '#core/App';
import type { ItemShow } from '#core/chat/ItemShow';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import { setScene } from '#widgets/figure/SceneView';
import type { AnimalsSkillVo } from './AnimalsSkillItem.ts';
import { levelAndStar, skillsOf } from './beasts.ts';
import './AnimalsSkillItem.ts';

/**
 * Text such as 'x' gives NaN and so 0, -2 gives 0, and 3.7 gives 3.
 */
const whole = (value: unknown) => Math.max(Math.floor(Number(value)) || 0, 0);

/** Another player's beast, as the chat tells of it. */
export class AnimalsShowPopui extends PopUI {
  declare fightView: PowerView;
  declare ownerLab: Label;
  declare levelLab: Label;
  declare skillList: List;

  protected override draw(shown?: ItemShow, owner = ''): void {
    if (!shown) return;
    const { animalsManager } = App;
    const [beast, total] = [whole(shown.st), whole(shown.gr)];
    const index = animalsManager.getAvaterIndex(beast, total);
    this.fightView.update(whole(shown.cap));
    this.ownerLab.text = Language.getString('am_6', owner);
    this.levelLab.text = Language.getString('beasts_level', ...levelAndStar(total));
    setScene(this, {
      name: animalsManager.getName(beast, index) ?? '',
      beast: animalsManager.getAvaterKey(beast, index) ?? '',
    });
    const stars = String(shown.multiNum ?? '').split('|');
    // One character for each skill: '9x1' marks only the third as learnt.
    const learnt = [...String(shown.skillStatus ?? '')];
    // Setting states, even to 0, tells the cells that the beast is another's.
    this.skillList.dataProvider = new ArrayCollection<AnimalsSkillVo>(
      skillsOf(beast).map((skillSubType, place) => ({
        fatherSubType: beast,
        skillSubType,
        states: learnt[place] === '1' ? 1 : 0,
        star: whole(stars[place]),
      })),
    );
  }
}
