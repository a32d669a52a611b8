import type { Attachment, Baby, Memory } from '@contract/types';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { helpMenu, type MenuOption, MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Pager } from '@/components/layout/Pager';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { Gone } from '@/components/waiting/LoadFailed';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { useBaby } from '@/features/babies/useBaby';
import { milestonePicture, milestoneText } from '@/features/milestone/words';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { FaqModules } from '@/foundation/config';
import { formatDate, timePattern } from '@/foundation/dates';
import { ThumbnailTypeEnum, BTActivityTypeEnum as Type } from '@/foundation/enums';
import { pictureUrl, thumbnailUrl } from '@/foundation/files';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import {
  colors,
  getColorWithOpacity,
  RfH,
  RfW,
  responsiveFontSize,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
  tones,
} from '@/foundation/theme';
import { deleteMemories, getMemoriesDetails } from './calls';
import { MemoryShareSheet } from './MemoryShareSheet';
import { ageThen } from './when';

/** One memory, as large as the screen. */
export default function MemoryDetailScreen() {
  const { editData: known, babyDetails } = useParams<'MemoryDetailScreen'>();
  const { data, isGone } = useQuery(getMemoriesDetails, known && { memoryId: known.id });
  const memory = data ?? known;
  const baby = useBaby(babyDetails ?? { id: memory?.patientId });
  if (memory && !isGone) return <Shown memory={memory} baby={baby} />;
  return (
    <Screen header={<CustomHeader titleText={localize('memories.memoryDetails')} />}>
      <Gone />
    </Screen>
  );
}

interface ShownProps {
  memory: Memory;
  baby: Baby;
}

function Shown({ memory, baby }: ShownProps) {
  const [page, setPage] = useState(0);
  const [isSharing, setSharing] = useState(false);
  const { options, isDeleting, dialog } = useMemoryMenu(memory, baby, () => setSharing(true));
  const medium = memory.images[page];
  return (
    <>
      {memory.images.length ? (
        <WithPhotos {...{ memory, baby, page, setPage, options }} share={() => setSharing(true)} />
      ) : (
        <Screen header={<CustomHeader titleText={localize('memories.memoryDetails')} dataForMoreOption={options} />}>
          <View style={styles.plain}>
            <CustomImage image={milestonePicture(memory.milestone)} width={RfH(120)} />
          </View>
          <Words memory={memory} baby={baby} color={colors.secondary} />
        </Screen>
      )}
      <MemoryShareSheet
        visible={isSharing}
        onClose={() => setSharing(false)}
        memory={memory}
        baby={baby}
        medium={medium}
      />
      <InPlaceLoader isLoading={isDeleting} />
      {dialog}
    </>
  );
}

