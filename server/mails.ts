import nodemailer from 'nodemailer';
import type { Say, Text } from './refusals';
import type { Settings } from './settings';

type Mail = { to: string; subject: string; text: string };
export type Words = { subject: Text; text: Text };

/** Sends through SMTP, or writes to the log. The demonstration keeps the last mails for `/dev/mails`. */
export class Mails {
  readonly sent: (Mail & { date: string })[] = [];
  private transport;

  constructor(private settings: Settings) {
    this.transport = settings.smtpUrl ? nodemailer.createTransport(settings.smtpUrl) : undefined;
  }

  async send(mail: Mail) {
    if (this.transport) await this.transport.sendMail({ from: this.settings.mailFrom, ...mail });
    else if (this.settings.log) console.log(`Mail to ${mail.to}: ${mail.subject}\n${mail.text}\n`);
    if (!this.settings.demo) return;
    this.sent.unshift({ ...mail, date: this.settings.now().toISOString() });
    this.sent.length = Math.min(this.sent.length, 200);
  }

  /** Of something that has happened already, whether the mail arrives or not. */
  tell = (to: string, { subject, text }: Words, say: Say) =>
    this.send({ to, subject: say(subject), text: say(text) }).catch(() => {});
}
