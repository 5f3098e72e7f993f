/*
 * Describes a popup with a list and the row repeated in it; `phaseList` names `PhaseRow`, the key
 * under which that row is exported.
 */
import { Label, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Popup, RowList } from '../../look/index.ts';

/**
 * A popup's 420 less its margins of 14 on both sides.
 */
const WIDTH = 392;

const phases = (
  <Popup>
    <RowList id="phaseList" itemRenderer="PhaseRow" gap={7} width={WIDTH} height={392} />
  </Popup>
);

const phase = (
  <Skin width={WIDTH} height={52}>
    <Card fill />
    <Label id="phaseLab" style="heading" size={20} left={14} verticalCenter={0} />
    <Label id="givesLab" style="text" left={84} width={190} maxLines={2} verticalCenter={0} />
    <Label id="needLab" style="text" right={14} verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { PhasesPopup: phases, PhaseRow: phase };
