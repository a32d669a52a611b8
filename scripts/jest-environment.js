const { testEnvironment } = require('jest-expo/jest-preset');
const Environment = require(testEnvironment);

/** Fake timers start at the time of `scripts/clock.ts` too. As a setting in jest.config.js it would void the cache. */
module.exports = class extends Environment {
  constructor({ projectConfig, ...config }, context) {
    const { CLOCK } = process.env;
    const fakeTimers = CLOCK ? { now: Date.parse(CLOCK) } : {};
    super({ ...config, projectConfig: { ...projectConfig, fakeTimers } }, context);
  }
};
