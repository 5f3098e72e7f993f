import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { godWillStepAttr, STAR_EXPERIENCE } from '../curves.ts';
import { type GodRecord, godOfArtifact, godTemplate, starGrades } from '../gods.ts';

const { sendGodArtifactInfo } = Outgoing.GodWillMsgProxy;
const { GOD_ARTIFACT, GOD_ARTIFACT_STAR, GOD_ARTIFACT_STEP } = MasterType;

/** What can be asked for an artifact. */
export const ArtifactOp = { STEP: 1, ACTIVATE: 2, STAR: 3, STARS: 4 } as const;

/** The step of a god from which on his artifact listens to him. */
export const LISTENS = 2;

const common = {
  state: (): GodRecord => App.godwill,
  event: GEvent.GOD_ARTIFAC_INFO,
  texts: { top: 'god_artifact10' },
} as const;

/** An artifact is activated by its own goods, and takes a step whenever the last one is full of stars. */
export const artifactSteps: Growth<GodRecord> = {
  ...common,
  master: GOD_ARTIFACT_STEP,
  grade: ({ grStepDic }, artifact) => grStepDic[artifact] ?? 0,
  top: (artifact) => templateOf(artifactSteps, artifact)?.maxgrade ?? 0,
  cost(artifact, step) {
    if (!step) return godTemplate(GOD_ARTIFACT, artifact)?.cost;
    const template = templateOf(artifactSteps, artifact);
    return { tid: Number(template?.cost), count: parseNotation(template?.p5, 'numbers')[step - 1] ?? 0 };
  },
  gates: (who, artifact, step) => [
    !step &&
      gate(() => who.stateOf(artifactSteps).gwStepDic[godOfArtifact(artifact)] >= LISTENS, 'god_artifact15'),
    gate(
      () => artifactStars.grade(who.stateOf(artifactSteps), artifact) >= step * starGrades(artifact).perStep,
      'gods_stars_first',
    ),
  ],
  attributes: (artifact, step) =>
    grownAttributes((templateOf(artifactSteps, artifact)?.attrid ?? -1) + 1, (value) =>
      godWillStepAttr(value, step),
    ),
  send: {
    0: [sendGodArtifactInfo, ArtifactOp.ACTIVATE, thePart],
    1: [sendGodArtifactInfo, ArtifactOp.STEP, thePart],
  },
};

/** So much experience lies in what makes stars. */
const STAR_GAIN = 10;

/** The stars of an artifact: each step has room for some more. */
export const artifactStars: Growth<GodRecord> = {
  ...common,
  master: GOD_ARTIFACT_STAR,
  grade: ({ grGradeDic }, artifact) => grGradeDic[artifact] ?? 0,
  top: (artifact) => starGrades(artifact).top,
  limit: (who, artifact) =>
    artifactSteps.grade(who.stateOf(artifactStars), artifact) * starGrades(artifact).perStep,
  cost: (artifact) => ({ tid: Number(templateOf(artifactStars, artifact)?.cost), count: 1 }),
  points: {
    have: ({ grGpDic }, artifact) => grGpDic[artifact] ?? 0,
    total: (_artifact, grade) => STAR_EXPERIENCE * grade,
    gain: () => STAR_GAIN,
  },
  // They lead to the next step.
  attributes: () => undefined,
  send: [sendGodArtifactInfo, ArtifactOp.STAR, thePart],
  texts: { ...common.texts, limit: 'gods_step_first' },
};

/** The same up to the next star. */
export const artifactStarsAll: Growth<GodRecord> = {
  ...artifactStars,
  limit: (who, artifact) => {
    const next = artifactStars.grade(who.stateOf(artifactStars), artifact) + 1;
    return Math.min(next, artifactStars.limit?.(who, artifact) ?? next);
  },
  atOnce: STAR_EXPERIENCE / STAR_GAIN,
  fills: true,
  send: [sendGodArtifactInfo, ArtifactOp.STARS, thePart],
};
