import expoConfig from '../../app.config';

export default { expoConfig };
