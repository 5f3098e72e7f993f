/*
 * Tells how a lord stands with the player and starts the fight against him. The predicates take
 * the day from the template and the victories from App.ffm. fightLord first runs the checks that
 * can refuse the player; enterScen then either sends him to the lord's map or, if his VIP grade
 * suffices, plays the fight on the spot and hands on `won`.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { request } from '#core/net/request';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import { Alert } from '#widgets/dialogs/Alert';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { lifeOf, powerOf, vipOf } from '../core/strength.ts';
import { dayOf, greatReward, SPOILS } from './rules.ts';

/** Bosses of this kind can be visited after their fall. */
const REVIVABLE = 4;

/** Beats a lord whom the player needs not visit. */
export const winAtOnce = request<[boss: number]>(Outgoing.CampaignMsgProxy.message31043);

export const isHere = ({ templateInfo }: CampVO): boolean =>
  CondHelp.isReach(templateInfo?.con ?? 0, templateInfo?.conval ?? 0);

/**
 * Victories are filed by day, not by tid: the lord 71006 is looked up as "die_6".
 */
export const isBeaten = (boss: CampVO): boolean => App.ffm.getFFMisFightByIndex(dayOf(boss));

/** A lord who waits to be beaten. */
export const isDue = (boss: CampVO): boolean => isHere(boss) && !isBeaten(boss) && boss.atkno > 0;

export const isSpared = (template: BossTemp): boolean => standing.vip() >= vipOf(template);

/** Leads the player to a lord, or plays the fight for whoever is spared the way; then `won` follows. */
export function fightLord(boss: CampVO, won: () => void): void {
  const { templateInfo: template, type } = boss;
  // With h at 0 only type 4 gets past this check, and that is the case for which the alert below
  // asks first.
  const isUp = () => type === REVIVABLE || boss.h > 0;
  if (
    !template ||
    !passes(
      gate(() => isHere(boss), 'shura3'),
      gate(isUp, '214'),
    )
  )
    return;
  if (!App.scene.isCanSwitc()) return;
  withBagRoom(StaticData.CHECK_BAG_SIZE, () => {
    // Checked inside the callback, so atkno counts as it stands when the bag check lets the player
    // through.
    if (!passes(gate(() => boss.atkno > 0, '215'))) return;
    const confirmCall = () => enterScen(template, won);
    if (boss.h > 0) confirmCall();
    else Alert.show2({ text: Language.getString('shura6'), confirmCall });
  });
}

function enterScen(template: BossTemp, won: () => void): void {
  const { tid, name, res, mapid = 0 } = template;
  // On this path `won` is never called: the fight happens on the map, and `back` names the frame
  // to return to.
  if (!isSpared(template)) {
    enterMap(mapid, { back: [UIConst.FFMOUNTAIN] });
    return;
  }
  // The lord at hand counts as beaten in advance, because his victory is not recorded yet: with
  // days 1 to 6 done, fighting day 7 makes this true. Without a current period it is undefined,
  // and no great reward is told.
  const isLast = App.ffm.getSubBossListByType()?.every((lord) => lord.tid === tid || isBeaten(lord));
  const great = isLast ? greatReward(Number(template.pre)) : [];
  // Entries are "tid,count" joined by "|", the form the previews already have, so the great reward
  // can simply be appended.
  const reward = [
    TemplateManager.getPreviewByTypeId(SPOILS, tid) ?? '',
    ...great.map((goods) => `${goods.tid},${goods.count}`),
  ].join('|');
  const [power, life] = [powerOf(template), lifeOf(template)];
  FightAnimationFrame.show(name, power, life, reward, won, undefined, undefined, String(res ?? ''));
}
