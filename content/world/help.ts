import { HelpType } from '#core/tables/HelpType';
import { defineContent } from '../define.ts';

/** The rules that the question marks open. A feature puts its own in place through `desc_json`. */
const everywhere = (rules: string) =>
  Object.fromEntries(Object.values(HelpType).map((type) => [type, rules]));

export default defineContent({
  json: {
    desc_json: everywhere(
      'Take part as often as your tries allow. Rewards come at once, or by mail when your bag is full.',
    ),
    'desc_json@de_de': everywhere(
      'Mach mit, so oft deine Versuche reichen. Belohnungen kommen sofort oder, wenn deine Tasche voll ist, per Post.',
    ),
  },
});
