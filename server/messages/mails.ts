import type { FastifyInstance } from 'fastify';
import nodemailer from 'nodemailer';
import { refuse, type Say, type Text } from '../foundation/refusals';
import { isFromHere } from '../http/thisComputer';
import type { Settings } from '../settings';

type Mail = { to: string; subject: string; text: string };
export type Words = { subject: Text; text: Text };

/** For the log. What the mail server said stays out of it: it may name people. */
function nameFault(error: { code?: string; responseCode?: number }): never {
  console.error('The mail server took no mail:', error.code, error.responseCode ?? '');
  throw error;
}

/** Sends through SMTP, or writes to the log. The demonstration keeps the last mails for `/dev/mails`. */
export class Mails {
  readonly sent: (Mail & { date: string })[] = [];
  private transport;

  /** Codes for people who have a mailbox are nobody else's business. */
  get areShown() {
    return this.settings.demo && !this.transport;
  }

  constructor(private settings: Settings) {
    const { smtpUrl: url, patience } = settings;
    const [connectionTimeout, greetingTimeout, socketTimeout] = Array<number>(3).fill(patience.mail);
    this.transport = url
      ? nodemailer.createTransport({ url, connectionTimeout, greetingTimeout, socketTimeout })
      : undefined;
  }

  async send(mail: Mail) {
    if (this.transport) await this.transport.sendMail({ from: this.settings.mailFrom, ...mail }).catch(nameFault);
    else if (this.settings.log) console.log(`Mail to ${mail.to}: ${mail.subject}\n${mail.text}\n`);
    if (!this.areShown) return;
    this.sent.unshift({ ...mail, date: this.settings.now().toISOString() });
    this.sent.length = Math.min(this.sent.length, 200);
  }

  /** Of something that has happened already, whether the mail arrives or not. */
  tell = (to: string, { subject, text }: Words, say: Say) =>
    this.send({ to, subject: say(subject), text: say(text) }).catch(() => {});
}

/** Shows the mails of the demonstration to whoever sits at this computer, and to no page of another site. */
export function serveMails(server: FastifyInstance, mails: Mails) {
  if (!mails.areShown) return;
  server.get('/dev/mails', (request, reply) => {
    if (!isFromHere(request)) throw refuse(404);
    return reply.removeHeader('access-control-allow-origin').send(mails.sent);
  });
}
