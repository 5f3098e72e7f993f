import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { chapter, day, switchOn } from '#core/gates/gates';
import type { Gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { sum } from '#core/growth/gives';
import { canRaise } from '#core/growth/raiseState';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { type Tokens, tokenLevel, tokenStars } from './growth.ts';

const SWITCH = 1142;
/** Nobody has it: where nothing is configured, only jade activates the tokens. */
const NEVER = 99;

type Info = Tokens['cpTokenInfo'];

/** What the activation costs in jade, and from which VIP grade on it is free. */
export function activation(): { jade: number; vip: number } {
  const [, jade = 0, vip = NEVER] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.COUPLES_SPORT_UPGRADE),
    'numbers',
  );
  return { jade, vip };
}

/** The partner's stars count as far as one's own. */
const sharedStars = ({ own, love }: Info, kind: number): number => Math.min(own[kind] ?? 0, love[kind] ?? 0);

/** What the player's own tokens give, level and stars. */
export const ownGives = ({ g_1, own }: Info) =>
  sum(
    ...partsOf(tokenStars).map((kind) => attributesAt(tokenStars, kind, own[kind] ?? 0)),
    ...partsOf(tokenLevel).map((part) => attributesAt(tokenLevel, part, g_1)),
  );

/** What the partner's add to that. */
export const loveGives = (info: Info) =>
  sum(...partsOf(tokenStars).map((kind) => attributesAt(tokenStars, kind, sharedStars(info, kind))));

const isOpen = (...gates: readonly Gate[]) => gates.every(({ test }) => test());
const running = () => [switchOn(SWITCH), day(StaticData.CP_TOKEN_DAY)];

export const checkOneCpTokenRedPoint = (kind: number): boolean =>
  isOpen(...running()) && canRaise(tokenStars, kind);

export const checkAllCpTokenLvUpRedPoint = (): boolean =>
  isOpen(...running()) && partsOf(tokenLevel).some((part) => canRaise(tokenLevel, part));

export function checkAllCpTokenRedPoint(): boolean {
  const { cp } = App;
  if (!cp.isMarried || !isOpen(...running(), chapter(StaticData.CP_TOKEN_CH))) return false;
  if (!cp.checkCpTokenIsActive()) return standing.vip() >= activation().vip;
  return partsOf(tokenStars).some(checkOneCpTokenRedPoint) || checkAllCpTokenLvUpRedPoint();
}
