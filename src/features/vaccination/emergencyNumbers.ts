import { useTimezone } from '@/components/dates/useTimezone';
import { countryOfTimezone } from '@/foundation/countries';

/** The number that brings an ambulance, and the countries where it does. As texts: "000" keeps its zeros. */
const AMBULANCE: Record<string, string> = {
  '14': 'DZ',
  '15': 'MA MF ML NE WF',
  '18': 'BL GN SN',
  '19': 'DJ',
  '000': 'AU CC CX NF',
  '100': 'KI',
  '101': 'IL MR PS',
  '102': 'MV NP',
  '103': 'BY MN UA UZ',
  '104': 'CU',
  '106': 'PE',
  '110': 'JM SY',
  '111': 'NR NZ PG',
  '112':
    'AF AM AO AX AZ BE BF BG BI BJ BT CD CM CY CZ DE DK EE ES FI FK FO FR GB GE GF GG GH GI GL GP GW HR HU IE IM IN IO IQ IS IT JE KG KW KZ LT LU LV MC MD ME MK MQ MT NC NG NL PF PL PM PT RE RO RU SC SE SI ST TF TJ TL TM TR VA VU YT',
  '113': 'NO SJ',
  '114': 'ER MU TZ',
  '115': 'GQ IR PK SR VN',
  '116': 'AD GM HT',
  '117': 'CG MZ',
  '118': 'SM',
  '119': 'ID JP KH KR TW',
  '120': 'CN',
  '121': 'LS',
  '123': 'CO EG',
  '124': 'BA MG',
  '127': 'AL',
  '128': 'GT NI',
  '130': 'CV',
  '131': 'CL',
  '132': 'SV',
  '140': 'LB',
  '144': 'AT CH LI',
  '150': 'EH',
  '155': 'SK',
  '166': 'GR',
  '185': 'CI',
  '190': 'TN',
  '191': 'YE',
  '192': 'BR',
  '194': 'RS XK',
  '195': 'HN LA',
  '511': 'BB',
  '811': 'TT',
  '911':
    'AG AI AQ AR AS AW BM BO BQ BS BZ CA CR DO EC ET FJ FM GD GU JO KN KY LC LR MH MP MS MX PA PH PR PW PY SA SB TC TO TV UG UM US UY VC VE VG VI',
  '912': 'CW RW SX',
  '913': 'GY',
  '977': 'SZ',
  '991': 'BN',
  '995': 'SG',
  '997': 'BW',
  '998': 'AE MW',
  '999': 'BD BH CK DM GS HK KE MM MO MY QA SD SH SL SO SS WS ZM ZW',
  '1220': 'CF',
  '1300': 'GA',
  '1515': 'LY',
  '1669': 'TH',
  '1990': 'LK',
  '8200': 'TG',
  '9999': 'OM',
  '10 177': 'ZA',
  '(+683) 4202': 'NU',
  '(+690) 2112': 'TK',
  '772-03-73': 'KM',
  '2251-4242': 'TD',
  '+264 (63) 24-2331': 'NA',
};

const numbers = new Map(
  Object.entries(AMBULANCE).flatMap(([number, countries]) => countries.split(' ').map((country) => [country, number])),
);

/** By the two letters of a country. */
export const emergencyNumberOf = (country: string | undefined) => numbers.get(country ?? '');

/** Where the phone is now, whatever country the baby's schedule comes from. */
export const useEmergencyNumber = () => emergencyNumberOf(countryOfTimezone(useTimezone())?.id);
