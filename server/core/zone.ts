import { controls, isInUse } from './control';
import { resetState } from './state';

const nameOf = (zone?: string) =>
  new Intl.DateTimeFormat('en', { timeZone: zone }).resolvedOptions().timeZone;

/** Part of the page while the demo follows its browser; see `followBrowser`. */
export let zoneScript = '';

/**
 * Some answers have times without a zone, which phones read as their own. So the demo takes the zone
 * of the browser that opens it first, and makes its data anew for that. As soon as somebody uses the
 * demo, their data stays, wherever others open it.
 */
export const followBrowser = () => {
  controls['POST /control/zone'] = ({ zone }) => {
    if (isInUse() || nameOf(zone) === nameOf()) return;
    process.env.TZ = zone;
    resetState();
  };
  zoneScript = `fetch('/control/zone', { method: 'POST', body: JSON.stringify({ zone: Intl.DateTimeFormat().resolvedOptions().timeZone }) });`;
};
