import { Button, columns, Group, Image, Label, Part, Rectangle, rows, Skin } from '../skin/parts.ts';

/** A button with a text that is pale while it is pressed. */
export const button = (
  <Skin minWidth={80} height={40}>
    <Rectangle fill color={0x223344} states={{ selected: { color: 0xffffff } }} />
    <Label id="labelDisplay" horizontalCenter={0} verticalCenter={0} states={{ down: { alpha: 0.5 } }} />
  </Skin>
);

export const screen = (
  <Skin width={400} height={300}>
    <Group id="buttons" layout={columns({ gap: 10 })} bottom={20} horizontalCenter={0}>
      <Button id="yesBtn" label="Yes" />
      <Button id="noBtn" label="No" />
    </Group>
    <Label id="waitingLab" showIn="waiting" text="Soon" />
    <Label id="overLab" showIn={['over', 'closed']} text="Over" />
    <Part is="Group" layout={rows()} />
  </Skin>
);

/** The compiler refuses what no part has. */
export const refused = () => [
  // @ts-expect-error no such property
  <Label txet="a" />,
  // @ts-expect-error no such text
  <Label textKey="cialm" />,
  // @ts-expect-error a wrong type of value
  <Image x="left" />,
  // @ts-expect-error only to be read
  <Group numChildren={3} />,
  // @ts-expect-error no such kind of part
  <Part is="Butten" />,
  // @ts-expect-error no such property in a state
  <Label states={{ down: { colour: 1 } }} />,
  // @ts-expect-error a label holds no parts
  <Label>
    <Label />
  </Label>,
];
