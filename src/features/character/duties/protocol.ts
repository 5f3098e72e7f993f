/** The type by which the reward boxes of a day are claimed. */
export const DAY_BOX = 22;

/** The key of what such a box holds, in `previewtemp`. */
export const boxPrize = (index: number) => `day_box_${index + 1}`;
