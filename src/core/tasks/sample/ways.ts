/** The ways that the sample tasks lead, by the numbers in their `p4`. */
export const way = { road: 1, chapterBoss: 2, bag: 3, skills: 4, achievements: 5 } as const;
