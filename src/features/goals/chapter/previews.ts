import { StaticData } from '#core/tables/StaticData';
import { resources } from '#engine';

/** What a chapter opens (`curl`), or shows ahead (`rurl`), with the words for it. */
export interface FunctionPreview {
  name: string;
  curl?: string;
  rurl?: string;
}

/** A skill that waits at a chapter. */
export interface SkillPreview {
  sid: number;
  checkpoint: number;
  desc: string;
}

interface ChapterPreviews {
  functions: Record<number, FunctionPreview>;
  skills: Record<number, SkillPreview>;
}

const NOTHING: ChapterPreviews = { functions: {}, skills: {} };

const previews = () => resources.get<ChapterPreviews>('chapter_preview_json') ?? NOTHING;

/** Features that a server can keep closed. */
const isClosed = ({ curl }: FunctionPreview) =>
  (curl === 'swdz' && !StaticData.FORGE_OPEN) || (curl === 'xddf' && !StaticData.CAST_OPEN);

/** The next feature beyond a chapter. */
export function nextFunction(chapter: number): { chapter: number; preview: FunctionPreview } | undefined {
  return nextOf(previews().functions, chapter, (preview) => !!preview.curl && !isClosed(preview));
}

/** The next skill beyond a chapter. */
export function nextSkill(chapter: number): SkillPreview | undefined {
  return StaticData.BANSHU ? undefined : nextOf(previews().skills, chapter)?.preview;
}

function nextOf<T>(table: Record<number, T>, chapter: number, fits: (preview: T) => boolean = () => true) {
  const next = Object.keys(table)
    .map(Number)
    .find((at) => at > chapter && fits(table[at]));
  return next === undefined ? undefined : { chapter: next, preview: table[next] };
}
