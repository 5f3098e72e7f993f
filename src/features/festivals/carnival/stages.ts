import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { Kind } from './goals.ts';

export interface Stage {
  kind: Kind;
  /** What the players of this server have done so far. */
  count: () => number;
  state: (stage: number) => number;
  relic: string;
  /** What the button of an open goal says, and does. */
  label: TextKey;
  go: () => void;
  /** Where more of it comes from. */
  source?: { label: TextKey; open: () => void };
}

const notReached = () => msgTip(Language.getString('funny2'));

/** What is spent or won in the carnival, by the numbers in the keys of its texts. */
export const stages: Readonly<Record<number, Stage>> = {
  1: {
    kind: Kind.POINTS,
    count: () => App.revelry.revelryPointCnt,
    state: (stage) => App.revelry.getPointRewState(stage),
    relic: 'coins',
    label: 'revelry16',
    go: notReached,
    source: { label: 'revelry20', open: () => OutputAlert.show(StaticData.TID_POINT_ID) },
  },
  2: {
    kind: Kind.JADE,
    count: () => App.revelry.revelryJadeCnt,
    state: (stage) => App.revelry.getJadeRewState(stage),
    relic: 'jade',
    label: 'revelry16',
    go: notReached,
    source: { label: 'revelry21', open: () => OutputAlert.show(StaticData.TID_JADE_ID, 0, true) },
  },
  3: {
    kind: Kind.TREASURE,
    count: () => App.revelry.revelryTresureCnt,
    state: (stage) => App.revelry.getTresureRewState(stage),
    relic: 'wheel',
    label: 'revelry17',
    go: () => SwitchHelps.openWealthDish(),
  },
};
