/*
 * Checks on the client whether a player may go to a senior boss now, then takes him to its map.
 * Whoever lacks the rebirths and hasn't paid for the layer is first asked for points; the others
 * go straight to `enterSenior`, where both ways meet.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import { Alert } from '#widgets/dialogs/Alert';
import { waited } from '../entry.ts';
import { MonsterCampMsgProxy, SeniorOp } from '../MonsterCampMsgProxy.ts';
import type { MonsterCampVo } from '../MonsterCampVo.ts';
import { CampTab, seniorGates } from '../rules.ts';

/** Leads the player to a senior boss. Whoever isn't reborn often enough may pay to pass. */
export function challengeSenior(layer: MonsterCampVo): void {
  const { monsterCamp: camp, clock } = App;
  const boss = camp.senior_vip_boss[layer.layerCount - 1];
  // Until the server has told of the boss, it counts as there.
  const isBack = !boss || boss.curHp > 0;
  // The server sends `lastBossDead` two seconds short of the return, so 998 means back at 1000,
  // and '214' applies until then.
  const isCounted = !isBack && boss.lastBossDead + 2 > clock.serverSecond;
  const mayGo = passes(
    gate(() => !isCounted, '214'),
    gate(() => isBack, 'boss8'),
    waited(camp.lasterEnterTime, camp.enterCd),
    gate(() => camp.senior_vip_times > 0, 'boss4'),
  );
  if (!mayGo) return;
  if (layer.turnup <= standing.rebirth() || camp.senior_vip_passes.includes(layer.layerCount))
    enterSenior(layer);
  else passVipChallenge(layer);
}

function passVipChallenge(layer: MonsterCampVo): void {
  const goPoint = seniorGates()[layer.layerCount - 1]?.[1] ?? 0;
  const confirmCall = () => {
    if (!App.player.isPointEnough(goPoint, true)) return;
    // PASS goes out before the entry, since the server's `refusal` looks for the layer among the
    // paid passes.
    MonsterCampMsgProxy.sendSeniorVip(SeniorOp.PASS, layer.layerCount);
    enterSenior(layer);
  };
  Alert.show2({ text: Language.getString('547', goPoint), confirmCall });
}

function enterSenior({ templateInfo }: MonsterCampVo): void {
  enterMap(templateInfo.mapid ?? 0, {
    back: [UIConst.MONSTER_CAMP, CampTab.SENIOR],
    before: () => {
      App.monsterCamp.lasterEnterTime = App.clock.serverSecond;
    },
  });
}
