/*
 * Shows a goddess in large, with her owner, star and grade, using the popup of ChatItemShow with
 * its own way of drawing. The inherited draw stores the item and the owner and calls updateView,
 * which here waits a moment before it fills the scene. The item is read after the wait, so the
 * latest one is drawn.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { SceneView } from '#widgets/figure/SceneView';
import { ChatItemShow } from './ChatItemShow.ts';

/** Where the scene has its subject. Some goddesses stand beside it. */
const PLACE = { right: 112, bottom: 14 } as const;
const NONE = { offsetX: 0, offsetY: 0 };
/** Milliseconds after which the goddess comes. */
const DELAY = 100;

/** A goddess whom a player shows to the world. */
export class ChatGoddessWarShow extends ChatItemShow {
  declare sceneView: SceneView;

  protected override updateView(): void {
    later(this, DELAY, () => this.showGoddess());
  }

  private showGoddess(): void {
    const { item } = this;
    // The item may be null, as draw accepts a call without one.
    if (!item) return;
    const { mt, st, gr, star = 0 } = item;
    // p5 holds the names by star, parted by commas: with 'A,B,C' a star of 1 gives 'B'. Without a
    // template, or with a star past the end, the name stays empty.
    const names = String(TemplateManager.upgradeTempCate?.getTempByParams(mt, st, 1)?.p5 ?? '').split(',');
    this.ownerLab.text = Language.getString('goddess_war_6', this.owner);
    this.gradeLab.text = Language.getString('goddess_war_7', star, gr);
    this.showPiece(names[star] ?? '', { figure: { [AvatarConsts.PART_BODY]: `goddess_${st}_${star}` } });
    // The key joins st and star, so 3 and 1 look up '3_1'. Goddesses without an entry stay at
    // PLACE.
    const { offsetX, offsetY } = StaticData.AVATAR_GODDESS_OFFSET[`${st}_${star}`] ?? NONE;
    const { subjectView } = this.sceneView;
    // Offsets are taken away from the distances to the right and bottom edges, so a positive one
    // moves her towards that edge: an offsetX of 12 makes right 100.
    Object.assign(subjectView, { right: PLACE.right - offsetX, bottom: PLACE.bottom - offsetY });
  }
}
