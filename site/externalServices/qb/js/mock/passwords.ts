import { scryptAsync } from '@noble/hashes/scrypt.js';
import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { deployment } from 'deployment';
import { type DemoPlayer, isVoucherPlayer } from './DemoPlayers';
import { password as demoPassword } from './demo.json';

/** What the phone may keep of a password: nobody can read it there, and guessing it takes long. */
export interface KeptPassword {
  salt: string;
  hash: string;
}

/** Half a second on a slow phone, whose page goes on meanwhile. */
const cost = { N: 2 ** 15, r: 8, p: 1 };

const slowHashOf = async (text: string, salt: string) => bytesToHex(await scryptAsync(text, salt, cost));

export const setPassword = async (player: DemoPlayer, text: string) => {
  const salt = bytesToHex(randomBytes(16));
  player.password = { salt, hash: await slowHashOf(text, salt) };
};

/** Who has set none has the demo password; all voucher players have the deployment's. */
export const isPasswordOf = async (player: DemoPlayer, text: unknown) => {
  const { password } = player;
  if (password) return (await slowHashOf(String(text), password.salt)) === password.hash;
  return text === (isVoucherPlayer(player) ? deployment.accounts.voucherLoginPassword : demoPassword);
};
