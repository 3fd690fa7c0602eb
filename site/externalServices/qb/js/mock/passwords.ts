import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { deployment } from 'deployment';
import { type DemoPlayer, isVoucherPlayer } from './DemoPlayers';
import { password as demoPassword } from './demo.json';

const hashOf = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));

/** What players have typed in this run, by their names. Nothing of it outlives a reload. */
const typed = new Map<string, string>();

export const setPassword = ({ profile }: DemoPlayer, text: string) => void typed.set(profile.userName, hashOf(text));

/** Who has not typed one in this run has the demo password; all voucher players have the deployment's. */
export const isPasswordOf = (player: DemoPlayer, text: unknown) => {
  const usual = isVoucherPlayer(player) ? deployment.accounts.voucherLoginPassword : demoPassword;
  return hashOf(String(text)) === (typed.get(player.profile.userName) ?? hashOf(usual));
};
