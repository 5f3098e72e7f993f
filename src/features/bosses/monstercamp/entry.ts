import { App } from '#core/App';
import { areOpen, type Gate, gate } from '#core/gates/passes';
import { isopen, refuseClosed } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { enterMap } from '#scene/enterMap';
import type { MonsterCampVo } from './MonsterCampVo.ts';
import { CampTab, powersFor, SHUT } from './rules.ts';

/** Layers ask for power in place of a day. */
const BY_POWER = 1156;
/** Nobody comes that far into the outer mountains without a god. */
const GODS_LAYER = 5;

const isKnown = ({ openDay }: MonsterCampVo): Gate => ({
  test: () => openDay < SHUT,
  refuse: () => refuseClosed('public066'),
});

const byDay = ({ openDay }: MonsterCampVo): Gate => ({
  test: () => openDay <= DateUtil.getDayNumber2(),
  refuse: () => msgTip(Language.getString('public037', Language.getString('moncamp12', openDay))),
});

export const waited = (since: number, seconds: number): Gate => {
  const left = since + seconds - App.clock.serverSecond;
  return gate(() => left <= 0, 'moncamp42', left);
};

/** What the layer asks of the player's strength. */
export function strengthGate(layer: MonsterCampVo, isOut: boolean): Gate {
  if (!isopen(BY_POWER, false)) return byDay(layer);
  const need = powersFor(isOut)[layer.layerCount - 1] ?? 0;
  return gate(() => App.player.totalCap >= need, 'campaign74_1', NumberUtil.goodsCount(need));
}

function campGates(layer: MonsterCampVo, isOut: boolean): Gate[] {
  const { monsterCamp: camp, godwill, ui } = App;
  return [
    isKnown(layer),
    {
      test: () => !isOut || layer.layerCount !== GODS_LAYER || godwill.getGodWillActivate() > 0,
      refuse: () => {
        msgTip(Language.getString('godwill35'));
        ui.open(UIConst.GOD_WILL_CALL);
      },
    },
    waited(camp.lasterEnterTime, camp.enterCd),
    strengthGate(layer, isOut),
  ];
}

/** Whether the way there leads on. Whoever lacks a god is led to one. */
export function isWayOpen(layer: MonsterCampVo, isOut: boolean): boolean {
  const { lasterEnterTime, enterCd } = App.monsterCamp;
  return areOpen(isKnown(layer), waited(lasterEnterTime, enterCd), strengthGate(layer, isOut));
}

/** Leads the player to a lair in the mountains. */
export function enterCamp(layer: MonsterCampVo, isOut: boolean): void {
  enterMap(layer.templateInfo.mapid ?? 0, {
    gates: campGates(layer, isOut),
    back: [UIConst.MONSTER_CAMP, isOut ? CampTab.OUTER : CampTab.INNER],
    before: () => {
      App.monsterCamp.lasterEnterTime = App.clock.serverSecond;
    },
  });
}

export function devilGates(devil: MonsterCampVo): Gate[] {
  const { monsterCamp: camp, family } = App;
  const { grade } = family.info;
  return [
    isKnown(devil),
    byDay(devil),
    gate(() => grade >= (devil.templateInfo.conval ?? 0), grade ? 'moncamp69' : 'moncamp78'),
    waited(camp.lasterEnterDevilTime, camp.enterDevilCd),
  ];
}

/** Leads the player to a devil. The wait for the next one begins as he leaves. */
export function enterDevil(devil: MonsterCampVo): void {
  enterMap(devil.templateInfo.mapid ?? 0, {
    gates: devilGates(devil),
    back: [UIConst.MONSTER_CAMP, CampTab.DEVIL],
  });
}
