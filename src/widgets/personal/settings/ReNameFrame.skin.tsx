/*
 * Lays out the settings panel as one column: a card with head, name and renaming, three rows of
 * choices, a card of check boxes and a row of buttons. Choices and Caption build the rows that
 * share the same look. The layout places the controls and gives them ids, but holds no state and
 * does not tie the buttons of a row together, so a row does not by itself make its choices exclude
 * each other.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  rows,
  Skin,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, InputField } from '#widgets/look/index';

/**
 * Shared by the skin, its cards and the button row, so that their edges line up.
 */
const WIDTH = 436;

/** A line of choices behind their caption. */
function Choices({ caption, children }: { caption: PartData; children: PartChildren }): PartData {
  // The caption keeps to the left and the controls form a row at the right, 14 apart; both are
  // centred in the card's height.
  return (
    <Card width={WIDTH} height={60}>
      <Group verticalCenter={0}>{caption}</Group>
      <Group right={0} verticalCenter={0} layout={columns({ gap: 14, align: 'middle' })}>
        {children}
      </Group>
    </Card>
  );
}

/**
 * The given props come last, so a caller can add an id, as the first row does, or replace the
 * style.
 */
const Caption = (props: PartProps<'Label'>) => <Label style="gold" verticalCenter={0} {...props} />;

/**
 * GameSetFrame hands headItem and renameBtn to the guide, so these ids must stay. The rows add up
 * to 144 + 3 * 60 + 136 + 46 = 506, and five gaps of 10 make 556. Placed at 176 by GameSetFrame,
 * the panel ends at 732 of the frame's 766, so a further row would need more height there.
 */
export default (
  <Skin width={WIDTH}>
    <Group layout={rows({ gap: 10 })}>
      <Card width={WIDTH} height={144}>
        <Part is="PlayerHead" id="headItem" width={84} height={84} left={8} top={0} />
        <Button id="lookBtn" labelKey="settings_looks" kind="small" left={0} width={100} bottom={-4} />
        <InputField id="nameInput" maxChars={16} place={{ left: 122, right: 0 }} />
        <Label id="familyNameLab" style="quiet" left={122} top={52} />
        <Group right={0} bottom={-4} layout={columns({ gap: 8, align: 'middle' })}>
          <Part is="ImageIcon" id="renameIcon" width={24} height={24} touchEnabled />
          <Label id="renameCarQty" style="text" />
          <Button id="renameBtn" labelKey="settings_rename" kind="smallPrimary" />
        </Group>
      </Card>
      <Choices caption={<Caption id="sexImg_3" textKey="settings_sex" />}>
        <CheckBox id="maleCheckBtn" labelKey="settings_man" />
        <Part is="ImageIcon" id="sexImg_1" width={36} height={36} />
        <CheckBox id="femaleCheckBtn" labelKey="settings_woman" />
        <Part is="ImageIcon" id="sexImg_2" width={36} height={36} />
      </Choices>
      <Choices caption={<Caption textKey="settings_effects" />}>
        <ToggleButton id="lowBtn" labelKey="game_set_1" kind="choice" />
        <ToggleButton id="middleBtn" labelKey="game_set_2" kind="choice" />
        <ToggleButton id="hideBtn" labelKey="game_set_3" kind="choice" />
      </Choices>
      <Choices caption={<Caption textKey="settings_emblem" />}>
        <CheckBox id="largeBtn" labelKey="unique03" />
        <CheckBox id="smallBtn" labelKey="unique02" />
      </Choices>
      <Card width={WIDTH} height={136} layout={rows({ gap: 0 })}>
        <CheckBox id="skillBtn" labelKey="settings_auto" />
        <CheckBox id="notDoBtn" labelKey="settings_rest" />
        <CheckBox id="teamCheckBtn" labelKey="settings_teams" />
      </Card>
      <Group width={WIDTH} height={46}>
        <Group horizontalCenter={0} layout={columns({ gap: 12 })}>
          <Button id="bulletinBtn" labelKey="settings_bulletin" />
          <Button id="newsBtn" labelKey="settings_news" />
          <Button id="marksBtn" labelKey="looks_marks" />
        </Group>
      </Group>
    </Group>
  </Skin>
);
