import netInfo from '@react-native-community/netinfo/jest/netinfo-mock';

export default netInfo;
