import { createHash, randomBytes, randomUUID } from 'node:crypto';

export { randomUUID };
export const CryptoDigestAlgorithm = { SHA256: 'sha256' };
export const getRandomBytesAsync = async (count: number) => new Uint8Array(randomBytes(count));
export const digestStringAsync = async (algorithm: string, text: string) =>
  createHash(algorithm).update(text).digest('hex');
