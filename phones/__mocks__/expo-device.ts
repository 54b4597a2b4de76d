import { phone } from '../phone';

export const isRootedExperimentalAsync = async () => phone.isRooted;
