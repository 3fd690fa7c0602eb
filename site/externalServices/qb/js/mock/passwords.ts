import { deployment } from 'deployment';
import { hashOf } from 'site/js/utils/common/hash';
import { type DemoPlayer, isVoucherPlayer } from './DemoPlayers';
import { password as demoPassword } from './demo.json';

/** What players have typed in this run, by their names. Nothing of it outlives a reload. */
const typed = new Map<string, string>();

export const setPassword = ({ profile }: DemoPlayer, text: string) => void typed.set(profile.userName, hashOf(text));

/** Who has not typed one in this run has the demo password; all voucher players have the deployment's. */
export const isPasswordOf = (player: DemoPlayer, text: unknown) => {
  const usual = isVoucherPlayer(player) ? deployment.accounts.voucherLoginPassword : demoPassword;
  return hashOf(String(text)) === (typed.get(player.profile.userName) ?? hashOf(usual));
};
