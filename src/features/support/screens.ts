import type { Baby } from '@contract/babies';
import type { ContactSource } from '@contract/codes';
import type { Id } from '@contract/types';
import { screen } from '@/components/screen';

interface RequestParams {
  title?: string;
  /** A new date of birth, which only the support can change. */
  changeDob?: Date | string;
  /** Whose it is; the current baby's unless told. */
  babyDetails?: Pick<Baby, 'id' | 'firstName'>;
}

export const screens = {
  ServiceRequest: screen(() => import('./ServiceRequestList')),
  ServiceRequestDetails: screen<{ appInquiryId: Id }>(() => import('./ServiceRequestDetails'), ['appInquiryId']),
  RaiseRequest: screen<RequestParams>(() => import('./RaiseRequest')),
  SupportAndFeedBack: screen<{ source?: ContactSource; preFilledMessage?: string }>(
    () => import('./SupportAndFeedBack'),
  ),
  HelpAndSupport: screen(() => import('./HelpAndSupport')),
};
