import type { MonitoringPort } from '../monitoring.ts';
import { answerAs, record, setting } from './phone.ts';

const rum = (call: string, name: unknown, more?: unknown) => record('rum', { call, name, more });

export const monitoring: MonitoringPort = {
  attach: () => answerAs('monitoring', () => setting('monitoring', { rum: true, logs: true })),
  log: (level, message, stack, atMs) => record('log', { level, message, stack, atMs }),
  rum: {
    startView: (name) => rum('startView', name),
    addTiming: (name) => rum('addTiming', name),
    addAction: (name, attributes) => rum('addAction', name, attributes),
    addError: (error, attributes) => rum('addError', String(error), attributes),
    startResource: (key, attributes) => rum('startResource', key, attributes),
    stopResource: (key) => rum('stopResource', key),
    stopResourceWithError: (key, error) => rum('stopResourceWithError', key, String(error)),
    addDuration: (key, measured) => rum('addDuration', key, measured),
    setUser: ({ id, ...more }) => rum('setUser', id, more),
  },
};
