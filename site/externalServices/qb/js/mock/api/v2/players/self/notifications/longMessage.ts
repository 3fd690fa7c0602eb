/**
 * Builds the long HTML text that is shown when a single notification is opened. The subject
 * appears both as title and as heading, followed by the same paragraph 120 times, numbered from 1
 * to 120. Nothing is stored, so the same subject gives the same text.
 */
const paragraph =
  'Thank you for playing with the lottery. This month you have collected points with every ticket, and they wait for you in your account: use them for drawings, for gifts, or to pay for a play.';

/** An e-mail as it was sent: with a head, styles, tables and pictures of its own. */
export const longMessage = (subject: string) => `<!DOCTYPE html>
<html><head><title>${subject}</title><meta charset="utf-8"><style>td { font: 14px Arial; color: #333 }</style></head>
<body bgcolor="#f0f0f0"><table width="600" align="center" cellpadding="0"><tr><td><img src="https://mail.example.com/header.png" width="600" alt=""></td></tr>
<tr><td><h1 style="color: #1b3fab">${subject}</h1>${Array.from({ length: 120 }, (_, index) => `<p style="margin: 0 0 12px"><b>${index + 1}.</b> ${paragraph}</p>`).join('')}
<p><a href="https://www.example.com/rewards" target="_blank">See your rewards</a></p></td></tr></table></body></html>`;
