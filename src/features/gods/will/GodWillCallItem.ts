import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { UpgradeTemp } from '#core/tables/templates';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { RoadCell, type RoadStop } from '#widgets/bodies/RoadCell';
import { phaseOf } from './rules.ts';

/** A god on the stairs of heaven: he has come, can be called now, or waits further up. */
export class GodWillCallItem extends RoadCell<UpgradeTemp> {
  protected override lookOf(template: UpgradeTemp): RoadStop {
    const call = UpgradeTemplate.getSubTypeByTid(template.tid);
    return {
      name: template.name ?? '',
      figure: { [AvatarConsts.PART_BODY]: String(template.p5) },
      state: stateOf(call),
      dot: RedPointUtils.checkSingleGodWillCallPoint(template),
    };
  }
}

/** Those who could be called stand in the light. */
function stateOf(call: number): RoadStop['state'] {
  const phase = phaseOf(call);
  if (phase === 'here') return 'passed';
  return phase === 'closed' ? 'locked' : 'next';
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodWillCallItem: GodWillCallItem;
  }
}

registerPart('GodWillCallItem', GodWillCallItem);
