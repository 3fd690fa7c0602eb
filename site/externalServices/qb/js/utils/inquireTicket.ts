import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { TicketInquiryCollection } from 'site/externalServices/qb/js/models/TicketInquiryCollection';
import type { RequestOptions } from './Reply';
import { read, serviceError } from './request';

const errorKey = 'ERROR.KTS.getTicket';
const originator = { 'X-Originator-Id': '7' };

const ask = async (options: RequestOptions) => {
  const results = new TicketInquiryCollection();
  const reply = await read(results, errorKey, { type: 'POST', ...options });
  const model = results.at(0);
  if (!model) throw serviceError(errorKey, reply);
  return { ...reply, model };
};

/** Asks the platform about a ticket; an answer without a result is a failure. `path` begins with "/api/". */
export const inquireTicket = (path: string, ticket: object) =>
  ask({
    url: mobileconfig.portalBaseUrl + path,
    contentType: 'application/json; charset=utf-8',
    headers: originator,
    data: JSON.stringify(ticket),
  });

/** As `inquireTicket`, signed and sent by the phone to the given address. */
export const inquireTicketSigned = (url: string, path: string, body: object) => {
  const { apiKey, signingKey } = deployment.ticketInquiries;
  const signed = ['POST', path, '', 'content-type:application/json', `x-kts-api-key:${apiKey}`, ''];
  return ask({
    url,
    headers: { 'X-KTS-Api-key': apiKey, 'Content-type': 'application/json', ...originator },
    data: body,
    shaKey: signingKey,
    shaValue: [...signed, JSON.stringify(body)].join('\n'),
  });
};
