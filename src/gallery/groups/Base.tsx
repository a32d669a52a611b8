import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { images } from '@/assets/images';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ListCardWithRadioButtonComponent } from '@/components/choices/ListCardWithRadioButtonComponent';
import { AccordianListView } from '@/components/layout/AccordianListView';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { TabBar } from '@/components/layout/TabBar';
import { VirtualizedList } from '@/components/layout/VirtualizedList';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { shapes } from '@/components/pictures/IconShapes';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { BabyLottieLoader } from '@/components/waiting/BabyLottieLoader';
import { catchError } from '@/components/waiting/catchError';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { Loader } from '@/components/waiting/Loader';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton, Skeleton, TimeLineSkeleton } from '@/components/waiting/Skeleton';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Specimen, say } from '../Specimen';

const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: RfW(12), alignItems: 'center' }}>{children}</View>
);

const HTML = `<h2>When to call the doctor</h2>
<p>Call <strong>at once</strong> when a baby under 3&nbsp;months has <em>38&nbsp;°C or more</em>.</p>
<ul><li>Light clothes, a cool room</li><li>Small drinks, <u>often</u></li></ul>
<ol><li>Measure</li><li>Write it down</li></ol>
<blockquote>Trust your instinct.</blockquote>
<table><tr><th>Age</th><th>Fever</th></tr><tr><td>0 to 3 months</td><td>38 °C</td></tr></table>
<p>More at <a href="https://example.org">example.org</a>.<script>document.title = 'broken'</script></p>`;

const menu = () => [
  { title: localize('common.edit'), icon: 'pencil' as const, onPress: () => {} },
  { title: localize('common.gethelp'), icon: 'help' as const, faq: { module: 'activity' } },
  { title: localize('common.delete'), icon: 'trash' as const, danger: true, onPress: () => {} },
];

const Broken = catchError(function Broken(): ReactNode {
  throw new Error('Shown on purpose');
});

const TABS = ['all', 'timeline', 'calendar', 'milestones', 'memories', 'recentSearches'].map((word) => ({
  id: word,
  title: `common.${word}`,
}));

function Tabs({ count }: { count: number }) {
  const [tab, setTab] = useState('all');
  return <TabBar tabList={TABS.slice(0, count)} selectedTab={tab} onPress={setTab} />;
}

