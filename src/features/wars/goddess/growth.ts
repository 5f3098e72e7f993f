import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { gate } from '#core/gates/passes';
import { ratedAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';

type Numbers = Readonly<Record<string, number | undefined>>;

/** What client and server keep of the goddesses. */
export interface GoddessRecord {
  /** By goddess her level from 1 on, and by "gp_" and goddess all her experience. */
  readonly bodyData: Numbers;
  /** Levels by piece, and by goddess that of her skill. */
  readonly equipData: Numbers;
  readonly skillData: Numbers;
}

const { requestBodyData, requestSkillData, requestEquipData } = Outgoing.GoddessWarMsgProxy;
const { GODDESS_WAR_BODY, GODDESS_WAR_EQUIP, GODDESS_WAR_SKILL } = GEvent;

/** One offering, or all that there are. */
export const GoddessOp = { OFFER: 2, OFFER_ALL: 3 } as const;

const WORTH = 10;
const MOST = 9999;
const PIECE_PRICE = 100;

const listOf = (text: unknown) =>
  String(text ?? '')
    .split(',')
    .filter(Boolean);

/** How far a goddess or a piece goes: in stages, each of so many levels. */
function stagesOf(growth: Pick<Growth, 'master'>, part: number) {
  const { maxgrade = 1, p5 } = templateOf(growth, part) ?? {};
  const names = listOf(p5);
  return { each: Number(maxgrade) || 1, names, top: (Number(maxgrade) || 1) * names.length };
}

/** Most is gained by the first levels. She has the first one from the beginning. */
const getGoddessAttr = (value: number, level: number): number => value * (level - 1) ** 0.75;

/** All experience with which a level begins: each stage takes one offering more a level than the last. */
function experienceFor(goddess: number, level: number): number {
  const { each } = stagesOf(goddesses, goddess);
  const past = Math.floor((level - 1) / each);
  return WORTH * ((each * past * (past + 1)) / 2 + ((level - 1) % each) * (past + 1));
}

const common = { state: (): GoddessRecord => App.goddessWar };

/** What a goddess wears. It holds her back until all of it has come along, as she does with it. */
export const goddessPieces: Growth<GoddessRecord> = {
  ...common,
  master: MasterType.GODDESS_EQUIPMENT,
  grade: ({ equipData }, piece) => equipData[piece] || 0,
  top: (piece) => stagesOf(goddessPieces, piece).top,
  cost: (piece, level) => ({
    tid: Number(templateOf(goddessPieces, piece)?.cost),
    count: PIECE_PRICE * (level + 1),
  }),
  gates: (who, piece, level) => [
    gate(
      () => pieceStage(piece, level).step <= reachedStages(who.stateOf(goddessPieces), goddessOf(piece)),
      'goddess_war_10',
    ),
  ],
  // Each level has a record of its own.
  attributes: (piece, level) =>
    ratedAttributes((templateOf(goddessPieces, piece)?.attrid ?? 0) + level, (value) => value),
  send: [requestEquipData, 1, thePart],
  evenly: true,
  event: [GODDESS_WAR_EQUIP, GODDESS_WAR_BODY],
  texts: { sent: (level) => (!level ? '486' : level % stagesOf(goddessPieces, 1).each ? 'food16' : '485') },
};

export const goddesses: Growth<GoddessRecord> = {
  ...common,
  master: MasterType.GODDESS_BODY,
  grade: levelOf,
  top: (goddess) => stagesOf(goddesses, goddess).top,
  // She enters no stage before her pieces have.
  limit: (who, goddess) =>
    stagesOf(goddesses, goddess).each * (1 + piecesStage(who.stateOf(goddesses), goddess)),
  cost: (goddess) => ({ tid: Number(listOf(templateOf(goddesses, goddess)?.cost)[0]), count: 1 }),
  points: {
    have: ({ bodyData }, goddess) => bodyData[`gp_${goddess}`] || 0,
    total: experienceFor,
    gain: () => WORTH,
  },
  attributes: (goddess, level) =>
    ratedAttributes(templateOf(goddesses, goddess)?.attrid, (value) => getGoddessAttr(value, level)),
  send: [requestBodyData, GoddessOp.OFFER, thePart],
  event: [GODDESS_WAR_BODY, GODDESS_WAR_EQUIP],
  texts: { sent: 'knight30', limit: 'goddess_waits' },
};

/** The same with all offerings at once. */
export const goddessesFed: Growth<GoddessRecord> = {
  ...goddesses,
  atOnce: MOST,
  fills: true,
  send: [requestBodyData, GoddessOp.OFFER_ALL, thePart],
};

/** What a goddess teaches. It follows her pieces, and takes its last step when these are complete. */
export const goddessSkills: Growth<GoddessRecord> = {
  ...common,
  master: MasterType.GODDESS_SKILL,
  grade: ({ skillData }, goddess) => skillData[goddess] || 0,
  top: (goddess) => Number(templateOf(goddessSkills, goddess)?.maxgrade) || 0,
  cost: () => undefined,
  gates: (who, goddess, level) => [
    gate(() => mayLearn(who, goddess, level), 'goddess_skill_waits', level + 1),
  ],
  attributes: (goddess, level) =>
    ratedAttributes(templateOf(goddessSkills, goddess)?.attrid, (value) =>
      growthCurve('attribute', level, value),
    ),
  send: [requestSkillData, 1, thePart],
  event: [GODDESS_WAR_SKILL, GODDESS_WAR_EQUIP],
  texts: { sent: '485' },
};

export function levelOf({ bodyData }: Pick<GoddessRecord, 'bodyData'>, goddess: number): number {
  return bodyData[goddess] || 1;
}

/** The stage that a goddess is in, from 0 on, its name, and her level there. */
export function goddessStage(goddess: number, level: number) {
  const { each, names } = stagesOf(goddesses, goddess);
  const stage = Math.floor((level - 1) / each);
  return { stage, level: level - stage * each, name: names[stage] ?? '', next: names[stage + 1] };
}

/** How many stages she has behind her. */
export const reachedStages = (record: GoddessRecord, goddess: number): number =>
  Math.floor(levelOf(record, goddess) / stagesOf(goddesses, goddess).each);

/** The step that a piece is in, from 0 on, and its grade there. */
export function pieceStage(piece: number, level: number) {
  const { each, names } = stagesOf(goddessPieces, piece);
  const [step, grade] = [Math.floor(level / each), level % each];
  // The end of a step is shown as such, until the next one has begun.
  const isEnd = !grade && level > 0;
  const shown = isEnd ? { step: step - 1, grade: each } : { step, grade };
  return { step, grade, shown, isEnd, name: names[shown.step] ?? '' };
}

export const goddessOf = (piece: number): number => Number(templateOf(goddessPieces, piece)?.p2) || 0;

export const piecesOf = (goddess: number): readonly number[] =>
  listOf(templateOf(goddesses, goddess)?.p6).map(Number);

const lowestPiece = ({ equipData }: GoddessRecord, goddess: number) =>
  Math.min(...piecesOf(goddess).map((piece) => equipData[piece] || 0));

/** The stage that all pieces of a goddess have reached. */
function piecesStage(record: GoddessRecord, goddess: number): number {
  const [piece = 0] = piecesOf(goddess);
  return Math.max(0, Math.floor((lowestPiece(record, goddess) - 1) / stagesOf(goddessPieces, piece).each));
}

function mayLearn(who: Raiser, goddess: number, level: number): boolean {
  const record = who.stateOf(goddessSkills);
  const { top } = stagesOf(goddessSkills, goddess);
  return level < piecesStage(record, goddess) || lowestPiece(record, goddess) === top;
}
