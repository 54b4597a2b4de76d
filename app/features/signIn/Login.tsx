import { Text } from 'react-native';
export const Login = () => <Text>Login</Text>;
