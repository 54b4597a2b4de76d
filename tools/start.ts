import { buildWeb } from './webBuild';

// The demo's stores and phones are in India.
process.env.TZ = 'Asia/Kolkata';
buildWeb();
import('../server/index');
