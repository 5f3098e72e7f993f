import { Group, Label, List, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Popup } from '../../look/index.ts';

const WIDTH = 392;

const phases = (
  <Popup>
    <Group width={WIDTH} height={392}>
      <Scroller fill horizontal="off">
        <List id="phaseList" itemRenderer="PhaseRow" layout={rows({ gap: 7 })} />
      </Scroller>
    </Group>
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
