/** Runs before each test file. What the game tells its developers on the way fills no test's report. */
console.debug = () => {};
