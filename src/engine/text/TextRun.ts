/** A piece of text that looks the same all through. What a run leaves out comes from its field. */
export interface TextRun {
  text: string;
  color?: number;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Raised as the data of Events.LINK when the player taps the run. */
  link?: string;
}
