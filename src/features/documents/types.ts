import { DOCUMENT_TYPE, type DocumentType } from '@contract/codes';
import { images } from '@/assets/images';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

/** What kinds of documents there are, in the order in which they are shown. */
export const allDocumentsTypeStatic = [
  {
    type: DOCUMENT_TYPE.PRESCRIPTIONS,
    title: 'document.prescriptions',
    color: colors.royalblue,
    icon: images.prescriptions,
  },
  {
    type: DOCUMENT_TYPE.MEDICAL_REPORTS,
    title: 'document.medicalReports',
    color: colors.orangeyYellow,
    icon: images.medical_reports,
  },
  { type: DOCUMENT_TYPE.ID_CARDS, title: 'document.IDCards', color: colors.crimson, icon: images.Ids },
  {
    type: DOCUMENT_TYPE.HEALTH_INSURANCE,
    title: 'document.healthInsurance',
    color: colors.skyblue,
    icon: images.health_insurance,
  },
  {
    type: DOCUMENT_TYPE.OTHERS,
    title: 'document.others',
    color: colors.yellowgreen,
    icon: images.others,
  },
] as const;

/** They come from the clinic, the others from offices. */
export const HEALTH_RECORDS: DocumentType[] = [DOCUMENT_TYPE.PRESCRIPTIONS, DOCUMENT_TYPE.MEDICAL_REPORTS];

export const kindOf = (type?: string) => allDocumentsTypeStatic.find((kind) => kind.type === type);

export const kindName = (type?: string) => localize(kindOf(type)?.title ?? 'more.documents');
