import { recordExtendInvReq, recordInvReq, recordResumeInvReq } from '@/core/analytics';
import { isEmpty } from '@/core/utils';
import { ROUTE } from '@/network/endpoints';
import { byConfirmation, type Recorder, serveWrites, type Write } from '@/state/writes';

const { STOP_INVENTORY, INVENTORY_EXTEND, INVENTORY_RESUME } = ROUTE.INVENTORY;

/** The server gives back which request it has taken. */
const write = (loader: string, path: string, record: Recorder): Write => ({
  loader,
  path,
  isTaken: (answer) =>
    !isEmpty(answer) && isEmpty((answer as { error_description?: string }).error_description),
  record: [record],
});

export const inventoryWrites = serveWrites({
  CREATE_NEWINVENTORY_TURNOFF_REQUEST: write(
    'INVENTORY_OFF_LOADER',
    STOP_INVENTORY,
    recordInvReq as Recorder,
  ),
  INVENTORY_EXTEND: write(
    'INVENTORY_EXTEND_LOADER',
    INVENTORY_EXTEND,
    recordExtendInvReq as Recorder,
  ),
  INVENTORY_RESUME: write(
    'INVENTORY_RESUME_LOADER',
    INVENTORY_RESUME,
    byConfirmation(recordResumeInvReq),
  ),
});
