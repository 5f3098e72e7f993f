/*
 * Turns an entry of a page's line into the look of its cell: picture, name, lock, stand-by mark,
 * dot and grade. The same cell serves several pages, and the entry's masType decides which grade
 * and which dot it gets. It is drawn again at the events in CHILD_EVENTS.
 */
import { App } from '#core/App';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { CHILD_EVENTS } from './events.ts';
import { childAges, childGrowth, childLooks, lineOf, MONTHS } from './growth.ts';
import { type ChildEntry, childLines, kindOf, lineBy } from './lines.ts';

/** A child in the line of a page, with its grade in what that page raises. */
export class ChildHeadItem extends GalleryCell<ChildEntry> {
  override initEvent(): void {
    this.listen(CHILD_EVENTS, this.dataChanged);
  }

  protected override lookOf(entry: ChildEntry): GalleryLook {
    const { temp, masType } = entry;
    const { child } = App;
    const kind = kindOf(entry);
    const model = child.childModel(temp);
    return {
      ...(model ? { beast: model } : { relic: child.childImg(temp) }),
      name: child.nameOf(temp),
      quality: temp.qua,
      grade: gradeIn(masType, kind),
      locked: !child.childIsActivation(kind),
      worn: !!child.childInfo.getChildVo(kind)?.position,
      dot: lineBy(masType)?.isDue(kind),
    };
  }
}

/**
 * Ages are cut to whole years, so 2 * MONTHS + 3 gives 2. Growth is looked up by its line instead
 * of the kind, and a 0 there becomes an empty text.
 */
function gradeIn(masType: number, kind: number): string | number {
  const { childInfo } = App.child;
  const { look, age, growth } = childLines;
  if (masType === look.masType) return childLooks.grade(childInfo, kind);
  if (masType === growth.masType) return childGrowth.grade(childInfo, lineOf(kind)) || '';
  if (masType !== age.masType) return '';
  return Math.floor(childAges.grade(childInfo, kind) / MONTHS);
}
