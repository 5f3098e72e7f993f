/** The type of the map on which the targets of bounties are fought. */
export const BOUNTY_MAP = 919;
