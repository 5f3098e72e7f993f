import { HelpType } from '#core/tables/HelpType';
import { defineContent } from '../define.ts';

/** The rules that the question marks open. A feature puts its own in place through `desc_json`. */
const unwritten = Object.fromEntries(
  Object.values(HelpType).map((type) => [
    type,
    'Take part as often as your tries allow. Rewards come at once, or by mail when your bag is full.',
  ]),
);

export default defineContent({ json: { desc_json: unwritten } });
