/** A file of its own, so that the home screen doesn't wait for it. */
export { BabyDobConfirmationModal as default } from '@/features/babies/DobConfirmation';
