import { answer } from 'site/js/mock/MockHandler';

const winner = {
  gameName: 'Lotto',
  totalAmount: 500,
  ticketStatus: 'WINNING_TICKET',
  serialNumber: '747-123456789-123325',
};

export const initialize = () => {
  let wins = false;
  const check = () => {
    wins = !wins;
    return { body: [wins ? winner : { ticketStatus: 'NOT_A_WINNER' }] };
  };
  answer({ verb: 'POST', url: /\/api\/v1\/draw-games\/tickets(\?_=\d+)?/, reply: check });
};
