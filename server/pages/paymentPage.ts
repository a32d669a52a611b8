import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { languageOf, say, type Text } from '../foundation/refusals';
import type { Settings } from '../settings';
import { policyForScript } from './pages';

export const DEMO_PAYMENT = '/demo/payment';

const TITLE: Text = ['No money moves here', 'यहाँ कोई पैसा नहीं कटता'];
const TEXT: Text = [
  'This page stands in for that of a payment service. Go back to the app, press “I have paid” and write this number:',
  'यह पेज पेमेंट सेवा की जगह है। ऐप पर लौटें, «पेमेंट कर दिया» दबाएँ और यह नंबर लिखें:',
];
const query = z.object({
  consultation: z.string().regex(/^[\w-]{1,50}$/),
  amount: z.coerce.number().int().min(0),
  currency: z.string().regex(/^[A-Z]{3}$/),
});

/** Where the demonstration's parents "pay". */
export function servePaymentPage(server: FastifyInstance, { demo }: Settings) {
  if (!demo) return;
  server.get(DEMO_PAYMENT, (request, reply) => {
    const { consultation, amount, currency } = query.parse(request.query);
    const language = languageOf(request.headers['accept-language']);
    const price = new Intl.NumberFormat(language, { style: 'currency', currency, maximumFractionDigits: 0 }).format(
      amount,
    );
    const number = `DEMO-${consultation.replace(/\W/g, '').slice(-6).toUpperCase()}`;
    return reply
      .type('text/html; charset=utf-8')
      .header('content-security-policy', policyForScript(''))
      .send(`<!doctype html>
<html lang="${language}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${say(TITLE, language)}</title>
<style>body{font:17px/1.5 system-ui,sans-serif;max-width:22rem;margin:3rem auto;padding:0 1rem;color:#2f2b43}
strong{display:block;font-size:1.6rem;margin:1rem 0}</style></head>
<body><h1>${say(TITLE, language)}</h1><p>${price}</p><p>${say(TEXT, language)}</p><strong>${number}</strong></body></html>`);
  });
}
