import { ActivityHeader, type ActivityHeaderProps } from './ActivityHeader';
import { BabyHeader, type BabyHeaderProps } from './BabyHeader';

type Props = ({ subHeaderExist?: false } & BabyHeaderProps) | ({ subHeaderExist: true } & ActivityHeaderProps);

/** The header of every screen about a baby: the baby itself, or one of its activities. */
export const CustomDynamicHeaderForBaby = (props: Props) =>
  props.subHeaderExist ? <ActivityHeader {...props} /> : <BabyHeader {...props} />;
