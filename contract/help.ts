import { z } from 'zod';
import { email } from './account';
import { flag, optional, paging, text } from './common';
import type { Attachment, Done, Id, Iso, Page, UserId } from './types';

// Questions and answers. Modules and sub-modules have fixed names, which screens ask for; `title` is what parents read.

const name = optional(text(200));
export const faqQuery = paging.extend({ name, module: name, subModule: name, category: name });

export type FaqModule = { module: string; title: string };
export type FaqSubModule = { subModule: string; title: string };
/** The content is HTML. */
export type Faq = { id: Id; title: string; content: string; module: string; subModule: string; topic: string };

// Requests to the support team

const file = optional(z.number().int());
export const inquirySearch = paging.extend({ isClosed: optional(flag) });
export const inquiryBody = z.object({
  title: text(40).min(1),
  content: text(500).default(''),
  email,
  imageId: file,
});
export const replyBody = z.object({ content: text(500).min(1), imageId: file });
export const alternateEmailBody = z.object({ email });
/** A number has lost the zeros it began with. */
export const alternateEmailCode = z.object({ email, otp: z.coerce.number() });

export type AppInquiry = {
  /** Short, and shown as the number of the ticket. */
  id: Id;
  title: string;
  content: string;
  isClosed: boolean;
  image?: Attachment;
  createdDate: Iso;
};
export type InquiryReply = { id: Id; createdById: UserId; createdDate: Iso; content: string; image?: Attachment };
/** How many there are of each, whatever was searched for. */
type Counted = { countSummary: { is_closed: boolean; count: number }[] };

export interface HelpCalls {
  'GET /cms/faq/modules': { answer: FaqModule[] };
  'GET /cms/faq/{module}/sub-modules': { answer: FaqSubModule[] };
  'GET /cms/faq/search': { data: z.infer<typeof faqQuery>; answer: Page<Faq> };
  'GET /cms/faq/{faqId}': { answer: Faq };

  'POST /common/app-inquiry/search': { data: z.infer<typeof inquirySearch>; answer: Page<AppInquiry> & Counted };
  'GET /common/app-inquiry/{inquiryId}': { answer: AppInquiry };
  'POST /common/app-inquiry': { data: z.infer<typeof inquiryBody>; answer: AppInquiry };
  'GET /common/app-inquiry/{inquiryId}/replies': { answer: InquiryReply[] };
  'POST /common/app-inquiry/{inquiryId}/reply': { data: z.infer<typeof replyBody>; answer: InquiryReply };
  'POST /user/sendAlternateEmailOtp': { data: z.infer<typeof alternateEmailBody>; answer: Done };
  /** A wrong code is an answer too. */
  'POST /user/validateAlternateEmailOtp': {
    data: z.infer<typeof alternateEmailCode>;
    answer: Done | { success: false; message: { message: 'invalid_otp' } };
  };
}
