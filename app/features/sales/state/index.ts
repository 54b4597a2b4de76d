export * from './choices';
export * from './filterState';
export * from './homeFigures';
export * from './queries';
export * from './sectionFigures';
export * from './useFigures';
