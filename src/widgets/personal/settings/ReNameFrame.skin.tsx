import {
  Button,
  CheckBox,
  columns,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartData,
  rows,
  Skin,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, InputField } from '#widgets/look/index';

const WIDTH = 436;

/** A line of choices behind their caption. */
function Choices({ caption, children }: { caption: PartData; children: PartChildren }): PartData {
  return (
    <Card width={WIDTH} height={60}>
      <Group verticalCenter={0}>{caption}</Group>
      <Group right={0} verticalCenter={0} layout={columns({ gap: 14, align: 'middle' })}>
        {children}
      </Group>
    </Card>
  );
}

const Caption = ({ id }: { id: string }) => <Label id={id} style="gold" verticalCenter={0} />;

export default (
  <Skin width={WIDTH}>
    <Group layout={rows({ gap: 10 })}>
      <Card width={WIDTH} height={144}>
        <Part is="PlayerHead" id="headItem" width={84} height={84} left={8} top={0} />
        <Button id="lookBtn" kind="small" left={0} width={100} bottom={-4} />
        <InputField id="nameInput" maxChars={16} place={{ left: 122, right: 0 }} />
        <Label id="familyNameLab" style="quiet" left={122} top={52} />
        <Group right={0} bottom={-4} layout={columns({ gap: 8, align: 'middle' })}>
          <Part is="ImageIcon" id="renameIcon" width={24} height={24} touchEnabled />
          <Label id="renameCarQty" style="text" />
          <Button id="renameBtn" kind="smallPrimary" />
        </Group>
      </Card>
      <Choices caption={<Caption id="sexImg_3" />}>
        <CheckBox id="maleCheckBtn" />
        <Part is="ImageIcon" id="sexImg_1" width={36} height={36} />
        <CheckBox id="femaleCheckBtn" />
        <Part is="ImageIcon" id="sexImg_2" width={36} height={36} />
      </Choices>
      <Choices caption={<Caption id="effectLab" />}>
        <ToggleButton id="lowBtn" kind="choice" />
        <ToggleButton id="middleBtn" kind="choice" />
        <ToggleButton id="hideBtn" kind="choice" />
      </Choices>
      <Choices caption={<Caption id="emblemLab" />}>
        <CheckBox id="largeBtn" />
        <CheckBox id="smallBtn" />
      </Choices>
      <Card width={WIDTH} height={136} layout={rows({ gap: 0 })}>
        <CheckBox id="skillBtn" />
        <CheckBox id="notDoBtn" />
        <CheckBox id="teamCheckBtn" />
      </Card>
      <Group width={WIDTH} height={46}>
        <Group horizontalCenter={0} layout={columns({ gap: 12 })}>
          <Button id="bulletinBtn" />
          <Button id="newsBtn" />
          <Button id="marksBtn" />
        </Group>
      </Group>
    </Group>
  </Skin>
);