export default function Base() {
  return (
    <>
      <Specimen name="CustomText">
        {Object.entries(type).map(([name, kind]) => (
          <CustomText key={name} {...kind}>
            {`${name}: ${localize('common.frequentlyAskedQuestions')}`}
          </CustomText>
        ))}
      </Specimen>
      <Specimen name="CustomHeader">
        <CustomHeader titleText={say('Sleep', 'नींद')} dataForMoreOption={menu()} />
        <CustomHeader
          titleText={say('Notifications', 'सूचनाएँ')}
          rightText={say('Clear all', 'सभी हटाएँ')}
          onPressRight={() => {}}
        />
        <CustomHeader
          titleText={say(
            'A long title that needs a second line to be read',
            'एक लंबा शीर्षक जिसे पढ़ने के लिए दूसरी पंक्ति चाहिए',
          )}
          rightIcon="search"
          rightLabel={localize('common.search')}
          onPressRight={() => {}}
        />
      </Specimen>
      <Specimen name="RoundedButton">
        <RoundedButton title={localize('common.continue')} />
        <RoundedButton title={localize('common.continue')} loader />
        <RoundedButton title={localize('common.continue')} disabled />
        <RoundedButton title={say('Outline', 'किनारे वाला बटन')} look="outline" />
        <RoundedButton title={say('Text', 'केवल शब्द')} look="text" />
        <RoundedButton title={say('Delete record', 'रिकॉर्ड हटाएँ')} look="danger" />
        <RoundedButton title={localize('common.share')} left={<Icon name="share" color={colors.white} />} />
      </Specimen>
      <Specimen name="Icon">
        <Row>
          {(Object.keys(shapes) as IconName[]).map((name) => (
            <Icon key={name} name={name} label={name} />
          ))}
        </Row>
      </Specimen>
      <Specimen name="CustomImage">
        <Row>
          <CustomImage image={images['activity-sleep']} />
          <CustomImage image="" placeholder={images.noImage} />
          <CustomImage image="http://localhost:1/no.jpg" name="Ana Roy" style={{ borderRadius: 25 }} />
          <CustomImage image={images.happy_birthday} width={80} ratio={1} />
        </Row>
      </Specimen>
      <Specimen name="TabBar">
        <Tabs count={2} />
        <Tabs count={4} />
        <Tabs count={6} />
      </Specimen>
      <Specimen name="ScreenTitleHeading, SectionHeading">
        <ScreenTitleHeading
          title={say('Create your account', 'अपना खाता बनाएँ')}
          description={say(
            'It takes a minute. You can add your baby next.',
            'बस एक मिनट लगेगा। इसके बाद आप अपने शिशु को जोड़ सकते हैं।',
          )}
        />
        <SectionHeading title={say('Doctor', 'डॉक्टर')} action={say('Change', 'बदलें')} onPress={() => {}} />
        <SectionHeading
          title={say('Timeline', 'टाइमलाइन')}
          text={say('The last seven days', 'पिछले सात दिन')}
          action={say('All', 'सभी')}
          opensList
          onPress={() => {}}
        />
      </Specimen>
      <Specimen name="ActivityPlaceholder">
        <Card>
          <ActivityPlaceholder
            renderCustomImageSection
            activityType="feeding"
            subType="bottle"
            titleText={say('No bottle yet', 'अभी तक कोई बोतल नहीं')}
            subTitleText={say(
              'Log the first one and see how much Mia drinks.',
              'पहली बोतल दर्ज करें और देखें कि मिया कितना पीती है।',
            )}
          />
        </Card>
      </Specimen>
      <Specimen name="Skeleton, TimeLineSkeleton, ListViewSkeleton, Loader">
        <Skeleton bones={[{ width: 120, height: 16 }]} />
        <TimeLineSkeleton />
        <ListViewSkeleton lines={2} height={RfH(54)} />
        <Loader />
      </Specimen>
      <Specimen name="BabyLottieLoader, InPlaceLoader">
        <BabyLottieLoader />
        <View style={{ height: 120 }}>
          <CustomText {...type.body}>{say('Something that is being saved', 'जो अभी सेव हो रहा है')}</CustomText>
          <InPlaceLoader isLoading />
        </View>
      </Specimen>
      <Specimen name="LoadFailed">
        <LoadFailed onRetry={() => {}} />
      </Specimen>
      <Specimen name="ListCardWithRadioButtonComponent">
        {[true, false].map((isSelected) => (
          <ListCardWithRadioButtonComponent
            key={String(isSelected)}
            title={say('Weekly', 'हर हफ़्ते')}
            subTitle={say('On the same day', 'उसी दिन')}
            isSelected={isSelected}
            onPress={() => {}}
          />
        ))}
      </Specimen>
      <Specimen name="CustomRenderHtml">
        <CustomRenderHtml source={HTML} />
      </Specimen>
      <Specimen name="AccordianListView">
        <AccordianListView
          data={[
            {
              question: say('who sees the records?', 'रिकॉर्ड कौन देख सकता है?'),
              answer: say('<p>Only the people you invite.</p>', '<p>केवल वे लोग जिन्हें आप बुलाते हैं।</p>'),
            },
            {
              title: say('Can I use it without a connection?', 'क्या यह बिना इंटरनेट के चलता है?'),
              content: say('<p>Timers go on.</p>', '<p>टाइमर चलते रहते हैं।</p>'),
            },
          ]}
        />
      </Specimen>
      <Specimen name="catchError">
        <View style={{ height: 620 }}>
          <Broken />
        </View>
      </Specimen>
      <Specimen name="VirtualizedList">
        <View style={{ height: 260 }}>
          <VirtualizedList contentContainerStyle={{ paddingBottom: RfH(90) }}>
            {TABS.map((tab) => (
              <CustomText key={tab.id} {...type.page}>
                {localize(tab.title)}
              </CustomText>
            ))}
          </VirtualizedList>
        </View>
      </Specimen>
      <Specimen name="FloatingActionButton">
        <View style={{ height: 90 }}>
          <FloatingActionButton label="Add" onPress={() => {}} />
          <FloatingActionButton label="To the top" icon="arrow-up" placement="left" onPress={() => {}} />
        </View>
      </Specimen>
    </>
  );
}
