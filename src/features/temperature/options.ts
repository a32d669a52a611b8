export const modeListData = [
  { title: 'Oral', value: 'oral', translationKey: 'enum.modeListData.oral' },
  { title: 'Underarm', value: 'underarm', translationKey: 'enum.modeListData.underarm' },
  { title: 'Ear', value: 'ear', translationKey: 'enum.modeListData.ear' },
  { title: 'Forehead', value: 'forehead', translationKey: 'enum.modeListData.forehead' },
  { title: 'Rectal', value: 'rectal', translationKey: 'enum.modeListData.rectal' },
  { title: 'By App', value: 'by_app', translationKey: 'enum.modeListData.by_app' },
];
