export * from './sectionFigures';
export * from './useFigures';
