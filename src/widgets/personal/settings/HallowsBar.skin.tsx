/*
 * Holds one small button, which HallowsBar reaches as togBtn.
 */
import { Button, Skin } from '#engine/skin/parts';

export default (
  <Skin>
    <Button id="togBtn" kind="small" labelKey="log_title" />
  </Skin>
);
