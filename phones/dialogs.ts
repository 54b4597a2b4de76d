import { phone } from './phone';

const show = (
  title: string,
  message: string,
  buttons: [string, () => void][],
  back?: () => void,
) => {
  const closing = (act: () => void) => () => {
    phone.dialog = undefined;
    act();
  };
  phone.dialog = {
    title,
    message,
    buttons: Object.fromEntries(buttons.map(([text, press]) => [text, closing(press)])),
    back: back && closing(back),
  };
};

interface AndroidOptions {
  title: string;
  message: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
  cancelable: boolean;
}

const KEYS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

export const DialogManagerAndroid = {
  getConstants: () => ({ ...KEYS, buttonClicked: 'buttonClicked', dismissed: 'dismissed' }),
  showAlert: (
    { title, message, cancelable, ...texts }: AndroidOptions,
    _: unknown,
    tell: (what: string, key?: number) => void,
  ) => {
    const buttons = Object.entries(KEYS).flatMap(([name, key]) => {
      const text = texts[name as keyof typeof texts];
      return text ? [[text, () => tell('buttonClicked', key)] as [string, () => void]] : [];
    });
    show(title, message, buttons, cancelable ? () => tell('dismissed') : undefined);
  },
};

interface IosOptions {
  title: string;
  message: string;
  /** The texts by the buttons' numbers. */
  buttons: Record<string, string>[];
}

export const AlertManager = {
  alertWithArgs: ({ title, message, buttons }: IosOptions, tell: (key: number) => void) => {
    const named = buttons.flatMap((button) => Object.entries(button));
    show(
      title,
      message,
      // Without any buttons the system adds "OK".
      (named.length ? named : [['0', 'OK']]).map(([key, text]) => [text, () => tell(Number(key))]),
    );
  },
};
