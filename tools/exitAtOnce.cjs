// Loaded into Jest's workers. Freeing their memory takes so long that Jest would report workers
// that don't exit.
process.once('beforeExit', () => process.exit());
