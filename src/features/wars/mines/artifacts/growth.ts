/*
 * Describes how artifacts grow, as four sets of rules over one shared record, App.dragon. Control
 * runs in a fixed order: the pieces rise first, waking then sets advan once they stand high
 * enough, and only with advan set does the gate on an artifact's own grade open and the limit of
 * its skill leave zero. Levels of pieces come from _artifactsItemDict, everything else from
 * _artifactsInfoDict. The rule objects refer to each other inside functions, so the order in which
 * they are declared does not matter as long as nothing calls them while the module loads.
 */
import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { ratedAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { membersAbove } from '#core/growth/membersAbove';
import { type PartGroups, partGroups } from '#core/growth/partGroups';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { feedingExperience } from '../../../beasts/partCollection.ts';
import { ArtifactOp, type ArtifactState } from '../protocol.ts';

/** What client and server keep of the artifacts: by sub type, and the levels of their pieces. */
export interface ArtifactRecord {
  readonly _artifactsInfoDict: Record<number, ArtifactState | undefined>;
  readonly _artifactsItemDict: Record<number, number | undefined>;
}

/**
 * One message carries all the requests here; the ArtifactOp in second place of each send tells
 * them apart.
 */
const { message31041: ask } = Outgoing.DragonMsgProxy;
const { DRAGON_ARTIFACE_BIG: BIG, DRAGON_ARTIFACE_SKILL: SKILL, DRAGON_ARTIFACE_SMALL: SMALL } = GEvent;
const WORTH = 10;
const MOST = 9999;

/**
 * The row goes in as a copy with its quality in p1, because the p1 of an artifact's row holds its
 * group. Copying keeps the shared table row unchanged, and a missing row is passed on as
 * undefined.
 */
const experience = feedingExperience(4);
/** All points with which a level of an artifact begins. Better ones take more. */
export const getGragonArtifactGradeExp = (level: number, template: UpgradeTemp | undefined): number =>
  experience(level, template && { ...template, p1: template.qua });

/**
 * The record is looked up on each call, so App.dragon need not exist yet when this module loads.
 */
const common = { state: (): ArtifactRecord => App.dragon };
/**
 * A missing row or a maxgrade that is no number gives 0, which leaves no level to rise to.
 */
const topOf = (growth: Pick<Growth, 'master'>, part: number) =>
  Number(templateOf(growth, part)?.maxgrade) || 0;
/**
 * The cost column holds the number of the goods as text, hence the conversion.
 */
const goodsOf = (growth: Pick<Growth, 'master'>, part: number) => Number(templateOf(growth, part)?.cost) || 0;
const stateOf = ({ _artifactsInfoDict: all }: ArtifactRecord, artifact: number) => all[artifact];
const grown = (id: number | undefined, level: number) =>
  ratedAttributes(id, (value) => growthCurve('attribute', level, value));

/** The pieces that an artifact was taken apart into. */
export const artifactItems: Growth<ArtifactRecord> = {
  ...common,
  master: MasterType.DRAGON_ARTIFACT_ITEM,
  // A piece that has no entry stands at level 0.
  grade: ({ _artifactsItemDict: levels }, item) => levels[item] ?? 0,
  top: (item) => topOf(artifactItems, item),
  // The price grows with the level: one piece at level 0, five at level 4.
  cost: (item, level) => ({ tid: goodsOf(artifactItems, item), count: level + 1 }),
  attributes: (item, level) => grown(templateOf(artifactItems, item)?.attrid, level),
  send: [ask, ArtifactOp.ITEM, thePart],
  event: SMALL,
  texts: { sent: (level) => (level ? '485' : '486') },
};

/** What an artifact does in the mines. It rises once all its pieces stand above it. */
export const artifactSkills: PartGroups<ArtifactRecord> = partGroups({
  ...common,
  master: MasterType.DRAGON_ARTIFACT_ADVANCE,
  // Read from the same entry as advan and grade, but counted separately.
  grade: (state, artifact) => stateOf(state, artifact)?.skillLv ?? 0,
  level: ({ _artifactsItemDict: levels }, item) => levels[item] ?? 0,
  // They count in the mines alone, and have no power.
  attributes(skill, level) {
    // The number and the description are taken out, since only the remaining columns are values to
    // multiply. Growth is linear: a row that gives 2 gives 6 at level 3. Without a row the result
    // is an empty object.
    const { attrid = 0 } = templateOf(artifactSkills, skill) ?? {};
    const { tid: _id, desc: _words, ...gives } = TemplateManager.getAttriTempsById(attrid) ?? {};
    return Object.fromEntries(Object.entries(gives).map(([name, value]) => [name, Number(value) * level]));
  },
  behind: 'artifact_behind',
  // Zero until the artifact is put together, so its skill cannot rise before that, however high
  // its pieces stand.
  limit: (who, artifact) =>
    stateOf(who.stateOf(artifacts), artifact)?.advan ? topOf(artifactSkills, artifact) : 0,
  send: [ask, ArtifactOp.ADVANCE, thePart],
  event: [SKILL, BIG, SMALL],
  texts: { limit: 'public010', sent: '485' },
});

/** An artifact has the number of its skill. */
export const itemsOf = (artifact: number): readonly number[] => artifactSkills.members(artifact);

/** Putting an artifact together. */
export const artifactWaking: Growth<ArtifactRecord> = {
  ...common,
  master: MasterType.DRAGON_ARTIFACT,
  // advan serves as a grade of 0 or 1, and with a top of 1 this step happens once per artifact.
  grade: (state, artifact) => stateOf(state, artifact)?.advan ?? 0,
  top: () => 1,
  cost: () => undefined,
  gates(who, artifact) {
    // A function, so that the gate reads the levels when it is checked and not when it is built.
    const levels = () =>
      itemsOf(artifact).map((item) => artifactItems.grade(who.stateOf(artifactItems), item));
    return [gate(() => membersAbove(levels(), 1).all, 'artifact_apart')];
  },
  attributes: () => undefined,
  send: [ask, ArtifactOp.ACTIVATE, thePart],
  event: [BIG, SMALL],
};

/** One that is whole again rises by what the mines bring. */
export const artifacts: Growth<ArtifactRecord> = {
  ...common,
  master: MasterType.DRAGON_ARTIFACT,
  grade: (state, artifact) => stateOf(state, artifact)?.grade ?? 0,
  top: (artifact) => topOf(artifacts, artifact),
  cost: (artifact) => ({ tid: goodsOf(artifacts, artifact), count: 1 }),
  gates: (who, artifact) => [gate(() => !!stateOf(who.stateOf(artifacts), artifact)?.advan, 'public010')],
  points: {
    have: (state, artifact) => stateOf(state, artifact)?.gp ?? 0,
    // Quality enters through the row, so two artifacts of the same level can need different
    // totals.
    total: (artifact, level) => getGragonArtifactGradeExp(level, templateOf(artifacts, artifact)),
    gain: () => WORTH,
  },
  attributes: (artifact, level) => grown(templateOf(artifacts, artifact)?.attrid, level),
  send: [ask, ArtifactOp.RAISE, thePart],
  event: BIG,
  texts: { top: 'imm8' },
};

/** The same with all that there is. */
export const artifactsFed: Growth<ArtifactRecord> = {
  ...artifacts,
  atOnce: MOST,
  fills: true,
  send: [ask, ArtifactOp.RAISE_ALL, thePart],
};
