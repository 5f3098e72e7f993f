/*
 * Adds a door to the skill of an art to the page of its looks. A subclass supplies the art and the
 * name of its red-dot check; the looks, the skill and the additional events are then read from
 * that art.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { Button } from '#engine';
import { Doors } from '#hud/base/doors';
import { GreatPage } from '#widgets/growth/looks/GreatPage';
import { type Art, knifeArt, wingArt } from './talents.ts';

const { GOODS_UPDATE, IMM_INFO_UPDATE } = GEvent;

/** Looks with an art: a skill, and talents beside it. */
abstract class SkinExpandView extends GreatPage {
  declare skillBtn: Button;
  protected abstract readonly art: Art;
  protected abstract readonly canLearn: 'knifeSkillRedPoint' | 'wingSkillRedPoint';

  /**
   * This is a getter because `art` is a field of the subclass, set after the constructors above it
   * have run; a field initialised here would read it too early.
   */
  protected override get look() {
    return this.art.look;
  }

  override initEvent(): void {
    super.initEvent();
    const { skill, events } = this.art;
    new Doors(this, {
      skillBtn: {
        art: 'icons/sign/crossed-swords.png',
        open: () => App.ui.popupByName(this.owner, 'DemonKnifeSkillPopUI', skill.master),
        dot: this.canLearn,
        events: [GOODS_UPDATE, IMM_INFO_UPDATE, ...events],
      },
    });
  }
}

export class KnifeView extends SkinExpandView {
  protected override readonly art = knifeArt;
  protected override readonly canLearn = 'knifeSkillRedPoint';
}

export class WingView extends SkinExpandView {
  protected override readonly art = wingArt;
  protected override readonly canLearn = 'wingSkillRedPoint';
}
