export { HelpCenter } from './HelpCenter';
export { ImageGallery } from './ImageGallery';
export { SelectFunctionality } from './SelectFunctionality';
