import type { AvatarView } from '../AvatarView.ts';
import { BonesView } from './BonesView.ts';
import { NpcView } from './NpcView.ts';

/** Models on bones say so by their names: "bones_dragon". */
const ON_BONES = /^bones_/;

/** The kind of picture that a model needs. */
export function npcViewOf(model: string | number | undefined): new () => AvatarView {
  return ON_BONES.test(String(model)) ? BonesView : NpcView;
}
