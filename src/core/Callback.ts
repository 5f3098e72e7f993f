/** A function that somebody else calls, with values that only the two know. */
export type Callback = (...values: never[]) => void;
