/*
 * Lays out the popup that announces a new part of the story, with the `goOnBtn` that closes it.
 */
import { Button, type SkinData } from '#engine/skin/parts';
import { Message, Popup } from '#widgets/look/index';

const newPlot = (
  <Popup titleKey="new_plot_title">
    <Message id="textLab" source="guide_json.open_book_png" />
    <Button id="goOnBtn" labelKey="new_plot_go_on" kind="primary" />
  </Popup>
);

export const skins: Record<string, SkinData> = { NewPlotPopUi: newPlot };
