import { buildWeb } from './webBuild';

// The demo's stores are in India, and so are the phones that it is made for.
process.env.TZ = 'Asia/Kolkata';
buildWeb();
import('../server/index');
