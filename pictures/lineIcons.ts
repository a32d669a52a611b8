import { linePath } from './icons';

/** The icons that screens may use. `name=icon` where the set calls it something else. */
const NAMES = `
activity alarm-clock alert=triangle-alert apple archive arrow-down arrow-left arrow-right arrow-up arrow-up-right
arrow-left-right arrow-up-down at-sign award baby ban basket=shopping-basket bath bed bell bell-off book=book-open bookmark bot briefcase
building cake calendar calendar-check calendar-days calendar-plus calendar-x camera car chart=chart-column chart-line
chart-pie check check-check chef-hat chevron-down chevron-left chevron-right chevron-up chevrons-up-down circle
circle-alert circle-check circle-dot circle-help=circle-question-mark circle-minus circle-pause circle-play circle-plus
circle-stop circle-user circle-x clipboard clipboard-list clock close=x cloud-off copy corner-up-left credit-card crop
download droplet droplets dumbbell ear egg ellipsis ellipsis-vertical external-link eye eye-off file file-plus file-text
film filter=funnel fingerprint=fingerprint-pattern flag flame flower folder footprints gallery=images gift
glass-water globe graduation-cap grid=layout-grid grip-vertical hand heart heart-pulse help=circle-question-mark history
home=house hospital hourglass id-card image image-plus inbox info key keyboard languages leaf lightbulb link list
list-checks list-filter list-ordered lock lock-open log-in log-out mail map-pin maximize megaphone menu message-circle
message-square mic milk minus monitor moon music paperclip party-popper pause pencil percent person-standing phone pill
pin play plus printer puzzle qr-code refresh=refresh-cw repeat reply rotate-ccw rotate-cw route ruler save scale
scan-face scissors search send settings share=share-2 shield shield-check shopping-bag shuffle skip-back skip-forward
sliders=sliders-horizontal smartphone smile smile-plus sparkles square square-check square-pen star stethoscope
stop=square sun sunrise syringe tag target thermometer thumbs-down thumbs-up timer trash=trash-2 trending-down
trending-up trophy tv undo unlock=lock-open unplug upload user user-check user-minus user-plus user-x users utensils
video volume=volume-2 volume-off=volume-x wallet watch weight wifi-off x zap zoom-in zoom-out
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
