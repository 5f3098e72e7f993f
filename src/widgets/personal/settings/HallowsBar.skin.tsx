import { Button, Skin } from '#engine/skin/parts';

export default (
  <Skin>
    <Button id="togBtn" kind="small" label="Log" />
  </Skin>
);
