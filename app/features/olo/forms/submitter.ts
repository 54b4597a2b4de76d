import { getStore } from '@/core/store';

/** Who sends a request, as its body names them. */
export const getSubmitter = () => {
  const { emailId, employeeCode = '' } = getStore().getState().homeState.employeeDetails ?? {};
  return { actionByUser: emailId, actionByUserEmployeeCode: employeeCode };
};
