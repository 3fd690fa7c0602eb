/** A playslip as the phone keeps it. */
export const savedPlayslip = (playslipId: number, gameName = 'pwrb') => ({
  playslipId,
  gameName,
  rows: [{ primary: [{ number: 7, quickPick: false }], secondary: [] }],
});
