import { reserveIds } from '#content/define';

/** Fallen from the sky, and only good for this smithy. What is left over keeps until it comes back. */
export const IRON = reserveIds('itemtemp', 'cloud iron');
