import type { AddedFile } from '@/components/files/addedFiles';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import type { TextKey } from '@/core/texts';
import {
  isValidateFunctionality,
  isValidDescription,
  isValidEmployeeEmailID,
  isValidEmployeeID,
  isValidMobileNumber,
  isValidStoreId,
} from '@/core/utils/validators';
import { readKept } from '@/platform/keptFiles';
import { openDraft } from '@/state/drafts';

/** Typed texts. They are cleared each time the form opens. */
export interface RequestTexts {
  employeeId: string;
  emailId: string;
  mobileNumber: string;
  storeId: string;
  description: string;
}

/** Selected values. They are kept when people leave the form with its back arrow. */
export interface Session {
  modules: string[];
  attachments: AddedFile[];
}

export interface HelpRequest extends RequestTexts {
  modules: string[];
  /** Local addresses. The server gets the photos themselves. */
  imageAttachments: string[];
}

export const REQUEST = 'help request';
const SESSION = 'help session';
const EMPTY_SESSION: Session = { modules: [], attachments: [] };

/** Fills in what the app knows about the employee. */
export const getKnownTexts = (): RequestTexts => {
  const employee = getLoggedInEmpId() && getStore().getState().homeState.employeeDetails;
  const { employeeCode, emailId, contactDetails, storeId } = employee || {};
  return {
    employeeId: String(employeeCode ?? ''),
    emailId: emailId ?? '',
    mobileNumber: String(contactDetails ?? ''),
    storeId: [storeId ?? []].flat()[0] ?? '',
    description: '',
  };
};

export const openRequest = () => openDraft(REQUEST, getKnownTexts());
export const openSession = () => openDraft(SESSION, EMPTY_SESSION);

export const isComplete = ({ imageAttachments, modules, ...texts }: HelpRequest) =>
  modules.length > 0 && Object.values(texts).every((text) => text !== '');

/** The first problem of the form, if there is one. */
export const findMistake = (request: HelpRequest): TextKey | undefined => {
  const checks: [isRight: boolean, mistake: TextKey][] = [
    [isValidEmployeeID(request.employeeId), 'employeeIDError'],
    [isValidEmployeeEmailID(request.emailId), 'emailIDError'],
    [isValidMobileNumber(request.mobileNumber), 'mobileNumError'],
    [isValidStoreId(request.storeId), 'storeIdError'],
    [isValidateFunctionality(request.modules), 'moduleError'],
    [isValidDescription(request.description.trim()), 'desError'],
  ];
  return checks.find(([isRight]) => !isRight)?.[1];
};

/** Skips photos whose file is gone, so that the request can still be sent. */
const readPhoto = async (address: string) => {
  const photo = await readKept(address);
  return photo ? [`data:${photo.type};base64,${photo.base64}`] : [];
};

export const withPhotos = async ({ imageAttachments = [], ...texts }: Partial<HelpRequest>) => ({
  ...texts,
  imageAttachments: (await Promise.all(imageAttachments.map(readPhoto))).flat(),
});
