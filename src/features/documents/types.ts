import type { DocumentType } from '@contract/codes';
import { images } from '@/assets/images';
import { DocumentTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

/** What kinds of documents there are, in the order in which they are shown. */
export const allDocumentsTypeStatic = [
  {
    type: DocumentTypeEnum.PRESCRIPTIONS,
    title: 'document.prescriptions',
    color: colors.royalblue,
    icon: images.prescriptions,
  },
  {
    type: DocumentTypeEnum.MEDICAL_REPORTS,
    title: 'document.medicalReports',
    color: colors.orangeyYellow,
    icon: images.medical_reports,
  },
  { type: DocumentTypeEnum.ID_CARDS, title: 'document.IDCards', color: colors.crimson, icon: images.Ids },
  {
    type: DocumentTypeEnum.HEALTH_INSURANCE,
    title: 'document.healthInsurance',
    color: colors.skyblue,
    icon: images.health_insurance,
  },
  {
    type: DocumentTypeEnum.OTHERS,
    title: 'document.others',
    color: colors.yellowgreen,
    icon: images.others,
  },
] as const;

/** They come from the clinic, the others from offices. */
export const HEALTH_RECORDS: DocumentType[] = [DocumentTypeEnum.PRESCRIPTIONS, DocumentTypeEnum.MEDICAL_REPORTS];

export const kindOf = (type?: string) => allDocumentsTypeStatic.find((kind) => kind.type === type);

export const kindName = (type?: string) => localize(kindOf(type)?.title ?? 'more.documents');
