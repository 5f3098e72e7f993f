import { BottomToolsBar } from '../bottom/BottomToolsBar.ts';
import { BsSkillToolView } from '../skills/BsSkillToolView.ts';
import { TaskBar } from './TaskBar.ts';
import { TurnUpToolsBar } from './TurnUpToolsBar.ts';

/** Over the line of the chapter, or in its place beside the way out of the map. */
const REALM = {
  over: { horizontalCenter: -102, bottom: 273 },
  beside: { horizontalCenter: -36, bottom: 207 },
};
const SKILLS = { over: 276, beside: 209 };
/** What a special skill takes of the row, and where the column of all bars begins, from the middle. */
const SKILL = 62;
const GAP = 7;
const EDGE = -236;
/** Found goods propose themselves at the right of the row, or there the pace stands. Many skills are a little smaller. */
const ROOM = { over: 271, beside: 300 };

/**
 * Arranges what stands above the dock. The special skills, when the player casts by hand, take the place of the realm's
 * task, and those of the dark form theirs; in a fight with a boss the line of the chapter gives way, and all move down.
 */
export function arrangeAboveDock(): void {
  const place = TaskBar.instance.parent ? 'over' : 'beside';
  const { specialSkills } = BottomToolsBar.instance;
  const form = BsSkillToolView.instance;
  form.bottom = SKILLS[place];
  if (specialSkills) {
    const width = specialSkills.count * SKILL - GAP;
    const scale = Math.min(1, ROOM[place] / width);
    // A long row begins at the very edge.
    const left = Math.max(REALM.over.horizontalCenter, EDGE + (width * scale) / 2);
    const horizontalCenter = place === 'over' ? left : 20;
    Object.assign(specialSkills, {
      horizontalCenter,
      scaleX: scale,
      scaleY: scale,
      bottom: SKILLS[place],
      visible: !form.isShown,
    });
  }
  const isFree = !specialSkills?.count && !form.isShown;
  Object.assign(TurnUpToolsBar.instance, REALM[place], { visible: isFree, besideExit: place === 'beside' });
}