/** What may be done with a memory, by this user. */
function useMemoryMenu(memory: Memory, baby: Baby, share: () => void) {
  const navigation = useStack();
  const user = useSelector(userSelector);
  const [remove, isDeleting] = useCall(deleteMemories, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();

  async function drop() {
    const answer = await remove({ memoryId: memory.id });
    if (answer.ok) navigation.goBack();
    else if (!answer.superseded) showRefusal(answer.error, drop);
  }
  const askToDelete = () =>
    alertBox(localize('validation.areYouSure'), localize('validation.areyoursureyouwanttodeletethememory'), {
      positiveText: localize('common.no'),
      negativeText: localize('common.yes'),
      onNegativeClick: drop,
    });
  const toShare: MenuOption = { title: localize('memories.shareMemory'), icon: 'share', onPress: share };
  const options: MenuOption[] = isUserEditDeleteActivity(baby, user, memory)
    ? [
        {
          title: localize('memories.editMemory'),
          icon: 'pencil',
          onPress: () => navigation.navigate('Memories_Add_Edit', { editData: memory, babyDetails: baby }),
        },
        toShare,
        ...helpMenu({ module: FaqModules.MEMORIES, subModule: Type.MEMORIES }),
        { title: localize('memories.deleteMemory'), icon: 'trash', danger: true, onPress: askToDelete },
      ]
    : [toShare];
  return { options, isDeleting, dialog };
}

interface WithPhotosProps extends ShownProps {
  page: number;
  setPage: (page: number) => void;
  options: MenuOption[];
  share: () => void;
}

const isFilm = ({ type: mime }: Attachment) => mime.includes('video/');

/** The colour of the photo, so dark that white words can be read on it. */
function groundOf({ averageColor = '#3D3A50' }: Attachment) {
  const parts = [1, 3, 5].map((at) => Math.round(Number.parseInt(averageColor.slice(at, at + 2), 16) * 0.16));
  return `rgb(${parts.map((part) => part + 12).join(', ')})`;
}

/** Photos that were taken upright fill the screen; the others keep their shape, and stand before their own colours. */
function WithPhotos({ memory, baby, page, setPage, options, share }: WithPhotosProps) {
  const navigation = useStack();
  const insets = useSafeAreaInsets();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isViewing, setViewing] = useState(false);
  const media = memory.images;
  const shown = media[page] ?? media[0]!;
  const ground = groundOf(shown);
  return (
    <View style={[styles.page, { backgroundColor: ground }]}>
      <StatusBar barStyle="light-content" />
      <View style={StyleSheet.absoluteFill}>
        <Pager
          onPage={setPage}
          pages={media.map((one, at) => (
            <Touch
              key={one.id}
              label={localize(isFilm(one) ? 'media.play' : 'memories.wholePhoto')}
              focusable={at === page}
              onPress={() => setViewing(true)}
              style={styles.photo}
            >
              {Math.abs(at - page) <= 1 && <Photo photo={one} top={insets.top} />}
            </Touch>
          ))}
        />
      </View>
      <LinearGradient
        pointerEvents="none"
        colors={[getColorWithOpacity('#14121C', 0.5), 'rgba(20, 18, 28, 0)']}
        style={[styles.veil, styles.upper]}
      />
      <View style={[styles.bar, { top: insets.top + RfH(8) }]}>
        <Round icon="chevron-left" label={localize('common.back')} onPress={navigation.goBack} />
        {media.length > 1 && (
          <CustomText {...type.quiet} color={colors.white} style={styles.number}>
            {localize('media.page', { page: page + 1, pages: media.length })}
          </CustomText>
        )}
        <View style={styles.pair}>
          <Round icon="share" label={localize('memories.shareMemory')} onPress={share} />
          <Round icon="ellipsis-vertical" label={localize('common.moreOptions')} onPress={() => setMenuOpen(true)} />
        </View>
      </View>
      <LinearGradient
        colors={['rgba(20, 18, 28, 0)', ground]}
        locations={[0, 0.34]}
        style={[styles.tell, { paddingBottom: insets.bottom + RfH(28) }]}
      >
        <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll}>
          <Words memory={memory} baby={baby} color={colors.white} />
        </ScrollView>
      </LinearGradient>
      <MoreOptionCardWithIcon visible={isMenuOpen} onClose={() => setMenuOpen(false)} options={options} />
      <ImageViewer
        visible={isViewing}
        onClose={() => setViewing(false)}
        media={media}
        start={page}
        date={memory.date}
        canShare
      />
    </View>
  );
}

/** Between the bar and the words. */
const MIDDLE = 0.37;
const PLAY = 68;

