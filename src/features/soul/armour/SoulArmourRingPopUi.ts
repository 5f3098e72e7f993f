/*
 * Draws a ring in one of two ways, chosen by what draw receives. A number means the player's own
 * ring: RaisePopup draws it, then updateOwn adds the suit's progress and updateWays the places its
 * goods come from. A record from the chat is kept in other, and showOther draws from that with the
 * controls for raising hidden. __showHandler sends a record with the same keys that draw reads, so
 * the two have to change together.
 */
import { App } from '#core/App';
import type { ItemShow } from '#core/chat/ItemShow';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group, type Label, parseMarkup } from '#engine';
import { askToShow } from '#widgets/chat/showInChat';
import { OutputItem } from '#widgets/dialogs/OutputItem';
import { outputOf } from '#widgets/dialogs/outputs';
import { showPart } from '#widgets/dialogs/showPart';
import { type Scene, setScene } from '#widgets/figure/SceneView';
import { noteOf } from '#widgets/growth/looks/figureOf';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { ringAttributes, soulRings } from '../core/growth/armour.ts';
import { ringBonus } from '../core/souls.ts';
import { ringsTowards } from './armour.ts';
import { ringPicture } from './SoulRingitemRenderer.ts';

const armour = () => App.soul.soulArwourInfo;

/** The rings with what their suit adds to each of them. */
const strengthened = {
  ...soulRings,
  // The suit grade is read at each call, so a suit that has risen counts without this object being
  // rebuilt. The spread carries over own properties only, not those of a prototype.
  attributes: (ring: number, grade: number) => ringAttributes(ring, grade, armour().ringSuitGrade),
};

/** Another player's ring. */
interface OtherRing {
  grade: number;
  suitGrade: number;
  power: number;
  suitTitle: string;
}

/**
 * Turns whatever a chat record holds into a whole number from 0 up: '7' gives 7, 2.9 gives 2, and
 * 'x', undefined or -3 give 0.
 */
const whole = (value: unknown) => Math.max(Math.floor(Number(value)) || 0, 0);

/** Activates and raises one of the rings beside the armour; or shows another player's, as the chat tells of it. */
export class SoulArmourRingPopUi extends RaisePopup {
  declare basicGroup: Group;
  declare basicAttrLab: Label;
  declare suitTitleLab: Label;
  declare suitLab: Label;
  declare suitStatusLab: Label;
  declare activeItemLab: Label;
  declare gotoGroup: Group;
  declare showBtn: Button;
  protected override readonly growth = strengthened;
  private other: OtherRing | undefined;
  /** The goods whose ways stand there. */
  private missing = 0;

  /** A number is one of the player's own rings, a record what somebody has shown. */
  protected override draw(ring: number | ItemShow): void {
    // other has to be set before super.draw, because updateView chooses between the two ways by
    // it.
    const isOwn = typeof ring === 'number';
    if (!isOwn)
      this.other = {
        grade: whole(ring?.gr),
        suitGrade: whole(ring?.star),
        power: whole(ring?.cap),
        suitTitle: String(ring?.pro ?? ''),
      };
    const part = isOwn ? ring : whole(ring?.st);
    // A shown ring without a template closes the popup instead of being drawn; the player's own
    // numbers are not checked.
    if (!isOwn && !templateOf(soulRings, part)) this.dispose();
    else super.draw(part);
  }

  override initEvent(): void {
    super.initEvent();
    this.showBtn.addEventListener(Events.TOUCH_TAP, this.__showHandler, this);
  }

  protected override sceneOf(ring: number, grade: number): Scene {
    // Grade 0 has no power of its own to show, so p1 of grade 1 stands in as a preview.
    const power = grade ? armour().ringCapDic[ring] : strengthened.attributes(ring, 1)?.p1;
    return {
      name: templateOf(soulRings, ring)?.name,
      note: noteOf(grade),
      value: power ?? 0,
      relic: ringPicture(ring),
    };
  }

  protected override updateView(): void {
    if (!this.initFinish || !this.part) return;
    const { other } = this;
    if (other) this.showOther(other);
    else super.updateView();
    for (const own of [this.nowNext, this.showBtn, this.suitStatusLab]) showPart(own, !other);
    showPart(this.basicGroup, !!other);
    // A shown suit grade of 0 stays 0, as ?? gives way only to null and undefined; with || the
    // viewer's own grade would appear there.
    const suitGrade = other?.suitGrade ?? armour().ringSuitGrade;
    this.suitTitleLab.text = other?.suitTitle ?? Language.getString('armour_ring_suit', suitGrade);
    this.suitLab.text = Language.getString('armour_ring_bonus', Math.round(100 * ringBonus(suitGrade)));
    showPart(this.suitLab, suitGrade > 0);
    if (!other) this.updateOwn();
  }

  private showOther({ grade, suitGrade, power }: OtherRing): void {
    const { part: ring } = this;
    setScene(this, { ...this.sceneOf(ring, grade), value: power });
    // The record carries no attributes, so they are worked out here from ring, grade and suit
    // grade, with grade 0 counted as 1.
    const lines = attributeLines(ringAttributes(ring, Math.max(grade, 1), suitGrade), { attack: attackMean });
    this.basicAttrLab.text = lines.map((line) => `${line.name} +${shownValue(line)}`).join('\n');
    for (const own of [this.descLab, this.costLine, this.upgradeBtn, this.activeItemLab, this.gotoGroup])
      showPart(own, false);
  }

  private updateOwn(): void {
    const { part: ring, grade } = this;
    this.suitStatusLab.textFlow = parseMarkup(ringsTowards('armour_suit_members'));
    const isReady = canRaise(soulRings, ring);
    // Puts its own label on the button of the shared popup, so updateView calls this after
    // super.updateView.
    if (!isReady) this.upgradeBtn.label = Language.getString(grade ? 'store087' : 'mount14');
    this.updateWays(isReady);
  }

  /** Says where more of what it takes comes from, while there is none. */
  private updateWays(isReady: boolean): void {
    const { part: ring, grade } = this;
    const [cost] = costOf(soulRings, ring, grade);
    const source = TemplateManager.getGoodsTempsById(cost?.tid ?? 0)?.outsrc;
    const isTop = grade >= soulRings.top(ring);
    // 0 stands for nothing missing: the ring can be raised or is at the top. When the goods
    // arrive, missing falls from their tid to 0, and that change empties the list below.
    const missing = isReady || isTop ? 0 : (cost?.tid ?? 0);
    const ways = outputOf(missing)?.way ?? [];
    // They stay while goods come in: one may be under a finger.
    if (missing !== this.missing) {
      // Walks a copy, so items that leave the group as they are disposed cannot make the loop skip
      // one.
      for (const item of this.gotoGroup.children.slice()) GObj.disposeObject(item);
      for (const way of ways) this.gotoGroup.addChild(GObj.create(OutputItem, way));
    }
    this.missing = missing;
    showPart(this.gotoGroup, ways.length > 0);
    this.activeItemLab.text = isReady
      ? Language.getString('445')
      : Language.getString('talisman03', source ?? '');
    showPart(this.activeItemLab, !grade && !ways.length);
  }

  private __showHandler(): void {
    const { part: ring, grade } = this;
    askToShow(templateOf(soulRings, ring)?.name ?? '', {
      mt: MasterType.SOUL_RING,
      st: ring,
      gr: grade,
      star: armour().ringSuitGrade,
      cap: armour().ringCapDic[ring] ?? 0,
      pro: this.suitTitleLab.text,
    });
  }
}
