import { buildWeb } from './webBuild';

// The demo's stores are in India, and its phones, too, until a browser comes from elsewhere.
process.env.TZ = 'Asia/Kolkata';
buildWeb().then(() => import('../server/index'));
