import { templateOf } from '#core/growth/attributes';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { Subject } from '#widgets/figure/SubjectView';
import { ancestors } from './growth.ts';

/** An ancestor as he was. */
export const elderOf = (ancestor: number): NonNullable<Subject['figure']> => ({
  [AvatarConsts.PART_BODY]: String(templateOf(ancestors, ancestor)?.p6 ?? ''),
});
