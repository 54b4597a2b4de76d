export const labels = {
  CHANNEL: {
    channel_id: 'tavir-channel-local',
    channel_name: 'tavir-channel-local',
    channel_desc: 'A channel to display push notifications for android',
    channel_importance: 4,
  },
  errors: {
    handleNotificationRedirectionFailure: 'Notification redirection failed.',
    registrationFailure: 'The device failed to register for push notifications.',
  },
  /** Titles and types of the servers' messages. */
  NOTIFICATION_IDENTIFIERS: {
    GDM_CREATE_REQUEST: 'OLO Off request',
    DM_APPROVE_REQUEST: 'OLO Off request approved',
    DM_REJECT_REQUEST: 'OLO OFF request rejected',
    GMD_CREATE_EXTEND_REQUEST: 'OLO Off extend request',
    DM_APPROVE_EXTEND_REQUEST: 'OLO Off extend request approved',
    DM_REJECT_EXTEND_REQUEST: 'OLO Off extend request rejected',
    DM_CREATE_REQUEST: 'OLO OFF initiated by DM',
    GDM_CREATE_INVENTORY_REQUEST: 'Inventory Off request',
    DM_APPROVE_INVENTORY_REQUEST: 'Inventory Off request approved',
    DM_REJECT_INVENTORY_REQUEST: 'Inventory Off request rejected',
    GDM_CREATE_INVENTORY_EXTEND_REQUEST: 'Inventory Off extend request',
    DM_APPROVED_INVENTORY_EXTEND_REQUEST: 'Inventory Off extend request approved',
    DM_REJECT_INVENTORY_EXTEND_REQUEST: 'Inventory Off extend request rejected',
    FAILED_INVENTORY_REQUEST: 'Failure to disable requested products',
    ANNOUNCEMENT: 'ANNOUNCEMENT',
    RAINMODE: 'RAIN_MODE',
    DELIVERY_TYPE: 'silent_notification',
    SYSTEM_NOTIFICATION: 'SYSTEM_NOTIFICATION',
    MANUAL_TASK: 'MANUAL_TASK',
    OLO_REVAMP: 'OLO',
  },
} as const;

type Identifiers = typeof labels.NOTIFICATION_IDENTIFIERS;
export type NotificationIdentifier = Identifiers[keyof Identifiers];

const { ANNOUNCEMENT, RAINMODE, MANUAL_TASK, OLO_REVAMP } = labels.NOTIFICATION_IDENTIFIERS;

/** For messages of these types the type decides what opens; for the others the title does. */
export const LEADING_TYPES = [ANNOUNCEMENT, RAINMODE, MANUAL_TASK, OLO_REVAMP] as const;
