import {
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { countryCodeSelector } from '@/foundation/app/selectors';
import { localize, useLanguage } from '@/foundation/texts';
import { RfH, SCREEN_HEIGHT, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { ChoiceList } from '../choices/ChoiceList';
import { Sheet } from '../dialogs/Sheet';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';
import { flagOf, type PhoneCountry, phoneCountries, wordsOf } from './countries';

export interface PhoneFieldProps
  extends Pick<
    CustomTextInputProps,
    'label' | 'placeholder' | 'error' | 'editable' | 'caption' | 'style' | 'refKey' | 'next'
  > {
  /** The number to start with. */
  defaultValue?: string;
  /** Two letters. */
  defaultCode?: string;
  /** The number as typed, without the calling code. */
  inputValue?: (number: string) => void;
  /** An empty number is valid. */
  phoneIsValid?: (valid: boolean) => void;
  /** The country that was picked; the calling code alone when it comes from elsewhere. */
  onChangeCountry?: (country: PhoneCountry | { calling_code: string }) => void;
  searchPlaceHolder?: string;
  rightIcon?: ImageValue;
  onSubmitEditing?: () => void;
}

const isValid = (number: string, country: CountryCode) => !number || isValidPhoneNumber(number, country);

/** A phone number with its country. */
export function PhoneField({
  defaultValue = '',
  defaultCode,
  inputValue,
  phoneIsValid,
  onChangeCountry,
  placeholder = localize('common.phoneNumber'),
  searchPlaceHolder = localize('common.enterCountryName'),
  rightIcon,
  editable = true,
  ...field
}: PhoneFieldProps) {
  const home = useSelector(countryCodeSelector);
  const wanted = (defaultCode || home).toUpperCase();
  const start = isSupportedCountry(wanted) ? wanted : 'IN';
  const [country, setCountry] = useState<CountryCode>(start);
  const [number, setNumber] = useState(defaultValue);
  const [picking, setPicking] = useState(false);
  const code = getCountryCallingCode(country);

  useEffect(() => setCountry(start), [start]);
  useEffect(() => {
    phoneIsValid?.(isValid(number, country));
    onChangeCountry?.({ calling_code: code });
  }, [country, number]);

  function change(text: string) {
    // Address books and password managers fill in whole international numbers.
    const whole = text.trim().startsWith('+') ? parsePhoneNumberFromString(text) : undefined;
    if (whole?.country) setCountry(whole.country);
    const typed = whole?.country ? whole.nationalNumber : text;
    setNumber(typed);
    inputValue?.(typed);
  }

  return (
    <>
      <CustomTextInput
        {...field}
        placeholder={placeholder}
        value={number}
        onChangeText={change}
        editable={editable}
        keyboardType="phone-pad"
        inputMode="tel"
        autoComplete="tel"
        left={
          <Touch
            onPress={() => setPicking(true)}
            disabled={!editable}
            label={`${localize('common.country')}, ${country} +${code}`}
            hitSlop={8}
            style={styles.country}
          >
            <CustomText {...type.section}>{flagOf(country)}</CustomText>
            <CustomText {...type.value}>{`+${code}`}</CustomText>
            <Icon name="chevron-down" size={16} color={tones.quiet} />
          </Touch>
        }
        right={!!rightIcon && <CustomImage image={rightIcon} width={RfH(22)} />}
      />
      <Sheet
        visible={picking}
        onClose={() => setPicking(false)}
        title={localize('common.country')}
        scrolls={false}
        style={{ height: SCREEN_HEIGHT * 0.88 }}
      >
        <Countries
          country={country}
          search={searchPlaceHolder}
          onPick={(picked) => {
            setPicking(false);
            setCountry(picked.cca2);
            onChangeCountry?.(picked);
          }}
        />
      </Sheet>
    </>
  );
}

interface CountriesProps {
  country: CountryCode;
  search: string;
  onPick: (country: PhoneCountry) => void;
}

function Countries({ country, search, onPick }: CountriesProps) {
  const language = useLanguage();
  const [countries] = useState(() =>
    phoneCountries(language).map((each) => ({
      ...each,
      title: each.name,
      value: each.cca2,
      words: wordsOf(each),
      note: `+${each.callingCode[0]}`,
    })),
  );
  return (
    <ChoiceList
      items={countries}
      isOn={({ cca2 }) => cca2 === country}
      onPress={({ cca2, name, callingCode }) => onPick({ cca2, name, callingCode })}
      picture={({ cca2 }) => <CustomText {...type.section}>{flagOf(cca2)}</CustomText>}
      search={search}
      style={{ flex: 1 }}
    />
  );
}

const styles = StyleSheet.create({
  country: { minHeight: RfH(40), flexDirection: 'row', alignItems: 'center', gap: 6 },
});
