import { CustomText, type } from '../words/CustomText';

/** Over a card of places to go. */
export const MenuTitle = ({ title }: { title: string }) => (
  <CustomText {...type.quiet} role="heading">
    {title}
  </CustomText>
);
