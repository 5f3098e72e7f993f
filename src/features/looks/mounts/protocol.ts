/** The chest of whoever leads the camp of the ten mounts, by which it is claimed and under which its contents are kept. */
export const CAMP_BOX = 546;
