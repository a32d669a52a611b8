import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { removeUnderScore } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, responsiveFontSize, tones } from '@/foundation/theme';
import { OnSelectModal, type OnSelectModalProps } from '../choices/OnSelectModal';
import { FormHeading, type FormRow, FormRows } from '../layout/FormRows';
import { Onward } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

/** A row as the forms describe it. With a left and a right title it asks two things on one line. */
export interface TimeListRow
  extends Pick<
    OnSelectModalProps,
    'modalTitle' | 'list' | 'selectKey' | 'onSelect' | 'customShow' | 'customTitle' | 'onCustomPress' | 'searchShow'
  > {
  title?: string;
  translationKey?: string;
  leftPlaceHolder?: string;
  value?: string | number | null;
  placeHolder?: string;
  onPress?: () => void;
  /** Stands in for `onPress`: the arrow is a part of its row. */
  arrowIconPress?: () => void;
  /** Picks from `list` unless the row has an `onPress`. */
  showSelect?: boolean;
  /** The value is a colour. */
  colorInput?: boolean;
  required?: boolean;
  disabled?: boolean;
  error?: string;

  leftTitle?: string;
  leftValue?: string;
  onPressLeft?: () => void;
  rightTitle?: string;
  rightValue?: string;
  onPressRight?: () => void;

  isShowLeftInfoIcon?: boolean;
  onPressLeftInfoIcon?: () => void;
  onPressinfoIconAlongWithTitle?: () => void;
  leftSideOnPress?: () => void;
  deleteIcon?: boolean;
  onDeletePressed?: () => void;

  /** The row holds a text field: under its label with `viewType` 2, else at the right. */
  inputField?: boolean;
  viewType?: number;
  onChangeTextHandler?: (text: string) => void;
  multiline?: boolean;
  numberOfLines?: number;
  /** Locks the text field alone. */
  disable?: boolean;
  /** "12/250" */
  limitText?: string;
  hideRightSection?: boolean;
  hideValueSection?: boolean;
  listComponent?: ReactNode;
}

export interface TimeListProps<Row = TimeListRow> {
  data?: readonly Row[];
  label?: string;
  onPressLabelRightIconExtra?: () => void;
  isShowLabelRightIcon?: boolean;
  onPressLabelRightIcon?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  isCaptilizeValue?: boolean;
}

const InlineText = ({ value, placeHolder, disable, multiline, numberOfLines, ...row }: TimeListRow) => (
  <TextInput
    value={String(value ?? '')}
    onChangeText={row.onChangeTextHandler}
    placeholder={placeHolder}
    placeholderTextColor={tones.quiet}
    aria-label={labelOf(row)}
    aria-invalid={!!row.error}
    editable={!disable}
    multiline={multiline}
    numberOfLines={numberOfLines}
    returnKeyType="done"
    autoComplete="off"
    autoCorrect={false}
    selectionColor={colors.primary}
    underlineColorAndroid="transparent"
    style={[styles.input, row.viewType === 2 ? styles.under : styles.right]}
  />
);

const ColorDot = ({ value, placeHolder }: TimeListRow) => (
  <View style={styles.color}>
    <View style={[styles.dot, !!value && { backgroundColor: String(value), borderWidth: 0 }]} />
    {!value && (
      <CustomText {...type.body} color={tones.quiet}>
        {placeHolder}
      </CustomText>
    )}
  </View>
);

const labelOf = ({ translationKey, title, leftPlaceHolder }: TimeListRow) =>
  localize(translationKey || title || leftPlaceHolder || '');

/** Whatever stands in place of the value. */
function controlOf(row: TimeListRow): ReactNode {
  if (row.showSelect === true) return undefined;
  if (row.hideRightSection) return null;
  if (row.colorInput) return <ColorDot {...row} />;
  if (row.inputField) return <InlineText {...row} viewType={undefined} />;
  return row.hideValueSection ? <Onward /> : undefined;
}

export function formRow(row: TimeListRow, index: number, onSelect: () => void, capitalize = true): FormRow {
  const shown = (value?: string | number | null) => removeUnderScore(String(value ?? ''), capitalize);
  const rests = row.hideRightSection || row.inputField;
  const common = { key: `${index}`, placeholder: shown(row.placeHolder), required: row.required, error: row.error };
  if (row.leftTitle && row.rightTitle)
    return {
      ...common,
      label: row.leftTitle,
      value: shown(row.leftValue),
      onPress: row.onPressLeft,
      beside: {
        label: row.rightTitle,
        value: shown(row.rightValue),
        placeholder: common.placeholder,
        onPress: row.onPressRight,
      },
    };
  return {
    ...common,
    label: labelOf(row),
    value: shown(row.value),
    control: controlOf(row),
    onPress:
      row.showSelect === true ? (row.onPress ?? onSelect) : rests ? undefined : (row.onPress ?? row.arrowIconPress),
    disabled: row.disabled,
    note: row.limitText,
    onInfo: (row.isShowLeftInfoIcon && row.onPressLeftInfoIcon) || row.onPressinfoIconAlongWithTitle,
    onPressLabel: row.leftSideOnPress,
    onDelete: row.deleteIcon ? row.onDeletePressed : undefined,
    below: (
      <>
        {row.viewType === 2 &&
          (row.inputField ? (
            <InlineText {...row} />
          ) : (
            <CustomText {...type.value} color={row.value ? colors.secondary : tones.quiet} style={styles.under}>
              {shown(row.value) || common.placeholder}
            </CustomText>
          ))}
        {row.listComponent}
      </>
    ),
  };
}

export const headingOf = ({ label, ...list }: TimeListProps<unknown>) =>
  label ? (
    <FormHeading
      title={label}
      onInfo={list.onPressLabelRightIconExtra}
      onPress={list.isShowLabelRightIcon ? list.onPressLabelRightIcon : undefined}
    />
  ) : undefined;

/** The card of most forms. Rows with a list open it by themselves and hand the pick over. */
export function TimeList({ data = [], containerStyle, isCaptilizeValue = true, ...heading }: TimeListProps) {
  const [selecting, setSelecting] = useState(false);
  const [place, setPlace] = useState(0);
  const row = data[place];
  return (
    <>
      <FormRows
        heading={headingOf(heading)}
        rows={data.map((each, index) => {
          const select = () => {
            setPlace(index);
            setSelecting(true);
          };
          return formRow(each, index, select, isCaptilizeValue);
        })}
        style={containerStyle}
      />
      <OnSelectModal
        modalVisible={selecting}
        closeModal={() => setSelecting(false)}
        modalTitle={row?.modalTitle}
        list={row?.list}
        selectKey={row?.selectKey}
        onSelect={row?.onSelect}
        customShow={row?.customShow}
        customTitle={row?.customTitle}
        onCustomPress={row?.onCustomPress}
        searchShow={row?.searchShow}
      />
    </>
  );
}

const styles = StyleSheet.create({
  input: {
    fontFamily: fonts.fontRegular,
    fontSize: responsiveFontSize(15.5),
    color: colors.secondary,
    padding: 0,
    outlineWidth: 0,
  },
  right: { flex: 1, textAlign: 'right', minHeight: RfH(44) },
  under: { paddingBottom: RfH(12) },
  color: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 24, height: 24, borderRadius: 12, borderWidth: 1, borderColor: tones.fieldEdge },
});
