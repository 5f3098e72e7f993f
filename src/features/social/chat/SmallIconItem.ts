import { GObj } from '#core/GObj';
import type { ChatVO } from '#core/player/ChatVO';
import { Language } from '#core/text/Language';
import { Events, type Group, Image } from '#engine';
import { ChatIconInfoView } from './ChatIconInfoView.ts';

/** Marks of what somebody has reached: the field of the line, its picture, and what it is called. */
const MARKS = [
  ['card', 'icons/mark/ticket.png', 'mark_card'],
  ['cross_fly_top', 'icons/mark/feathered-wing.png', 'mark_soaring'],
  ['wealth_top', 'icons/mark/coins.png', 'mark_wealth'],
  ['couples_top', 'icons/mark/hearts.png', 'mark_couples'],
  ['celebrity_top', 'icons/mark/laurel-crown.png', 'mark_celebrity'],
  ['senrei_top', 'icons/mark/lotus-flower.png', 'mark_spirit'],
  ['beastStage', 'icons/mark/paw.png', 'mark_beast'],
  ['ctzd', 'icons/mark/trophy.png', 'chat62'],
] as const;

const SIZE = 20;

/** A small sign beside a name. A tap says what it is for. */
export class SmallIconItem extends Image {
  text = '';

  constructor() {
    super();
    Object.assign(this, { width: SIZE, height: SIZE, touchEnabled: true });
    this.addEventListener(Events.TOUCH_TAP, () => ChatIconInfoView.show(this, this.text), this);
  }

  /** Fills a row with the marks of a line's speaker, at most so many. The list keeps them for the next line. */
  static updateIconList(line: ChatVO, row: Group, icons: SmallIconItem[], _flag = false, most = 10): void {
    const marks = MARKS.filter(([field]) => Number(line[field]) > 0).slice(0, most);
    while (icons.length > marks.length) GObj.disposeObject(icons.pop());
    for (const [index, [field, source, text]] of marks.entries()) {
      icons[index] ??= row.addChild(new SmallIconItem());
      icons[index].source = source;
      // Not all of them have a number.
      icons[index].text = Language.getPattern(text).replace('{}', String(line[field]));
    }
  }
}
