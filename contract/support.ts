import { z } from 'zod';
import { email, type sendCodeBody } from './account';
import { CONTACT_SOURCE, LONGEST_TEXT, LONGEST_TITLE, MESSAGE_LENGTH } from './codes';
import { draft, fileId, flag, optional, orBlank, paging, phone, text } from './common';
import type { Attachment } from './files';
import type { Done, Id, Iso, Page, UserId } from './types';

const imageId = optional(fileId);

export const inquirySearch = paging.extend({ isClosed: optional(flag) });
export const inquiryBody = z.object({
  title: text(LONGEST_TITLE).min(1),
  content: orBlank(text(LONGEST_TEXT)),
  /** One that the sender has proved to own. */
  email,
  imageId,
  ...draft,
});
export const inquiryReplyBody = z.object({ content: text(LONGEST_TEXT).min(1), imageId, ...draft });

/** As it was typed: a number would lose the zeros in front. */
export const addressCodeBody = z.object({ email, otp: z.string().max(20).or(z.number().max(9999)) });

export const contactBody = z.object({
  source: z.enum(CONTACT_SOURCE),
  name: orBlank(text(200)),
  email,
  phoneNumber: orBlank(phone),
  subject: text(200).min(1),
  message: text(MESSAGE_LENGTH).min(1),
  /** Of a general inquiry, as its sender reads it. */
  type: optional(z.object({ value: text(10), label: text(100) })),
  ...draft,
});

export type ContactMessage = z.infer<typeof contactBody>;

/** A request to the support. Its id is a short number, by which people name it. */
export type AppInquiry = {
  id: Id;
  title: string;
  content: string;
  isClosed: boolean;
  image?: Attachment;
  createdDate: Iso;
};
export type AppInquiries = Page<AppInquiry> & {
  /** Of all requests of the user, whatever was asked for. */
  countSummary: { is_closed: boolean; count: number }[];
};
export type InquiryReply = {
  id: Id;
  /** The user's own id, or nobody's: then the support has written it. */
  createdById: UserId;
  createdDate: Iso;
  content: string;
  image?: Attachment;
};

type CodeVerdict = { success: boolean; message?: { message: string } };

export interface SupportCalls {
  'POST /common/app-inquiry/search': { data: z.infer<typeof inquirySearch>; answer: AppInquiries };
  'GET /common/app-inquiry/{inquiryId}': { answer: AppInquiry };
  'POST /common/app-inquiry': { data: z.infer<typeof inquiryBody>; answer: AppInquiry };
  /** Oldest first. */
  'GET /common/app-inquiry/{inquiryId}/replies': { answer: InquiryReply[] };
  'POST /common/app-inquiry/{inquiryId}/reply': { data: z.infer<typeof inquiryReplyBody>; answer: InquiryReply };
  'POST /user/sendAlternateEmailOtp': { data: z.infer<typeof sendCodeBody>; answer: Done };
  'POST /user/validateAlternateEmailOtp': { data: z.infer<typeof addressCodeBody>; answer: CodeVerdict };
  'POST /contact-inquiry': { data: z.infer<typeof contactBody>; answer: Done & { id: Id } };
}
