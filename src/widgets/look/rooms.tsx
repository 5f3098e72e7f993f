import { color, familyColor } from '#boot/look/index';
import {
  Button,
  Group,
  Image,
  Label,
  type PartData,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';

const ROOM = { width: 217, height: 116 };

/** A large way to one of the places that a frame is the home of, with what lies there: two stand side by side. */
export const Room = ({ relic, ...button }: PartProps<'Button'> & { relic: string }): PartData => (
  <Button {...ROOM} {...button} skinName={roomLook(relic)} />
);

const roomLook = (relic: string): SkinData => (
  <Skin {...ROOM}>
    <Rectangle
      fill
      radius={10}
      color={familyColor.accentShade}
      colorTo={familyColor.lacquerTo}
      lineColor={color.edge}
      lineWidth={1.5}
      states={{ down: { color: familyColor.lacquerFrom } }}
    />
    <Group left={1.5} right={1.5} bottom={1.5} height={34} touchEnabled={false}>
      <Rectangle fill radius={9} round="bottom" color={0x17131a} fillAlpha={0.8} />
    </Group>
    <Image source={`relic/${relic}.png`} width={92} height={92} horizontalCenter={0} top={-6} />
    <Label
      id="labelDisplay"
      style="button"
      size={21}
      horizontalCenter={0}
      bottom={6}
      maxLines={1}
      shrinks
      maxWidth={200}
    />
    <Image id="iconDisplay" width={18} height={18} right={-4} top={-4} />
  </Skin>
);
