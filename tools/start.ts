import { buildWeb } from './webBuild';

buildWeb();
import('../server/index');
