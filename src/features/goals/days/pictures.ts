/** What the goal of a day is about, by its type. */
export const goalPicture = (type: number): string => `goal_json.goal_go_${type}_png`;
