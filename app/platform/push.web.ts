import type { LocalNotification, PushListeners, PushMessage } from './push';

/** Browsers receive no push messages. Tests pass them in. */
let listeners: PushListeners | undefined;
let open: (message: PushMessage) => void;
const opening = new Promise<PushMessage>((resolve) => {
  open = resolve;
});

export const deliver = (message: PushMessage, how: 'foreground' | 'tapped' | 'opening') => {
  if (how === 'foreground') listeners?.foreground(message);
  else if (how === 'tapped') listeners?.tapped({ ...message.notification, data: message.data });
  else open(message);
};

const getToken = () => {
  const saved = localStorage.getItem('tavir.push.token');
  if (saved) return saved;
  const token = `browser-${crypto.getRandomValues(new Uint32Array(4)).join('-')}`;
  localStorage.setItem('tavir.push.token', token);
  return token;
};

export const listenForPush = async (given: PushListeners) => {
  listeners = given;
  given.token(getToken());
};

export const getOpeningNotification = () => opening;

export const askPermission = async () => {};
export const createChannel = async () => {};

const SHOWN_FOR = 6000;

const BANNER = `
  display: flex; flex-direction: column; gap: 2px; width: 100%; padding: 12px 16px; border: 0;
  border-radius: 14px; background: #fff; color: #20262b; font: 14px/20px system-ui, sans-serif;
  text-align: left; overflow-wrap: anywhere; cursor: pointer;
  box-shadow: 0 4px 24px rgba(0, 0, 0, 0.35);`;

let banner: HTMLElement | undefined;

/** Shows a banner like a phone's. The next one replaces it. */
export const showNotification = async (notification: LocalNotification) => {
  const heading = document.createElement('strong');
  heading.textContent = notification.title ?? '';
  const button = document.createElement('button');
  button.style.cssText = BANNER;
  button.dataset.testid = 'pushBanner';
  button.append(heading, notification.body ?? '');

  const shown = document.createElement('div');
  shown.role = 'alert';
  shown.style.cssText = 'position: absolute; z-index: 10000; top: 8px; left: 8px; right: 8px;';
  shown.append(button);
  button.onclick = () => {
    shown.remove();
    listeners?.tapped(notification);
  };
  banner?.remove();
  banner = shown;
  document.body.append(shown);
  setTimeout(() => shown.remove(), SHOWN_FOR);
};

export const removeNotifications = async () => banner?.remove();
