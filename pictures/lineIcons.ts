import { linePath } from './icons';

/** The icons that screens use. `name=icon` where the set calls it something else. */
const NAMES = `
alarm-clock alert=triangle-alert archive arrow-right arrow-up arrow-left-right baby ban basket=shopping-basket bell
book=book-open bookmark calendar calendar-check calendar-days calendar-plus camera chart=chart-column chart-line check
chef-hat chevron-down chevron-left chevron-right chevron-up chevrons-up-down circle circle-check circle-dot
circle-help=circle-question-mark circle-minus circle-pause circle-play circle-plus circle-user clipboard-list clock
cloud-off copy credit-card download ellipsis ellipsis-vertical external-link eye eye-off file-text filter=funnel
fingerprint=fingerprint-pattern flag flame flower folder gift globe grid=layout-grid grip-vertical heart heart-pulse
help=circle-question-mark history home=house id-card image image-plus inbox info key keyboard lightbulb link list
list-filter lock lock-open log-out mail map-pin message-circle milk minus moon party-popper pause pencil phone play
plus refresh=refresh-cw repeat rotate-ccw ruler scale scan-face search send share=share-2 shield shuffle skip-back
skip-forward sliders=sliders-horizontal smile sparkles square square-check square-pen star stethoscope stop=square
syringe thermometer thumbs-up timer trash=trash-2 trending-up upload user user-check user-x users utensils video x
zoom-in zoom-out
`;

/** The table behind the Icon component: from name to the one path that draws it. */
export function lineIcons(): string {
  const rows = NAMES.trim()
    .split(/\s+/)
    .map((entry) => entry.split('='))
    .map(([name, icon = name!]) => `  '${name}': '${linePath(icon)}',\n`);
  return `// Written by \`npm run pictures\`. Shapes: Lucide, see LICENSES.md beside the pictures.
export const shapes = {
${rows.join('')}} as const;
`;
}
