import { buildWeb } from './webBuild';

buildWeb().then(() => import('../server/index'));
