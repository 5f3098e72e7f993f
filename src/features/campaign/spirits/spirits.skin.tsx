/*
 * Lays out the team chat and the match popup, registered under their popup names. In the match
 * popup the turning groups have no size and sit at 150, 105, the middle of the 300 by 210 area.
 * The squares reach from -68 to 68 around that point, so a rotation turns them about their own
 * centre instead of a corner.
 */
import { Group, Image, Label, Part, Rectangle, type SkinData } from '#engine/skin/parts';
import { familyColor, Popup } from '#widgets/look/index';

const chat = (
  <Popup titleKey="501" width={452}>
    <Part is="ChatPanel" width={420} height={440} />
    <Label id="hornLab" style="quiet" />
  </Popup>
);

/** Two squares turn against each other around the seal. */
const match = (
  <Popup family="realm" titleKey="campaign11" close={false}>
    <Group width={300} height={210}>
      <Group id="lineGroup" x={150} y={105} width={0} height={0}>
        {[0, 45].map((rotation) => (
          <Group width={0} height={0} rotation={rotation}>
            <Rectangle
              x={-68}
              y={-68}
              width={136}
              height={136}
              lineColor={familyColor.accent}
              lineWidth={3}
            />
          </Group>
        ))}
      </Group>
      <Image source="icons/card/lotus.png" tint={familyColor.accent} width={84} height={84} x={108} y={63} />
    </Group>
    <Label id="nameTxt" style="heading" text=" " />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  PrimordialPopui: chat,
  PrimordialMatchPopUi: match,
};
