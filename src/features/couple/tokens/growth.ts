import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { calHeadAttr, getCpTokenAttr } from '#scene/formulas/growth';
import type { CpTokenInfo } from './CpTokenInfo.ts';

const { cpTkoken } = Outgoing.CpMsgProxy;

/** What the request of the tokens asks for. */
export const Op = { LEVEL: 1, STAR: 2, ACTIVATE: 3 } as const;
/** How the tokens are activated: for jade, or by the VIP grade. */
export const Activation = { PAID: 1, VIP: 2 } as const;
const [ONE, AS_FAR_AS_IT_GOES] = [0, 1];

/** What two have of their tokens, as client and server know it. */
export interface Tokens {
  isWed: number;
  cpTokenInfo: Pick<CpTokenInfo, 'g_1' | 'active' | 'own' | 'love'>;
}

/** The kinds that there are to have, in their order. */
const shownKinds = (master: number): number[] =>
  Object.entries(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {}).flatMap(
    ([kind, { 1: first }]) => (first && !first.hide ? Number(kind) : []),
  );

const goodsOf = (growth: Growth<Tokens>, part: number) => ({
  tid: Number(templateOf(growth, part)?.cost),
  count: 1,
});

const gates = (who: Raiser) => {
  const { isWed, cpTokenInfo } = who.stateOf(tokenStars);
  return [gate(() => isWed === 1, 'cpToken13'), gate(() => cpTokenInfo.active === 1, 'cpToken1')];
};

const event = [GEvent.CP_PARTNER_UPINFO, GEvent.CP_CPINFO];

/** The stars of each kind of token. */
export const tokenStars: Growth<Tokens> = {
  master: MasterType.COUPLE_TOKEN_KIND,
  get parts() {
    return shownKinds(MasterType.COUPLE_TOKEN_KIND);
  },
  state: () => App.cp,
  grade: ({ cpTokenInfo }, kind) => cpTokenInfo.own[kind] ?? 0,
  top: (kind) => templateOf(tokenStars, kind)?.maxgrade ?? 0,
  cost: (kind) => goodsOf(tokenStars, kind),
  gates,
  attributes: (kind, stars) =>
    grownAttributes(templateOf(tokenStars, kind)?.attrid, (value) => calHeadAttr(value, stars)),
  send: [cpTkoken, Op.STAR, thePart],
  event,
  texts: { top: 'imm21', sent: 'imm23' },
};

/** The level of all tokens together. */
export const tokenLevel: Growth<Tokens> = {
  master: MasterType.COUPLE_TOKEN_LEVEL,
  get parts() {
    return shownKinds(MasterType.COUPLE_TOKEN_LEVEL).slice(0, 1);
  },
  state: () => App.cp,
  grade: ({ cpTokenInfo }) => cpTokenInfo.g_1,
  top: (part) => templateOf(tokenLevel, part)?.maxgrade ?? 0,
  cost: (part) => goodsOf(tokenLevel, part),
  gates,
  attributes: (part, level) =>
    grownAttributes(templateOf(tokenLevel, part)?.attrid, (value) => getCpTokenAttr(value, level)),
  send: [cpTkoken, Op.LEVEL, 1, ONE],
  event,
  texts: { top: 'public014', sent: 'knight30' },
};

/** The same by one press for as many levels as there are goods. */
export const tokenLevels: Growth<Tokens> = {
  ...tokenLevel,
  get parts() {
    return tokenLevel.parts;
  },
  atOnce: 1000,
  fills: true,
  send: [cpTkoken, Op.LEVEL, 1, AS_FAR_AS_IT_GOES],
};
