export const ReportScreen = (_: { visitedStore?: string }) => null;
