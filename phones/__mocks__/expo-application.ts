export const nativeApplicationVersion = '1.0.0';
export const getAndroidId = () => '9774d56d682e549c';
