export const modeListData = [
  { id: 1, title: 'Oral', value: 'oral', translationKey: 'enum.modeListData.oral' },
  { id: 2, title: 'Underarm', value: 'underarm', translationKey: 'enum.modeListData.underarm' },
  { id: 3, title: 'Ear', value: 'ear', translationKey: 'enum.modeListData.ear' },
  { id: 4, title: 'Forehead', value: 'forehead', translationKey: 'enum.modeListData.forehead' },
  { id: 5, title: 'Rectal', value: 'rectal', translationKey: 'enum.modeListData.rectal' },
  { id: 6, title: 'By App', value: 'by_app', translationKey: 'enum.modeListData.by_app' },
];
