/** Where a command takes the id of whoever runs it. */
export const OWN_ID = `\${玩家Id}`;
