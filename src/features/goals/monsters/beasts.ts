/** Who is hunted in each stage, by the model. Further stages begin anew. */
const BEASTS = ['fox', 'boar', 'wolf', 'bear', 'tiger'];

export const beastOf = (stage: number): string => `${BEASTS[stage % BEASTS.length]}_${stage + 2}`;
