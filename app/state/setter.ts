/** Makes a creator of actions that only carry a value. */
export const setter =
  <Payload>(type: string) =>
  (payload: Payload) => ({ type, payload });
