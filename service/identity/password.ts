import {randomBytes, scryptSync, timingSafeEqual} from 'node:crypto';

const hash = (password: string, salt: string) => scryptSync(password, salt, 32);

export const hashPassword = (password: string) => {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${hash(password, salt).toString('hex')}`;
};

export const isPassword = (password: string, stored: string) => {
  const [salt, expected] = stored.split(':');
  return timingSafeEqual(hash(password, salt), Buffer.from(expected, 'hex'));
};
