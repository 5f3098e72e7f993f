/** When the drops of a node are asked for: on the way there, at its end with the task they belong to, or never. */
export const NodeType = {
  PLAIN: 1,
  TASK: 2,
  /** On the way there, too, but those of the realm. */
  REALM: 3,
  NONE: 10,
} as const;
