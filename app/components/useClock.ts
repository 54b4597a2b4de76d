import { useSyncExternalStore } from 'react';
import { AppState as Phone } from 'react-native';

const listeners = new Set<() => void>();
let stop = () => {};

const tell = () => {
  for (const listener of [...listeners]) listener();
};

/** Ticks on full seconds, so that all countdowns change at the same time. */
const start = () => {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        tell();
        wait();
      },
      1000 - (Date.now() % 1000),
    );
  };
  wait();
  // Timers stop while the phone sleeps.
  const phone = Phone.addEventListener('change', (now) => {
    if (now === 'active') tell();
  });
  return () => {
    clearTimeout(timer);
    phone.remove();
  };
};

const subscribe = (listener: () => void) => {
  if (listeners.size === 0) stop = start();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) stop();
  };
};
const subscribeToNothing = () => () => {};

const getSeconds = () => Math.floor(Date.now() / 1000);

/** The phone's time in whole seconds. Redraws every second while `isOn`. */
export const useClock = (isOn = true) =>
  useSyncExternalStore(isOn ? subscribe : subscribeToNothing, getSeconds);

/** A value that depends on the time. Redraws only when the value changes. */
export const useAtTime = <T extends string | number | boolean>(read: (now: number) => T) =>
  useSyncExternalStore(subscribe, () => read(getSeconds() * 1000));
