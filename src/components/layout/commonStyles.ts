import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';

const letters = (size: number, fontFamily: string, color?: string): TextStyle => ({
  fontSize: responsiveFontSize(size),
  fontFamily,
  ...(color && { color }),
});
const { fontRegular: regular, fontMedium: medium, fontSemibold: semibold, fontBold } = fonts;
const input: TextStyle = { width: '100%', textAlign: 'left', padding: 0 };
const foot: ViewStyle = { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: colors.white };
const face: ViewStyle = { width: '100%', minHeight: RfH(52), borderRadius: RfH(14), alignItems: 'center' };
const tabBar: ViewStyle = {
  height: RfH(60),
  backgroundColor: colors.white,
  borderTopWidth: 1,
  borderTopColor: tones.separator,
  justifyContent: 'center',
};

/** Styles that many screens name. New ones are built from the components themselves. */
export const commonStyles = StyleSheet.create({
  roundedButtonStyleInActivity: { width: RfW(152), alignSelf: 'center', marginTop: RfH(20), marginBottom: RfH(22) },

  inputLabelStyle: { ...letters(15, medium, colors.secondary), marginBottom: RfH(5) },
  labelViewStyle: { flexDirection: 'row', alignItems: 'center' },
  inputStyleCommon: { ...input, ...letters(15.5, regular, colors.secondary) },
  inputStylePlaceHolderCommon: { ...input, ...letters(15.5, regular, tones.quiet) },
  inputStyle: { ...letters(15.5, regular), paddingHorizontal: RfW(14) },
  inputColorDark: letters(14, regular, colors.secondary),
  inputLabelOptionalStyle: { ...input, ...letters(15.5, regular, colors.secondary) },
  inputTextStyle: { ...letters(15.5, regular, colors.grayLight), padding: 0 },
  descriptionInputText: {
    ...letters(15, regular, colors.secondary),
    fontStyle: 'italic',
    paddingLeft: RfW(10),
    textAlignVertical: 'top',
  },
  timeSlotStyle: letters(12, regular, tones.quiet),
  dateSelectStyle: letters(12, regular, colors.mutedTeal),

  textInputContainerInner: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    borderRadius: RfH(14),
    paddingVertical: RfH(15),
    paddingHorizontal: RfW(16),
  },
  textInputContainerInnerForNotes: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: tones.edge,
    borderRadius: RfH(14),
    paddingHorizontal: RfW(15),
  },
  textInputBoxContainerInner: {
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    borderRadius: RfH(60),
    paddingLeft: RfW(18),
    paddingRight: RfW(4),
    paddingVertical: RfH(6),
  },
  whiteCard: {
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: tones.edge,
    borderRadius: RfH(16),
    padding: RfW(16),
  },

  fixedBottomContainer: { ...foot, paddingTop: RfH(24), borderTopWidth: 1, borderTopColor: tones.separator },
  fixedBottomContainerForDeletOnly: {
    ...foot,
    paddingTop: RfH(10),
    paddingBottom: RfH(32),
    borderTopWidth: 1,
    borderTopColor: tones.separator,
  },
  primayButtonMainStyleForActivity: {
    width: '100%',
    backgroundColor: colors.white,
    paddingHorizontal: RfW(16),
    paddingBottom: Platform.OS === 'ios' ? 0 : RfH(22),
  },
  fixedBottomPrimayButtonMainStyleForActivity: {
    ...foot,
    zIndex: 9,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(10),
  },
  activityBottomPressableButtonStyle: { ...face, justifyContent: 'center', backgroundColor: colors.royalIndigo },
  fixedActivityBottomPressableButtonStyle: { ...face, justifyContent: 'center', backgroundColor: colors.primary },
  activityBottomLeftSideButtonStyle: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },

  tabBarStyle: tabBar,
  tabBarHiddenStyle: { ...tabBar, display: 'none' },
  tabItemActiveStyle: letters(12, medium, colors.primary2),
  tabItemInactiveStyle: letters(12, regular, getColorWithOpacity(colors.blackGray, 0.8)),

  absolute: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  plustourbg: { position: 'absolute', right: RfW(10), bottom: RfH(10), width: 65, height: 65 },
  plustourbginner: { width: 65, height: 65, borderRadius: 65 },

  latoRegular: { fontFamily: regular },
  latoMedium: { fontFamily: medium },
  latoSemibold: { fontFamily: semibold },
  latoBold: { fontFamily: fontBold },
});
