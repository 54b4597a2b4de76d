export { Calender } from './Calender';
export { CreatePassword } from './CreatePassword';
export { Login } from './Login';
export { OTP } from './OTP';
export { SignUp } from './SignUp';
export { Success } from './Success';
