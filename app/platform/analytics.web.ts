import type { EventParams } from './analytics';

interface RecordedEvent {
  name: string;
  params: EventParams;
}

/** Browsers send no events. The latest ones are kept for inspection. */
const KEPT = 500;
const recorded: RecordedEvent[] = [];
const user: Record<string, string> = {};

export const events = (): readonly RecordedEvent[] => recorded;
export const userProperties = (): Readonly<Record<string, string>> => user;

export const logEvent = async (name: string, params: EventParams = {}): Promise<void> => {
  recorded.push({ name, params });
  if (recorded.length > KEPT) recorded.shift();
};

export const setUserProperty = async (name: string, value: string): Promise<void> => {
  user[name] = value;
};

export const setUserId = (id: string): Promise<void> => setUserProperty('id', id);
