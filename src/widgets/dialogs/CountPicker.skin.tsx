/*
 * Puts the count field between its step buttons, with the price in a row below that CountPicker
 * hides while no price is set.
 */
import { Button, columns, Group, Label, Part, rows, Skin } from '#engine/skin/parts';
import { InputField } from '#widgets/look/index';

/**
 * These labels and widths suit a step of 1. For larger steps CountPicker relabels and widens the
 * inner buttons and hides the outer two.
 */
export default (
  <Skin>
    <Group layout={rows({ gap: 10, align: 'center' })}>
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Button id="minBtn" kind="step" width={52} label="−10" />
        <Button id="delBtn" kind="step" width={42} label="−" />
        <InputField id="countInput" place={{ width: 128 }} height={36} textAlign="center" maxChars={9} />
        <Button id="addBtn" kind="step" width={42} label="+" />
        <Button id="maxBtn" kind="step" width={52} label="+10" />
      </Group>
      <Group id="priceGroup" layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="captionLab" textKey="output2" style="quiet" />
        <Part is="ImageIcon" id="moneyIcon" width={24} height={24} />
        <Label id="priceLab" style="text" />
      </Group>
    </Group>
  </Skin>
);
