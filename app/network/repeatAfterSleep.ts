import { AppState as Phone } from 'react-native';

const untilAwake = () =>
  new Promise<void>((resolve) => {
    if (Phone.currentState !== 'background') return resolve();
    const phone = Phone.addEventListener('change', (now) => {
      if (now === 'background') return;
      phone.remove();
      resolve();
    });
  });

/**
 * Repeats work that has failed if the app was in the background meanwhile: there iPhones cut its
 * connections, and its time limits run out. Only for work that may be done twice.
 */
export const repeatAfterSleep = async <Result>(
  work: () => Promise<Result>,
  isOver: (failure: unknown) => boolean,
): Promise<Result> => {
  let hasSlept = false;
  const phone = Phone.addEventListener('change', (now) => {
    hasSlept ||= now === 'background';
  });
  try {
    return await work();
  } catch (failure) {
    if (!hasSlept || isOver(failure)) throw failure;
  } finally {
    phone.remove();
  }
  await untilAwake();
  return repeatAfterSleep(work, isOver);
};
