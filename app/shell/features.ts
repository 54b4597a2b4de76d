import type { Feature } from '@/core/feature';
import { signIn } from '@/features/signIn';

/** Everything the app can do. A new feature is added here and nowhere else. */
export const features: readonly Feature[] = [signIn];
