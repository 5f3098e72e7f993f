/** Places in the queue of the URL loader. */
export const LoaderConst = {
  PRIORITY_DEFAULT: 0,
  /** Goes to the front. */
  PRIORITY_HIGHT: 1,
} as const;
