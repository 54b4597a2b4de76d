import type { ChildProcess } from 'node:child_process';

const children = new Set<ChildProcess>();

// By default a signal ends only this process.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.once(signal, () => process.exit(1));
}
process.once('exit', () => {
  for (const child of children) child.kill();
});

/** Ends the program when this process ends, also if that is told to. */
export const adopt = <Child extends ChildProcess>(child: Child) => {
  children.add(child);
  child.once('close', () => children.delete(child));
  return child;
};
