/*
 * Lays out the page of frames: a previewed head, buttons for plain and moving ones, and four
 * columns.
 */
import { Part } from '#engine/skin/parts';
import { LookPage } from './lookPage.tsx';

export default (
  <LookPage
    preview={<Part is="HeadCell" id="headItem" width={104} height={104} left={12} top={24} />}
    pages={{ normalBtn: 'looks_plain', flashBtn: 'looks_moving' }}
    list={{ id: 'itemList', itemRenderer: 'HeadImageItem' }}
    columns={4}
    rowHeight={124}
  />
);
