import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { Scene } from '#widgets/figure/SceneView';
import { figureOf, noteOf } from '#widgets/growth/looks/figureOf';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { nameOf } from '../skins/skinScene.ts';

const { PARTNER } = MasterType;

export function partners(): Companion {
  const row = companionBy(PARTNER);
  if (!row) throw new Error('Nobody brings the partners');
  return row;
}

/** The partners who fight by themselves, in the order in which they can be won. */
export function battlers(): ImmotalUpVo[] {
  const { upDict = {} } = App.imm.getImmInfoByType(PARTNER) ?? {};
  return Object.keys(App.imm.getImmortalsBattleTemp() ?? {}).flatMap((partner) => upDict[partner] ?? []);
}

/** Why the player can't choose one yet. */
function obstacle(partner: UpgradeTemp): 'imm168' | 'imm165' | undefined {
  if (partner.hide) return 'imm168';
  return App.imm.getLastBattleIsActive(partner) ? undefined : 'imm165';
}

export const mayChoose = (partner: UpgradeTemp): boolean => !obstacle(partner);

/** Tells the player why a partner can't be chosen yet; answers whether that is so. */
export function refuses(partner: ImmotalUpVo | undefined): boolean {
  const why = partner ? obstacle(partner.temp) : 'imm168';
  if (why) msgTip(Language.getString(why));
  return !!why;
}

const UNKNOWN = '???';

/** Nobody knows yet who it is. */
export const shadow = (): Partial<GalleryLook> => ({
  name: UNKNOWN,
  figure: undefined,
  relic: IconManager.getImmBattleIcon(0),
  locked: true,
  dot: false,
});

/** A partner in the scene of a frame, with the power that she has or would bring. */
export function battlerScene({ temp, subType, grade }: ImmotalUpVo): Scene {
  if (temp.hide)
    return { name: UNKNOWN, note: '', value: '', relic: IconManager.getImmBattleIcon(0), figure: undefined };
  const row = partners();
  return {
    name: nameOf(row, { temp, subType, grade }),
    note: noteOf(grade),
    value: (grade > 0 ? App.imm.getImmBattleCap(subType) : Number(temp.p4)) ?? 0,
    figure: figureOf(row, temp),
  };
}

export const partnerOf = ({ tid }: UpgradeTemp): number => UpgradeTemplate.getSubTypeByTid(tid);
