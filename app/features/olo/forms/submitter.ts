import { getStore } from '@/core/store';

/** The requester in the format of request bodies. */
export const getSubmitter = () => {
  const { emailId, employeeCode = '' } = getStore().getState().homeState.employeeDetails ?? {};
  return { actionByUser: emailId, actionByUserEmployeeCode: employeeCode };
};
