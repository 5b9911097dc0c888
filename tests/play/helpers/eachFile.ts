/** Runs before every file of play-throughs: a fault fails the test in which it happens. */
import { afterAll, afterEach } from 'vitest';
import { throwFaults } from './faults';

afterEach(throwFaults);
afterAll(throwFaults);
