export * from './homeFigures';
export * from './sectionFigures';
export * from './useFigures';
