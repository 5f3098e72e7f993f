/*
 * Shows the attributes it is given as a list of text lines; the bare import registers the part
 * that renders such a line.
 */
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import './ImmortalSkillAttriItem.ts';

/** All that a companion gives by itself: level, skills, pills and fetters together. */
export class ImmortalAttrView extends PopUI {
  declare attrList: List;

  protected override draw(given: AttrTemp): void {
    const lines = AttributeUtil.getAttrStringArrByAttrTemp(given, 'attrType3');
    // With no attributes, the list holds one line of substitute text instead of staying empty.
    this.attrList.dataProvider = new ArrayCollection(
      lines.length ? lines : [Language.getString('public030')],
    );
  }
}
