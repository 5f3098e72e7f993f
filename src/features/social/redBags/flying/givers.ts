/*
 * Fills two faces and a label from one flying bag, for whatever view has these three parts.
 */
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { FlyRedBagInfo } from './FlyRedBagInfo.ts';

interface Givers {
  headCell1: HeadCell;
  headCell2: HeadCell;
  nameLab: Label;
}

/** Whose flying red bag it is: one face, or two. */
export function showGivers({ headCell1, headCell2, nameLab }: Givers, bag: FlyRedBagInfo): void {
  const { name1, name2 } = bag;
  headCell1.setData(bag.head1, 0, bag.hfrm1, 0, bag.sex1);
  headCell2.setData(bag.head2, 0, bag.hfrm2, 0, bag.sex2);
  // Without `name2` there is one giver: the second face goes, and the label has 'Lin' where a
  // couple has 'Mei & Bao'.
  showPart(headCell2, !!name2);
  nameLab.text = name2 ? Language.getString('bags_couple', name1, name2) : name1;
}
