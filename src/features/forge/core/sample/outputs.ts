import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';

/** Where goods come from that the bosses of the road leave. */
export const fromBosses: Output = { way: [{ name: 'Chapter bosses', frame: UIConst.CAMPAIGN }] };
