import type { AddedFile } from '@/components/files/attachments';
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

/** What people type; it is begun anew at each opening of the form. */
export interface RequestTexts {
  employeeId: string;
  emailId: string;
  mobileNumber: string;
  storeId: string;
  description: string;
}

/** What people choose; it stays when they leave the form by its arrow. */
export interface Session {
  modules: string[];
  attachments: AddedFile[];
}

export interface HelpRequest extends RequestTexts {
  modules: string[];
  /** Addresses of photos on the phone; the server gets the photos themselves. */
  imageAttachments: string[];
}

export const REQUEST = 'help request';
const SESSION = 'help session';
const EMPTY_SESSION: Session = { modules: [], attachments: [] };

/** As far as the app knows who asks. */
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

/** What is wrong with a request, if anything. */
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

/** A photo whose file is gone can't keep anybody from getting help. */
const readPhoto = async (address: string) => {
  const photo = await readKept(address);
  return photo ? [`data:${photo.type};base64,${photo.base64}`] : [];
};

export const withPhotos = async ({ imageAttachments = [], ...texts }: Partial<HelpRequest>) => ({
  ...texts,
  imageAttachments: (await Promise.all(imageAttachments.map(readPhoto))).flat(),
});
