import { registerRootComponent } from 'expo';
import './shell/store';
import { getStore } from './core/store';
import { declareFonts } from './platform/fonts';
import { App } from './shell/App';

// The restore of the saved state goes on while the first picture is made.
getStore();
declareFonts();

const ignore = () => {};
console.log = ignore;
console.debug = ignore;

registerRootComponent(App);
