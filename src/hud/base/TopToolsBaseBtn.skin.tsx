import { Group, Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { RedDot, RoundPlate } from '#widgets/look/index';

/** A round icon with its text below. */
export function RoundEntry({ room, icon }: { room: number; icon: number }): SkinData {
  return (
    <Skin width={room} height={icon + 20}>
      <Group
        id="contentGroup"
        width={icon}
        height={icon}
        horizontalCenter={0}
        states={{ wide: { width: icon + 14 } }}
      >
        <RoundPlate />
        <Part
          is="ImageIcon"
          id="iconView"
          percentWidth={72}
          percentHeight={72}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <Label id="labelTxt" style="count" horizontalCenter={0} top={icon + 1} />
      <Label id="nameTxt" style="count" />
      <Part is="TimeLabel" id="timeTxt" style="count" />
      <RedDot id="redPointImg" right={(room - icon) / 2 - 2} top={0} />
    </Skin>
  );
}

export default <RoundEntry room={62} icon={42} />;
