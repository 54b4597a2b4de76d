import { Dimensions } from 'react-native';

export const getWindow = () => Dimensions.get('window');