function Photo({ photo, top }: { photo: Attachment; top: number }) {
  const ratio = (photo.height || 3) / (photo.width || 4);
  const isTall = ratio > 1.15;
  const height = isTall ? SCREEN_HEIGHT : SCREEN_WIDTH * ratio;
  const above = Math.max(top + RfH(72), SCREEN_HEIGHT * MIDDLE - height / 2);
  return (
    <View style={!isTall && { paddingTop: above }}>
      {!isTall && (
        <CustomImage
          image={thumbnailUrl(photo, ThumbnailTypeEnum.SMALL)}
          blur={30}
          width={SCREEN_WIDTH}
          height={SCREEN_HEIGHT}
          fit="cover"
          style={styles.behind}
        />
      )}
      <CustomImage
        image={pictureUrl(photo, isTall ? SCREEN_HEIGHT : SCREEN_WIDTH)}
        placeholder={images.dummyMemory}
        width={SCREEN_WIDTH}
        height={height}
        fit="cover"
      />
      {isFilm(photo) && (
        <View style={[styles.film, { top: (isTall ? SCREEN_HEIGHT * MIDDLE : above + height / 2) - PLAY / 2 }]}>
          <Icon name="play" size={30} color={colors.white} fill={colors.white} />
        </View>
      )}
    </View>
  );
}

const Round = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Touch onPress={onPress} label={label} style={styles.round}>
    <Icon name={icon} size={22} color={colors.white} strokeWidth={2} />
  </Touch>
);

/** A long story begins with so many letters. */
const FOLDED = 200;
/** Of a smiley that stood at the cut. */
const HALF = /[\uD800-\uDBFF]$/;

function Words({ memory, baby, color }: ShownProps & { color: string }) {
  const { milestone, details, date, notes } = memory;
  const units = useSelector(defaultUnitsSelector);
  const [isUnfolded, setUnfolded] = useState(false);
  const isLong = notes.length > FOLDED;
  const quiet = getColorWithOpacity(color, 0.86);
  return (
    <View style={styles.words}>
      <View style={styles.who}>
        <BabyTag baby={{ ...baby, firstName: `${baby.firstName}, ${ageThen(baby, date)}` }} />
      </View>
      <CustomText {...type.page} fontSize={responsiveFontSize(36)} color={color} role="heading" aria-level={1}>
        {milestoneText(milestone, details)}
      </CustomText>
      <CustomText {...type.body} color={quiet}>
        {`${formatDate(date, 'dddd, D MMMM YYYY')}, ${formatDate(date, timePattern(units))}`}
      </CustomText>
      {!!notes && (
        <CustomText {...type.body} fontSize={responsiveFontSize(17)} color={color} style={styles.story}>
          {isLong && !isUnfolded ? `${notes.slice(0, FOLDED).replace(HALF, '')}...` : notes}
        </CustomText>
      )}
      {isLong && (
        <Touch onPress={() => setUnfolded(!isUnfolded)} style={styles.fold}>
          <CustomText {...type.link} color={color} style={styles.underlined}>
            {localize(isUnfolded ? 'common.seeLess' : 'common.seeMore')}
          </CustomText>
        </Touch>
      )}
    </View>
  );
}

const DISC = getColorWithOpacity('#14121C', 0.45);

const styles = StyleSheet.create({
  page: { flex: 1 },
  plain: { alignItems: 'center', padding: RfH(36), borderRadius: RfH(20), backgroundColor: tones.tint },
  photo: { flex: 1 },
  behind: { position: 'absolute', left: 0, top: 0, opacity: 0.55 },
  veil: { position: 'absolute', left: 0, right: 0 },
  upper: { top: 0, height: RfH(140) },
  bar: {
    position: 'absolute',
    left: RfW(16),
    right: RfW(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pair: { flexDirection: 'row', gap: RfW(10) },
  round: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DISC,
  },
  number: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14, overflow: 'hidden', backgroundColor: DISC },
  film: {
    position: 'absolute',
    alignSelf: 'center',
    width: PLAY,
    height: PLAY,
    borderRadius: PLAY / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DISC,
  },
  tell: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: RfH(70), paddingHorizontal: RfW(22) },
  scroll: { maxHeight: SCREEN_HEIGHT * 0.5, flexGrow: 0 },
  words: { gap: RfH(6), alignSelf: 'stretch' },
  who: { flexDirection: 'row', marginBottom: RfH(6) },
  story: { lineHeight: undefined, marginTop: RfH(8) },
  fold: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
