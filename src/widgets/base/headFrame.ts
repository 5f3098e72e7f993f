import { TemplateManager } from '#core/data/TemplateManager';
import { ComConst } from '#core/tables/ComConst';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { IconManager } from './IconManager.ts';

/** What a head frame looks like: a picture or an animation; neither while its grade is below the first step. */
export interface HeadFrameLook {
  image?: string;
  movie?: string;
}

/** The kinds of frames, and of the steps that an animated one takes with its grade. */
const ANIMATED = [3, 4];
const PICTURE = 1;

/** How a head frame shows at a grade. Animated frames name their steps: from-grade, kind and value. */
export function headFrameLook(
  template: UpgradeTemp | undefined,
  frame: number,
  grade: number,
): HeadFrameLook {
  if (!template || !ANIMATED.includes(Number(template.p3))) return { image: IconManager.getFrameIcon(frame) };
  const steps = String(template.p5 ?? '')
    .split(ComConst.SPL2)
    .map((step) => step.split(ComConst.SPL1));
  const reached = steps.filter(([from]) => grade >= Number(from));
  const step = steps.length === 1 ? steps[0] : reached.at(-1);
  if (!step) return {};
  const [, kind, value] = step;
  return Number(kind) === PICTURE
    ? { image: IconManager.getFrameIcon(Number(value) || 0) }
    : { movie: IconManager.getHeadBgAnimation(value) };
}

export function headFrameTemplate(frame: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.HEAD_FRAME, frame, 1);
}
