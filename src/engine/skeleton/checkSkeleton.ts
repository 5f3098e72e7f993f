/*
 * Stands between parsed JSON and the skeleton runtime: a value of unknown form comes in, and the
 * same object goes out under its type unless something throws. The walk leads from the file
 * through armatures and animations down to single keys, and the name grows on the way so that the
 * message tells where the trouble is. Nothing is copied or filled in.
 */
import { Ease } from '../tween/index.ts';
import type { AnimationData, ArmatureData, AtlasData, Key, SkeletonData } from './SkeletonData.ts';

/** The one version of the format that this runtime reads. */
const SKELETON_VERSION = 5;

/** Throws with the first thing that is wrong in a skeleton file, so that playing it needs no checks. */
export function checkSkeleton(json: unknown): SkeletonData {
  const data = json as Partial<SkeletonData> | null;
  // Null and undefined end here as well, as version undefined.
  if (data?.version !== SKELETON_VERSION) throw new Error(`Skeleton data of version ${data?.version}`);
  if (!data.armatures) throw new Error('Skeleton data without armatures');
  for (const [name, armature] of Object.entries(data.armatures)) checkArmature(name, armature);
  return data as SkeletonData;
}

export function checkAtlas(json: unknown): AtlasData {
  const data = json as Partial<AtlasData> | null;
  if (!data?.frames) throw new Error('Atlas data without frames');
  return data as AtlasData;
}

function checkArmature(name: string, { bones, slots, animations }: ArmatureData): void {
  if (!Array.isArray(bones) || !Array.isArray(slots) || !animations)
    throw new Error(`Armature ${name} needs bones, slots and animations`);
  // Filled in file order, so a bone finds only those before it. Posing relies on that: it goes
  // through the bones once and reads the parent's place as already set.
  const known = new Set<string>();
  for (const bone of bones) {
    if (bone.parent !== undefined && !known.has(bone.parent))
      throw new Error(`Armature ${name}: ${bone.name} stands before its parent ${bone.parent}`);
    known.add(bone.name);
  }
  for (const slot of slots) {
    if (!known.has(slot.bone)) throw new Error(`Armature ${name}: ${slot.name} hangs on no bone`);
    if (!Array.isArray(slot.pictures)) throw new Error(`Armature ${name}: ${slot.name} has no pictures`);
  }
  for (const [title, animation] of Object.entries(animations)) checkAnimation(`${name}, ${title}`, animation);
}

function checkAnimation(name: string, { duration, bones, slots }: AnimationData): void {
  // Written as a negation so that a missing duration or NaN is refused along with 0 and negative
  // numbers.
  if (!(duration > 0)) throw new Error(`Animation ${name} has no duration`);
  for (const [owner, tracks] of Object.entries({ ...bones, ...slots }))
    for (const [track, keys] of Object.entries(tracks) as [string, Key<unknown>[]][])
      if (!Array.isArray(keys) || !keys.length || !keys.every(isKey))
        throw new Error(`Animation ${name}: the keys of ${owner}.${track} are broken`);
}

/** Keys rise in time, and name an ease that exists. */
function isKey(key: Key<unknown>, index: number, keys: Key<unknown>[]): boolean {
  // Times must rise strictly. Two keys at the same time would make the span between them 0, and
  // moving from one to the other divides by that span.
  if (!Array.isArray(key) || !Number.isFinite(key[0])) return false;
  const ease = key[2];
  return (
    (index === 0 || key[0] > keys[index - 1][0]) && (ease === undefined || ease === 'hold' || ease in Ease)
  );
}
