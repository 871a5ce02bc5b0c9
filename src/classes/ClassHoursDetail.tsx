import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openCalendarTab } from '@/calendar';
import { openDirectLink } from '@/services/links/InAppBrowser';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { getVideoUrl } from '@/services/network/mediaAddresses';
import { settings } from '@/services/settings';
import { Icon, Theme } from '@/theme';
import {
  AnchoredPopover,
  BulletList,
  Button,
  IconButton,
  IconLink,
  LinkText,
  layout,
  Text,
  TextBolder,
} from '@/widgets';

const BENEFITS = [
  'The hours you teach on Brivolo LIVE are shown on your profile, where they build credibility and bring you more Students. Only the hours of Students who paid their fees through Brivolo are counted.',
  'Your ranking on Brivolo rises with the hours you teach, so teach all your online Students on Brivolo LIVE.',
];

const HELP_PAGES = {
  'Attend Webinar on Brivolo LIVE': settings.WEBINAR_HELP_LINK,
  'Teaching your first online class on Brivolo LIVE': settings.FIRST_ONLINE_CLASS,
  'Collecting payments from Students': settings.REQUEST_FEE_CLASS,
  'Sharing notes with Students and giving online tests': settings.UPLOAD_NOTES_STUDENTS,
  'Complete Guide to Brivolo LIVE': settings.GUIDE_BRIVOLO_LIVE,
};

const watchVideo = () => openDirectLink(getVideoUrl('howBrivoloWorks/hoursTaughtPage.mp4'));

export function ClassHoursDetail({ params }: ScreenProps<'ClassHoursDetail'>) {
  const close = useCloseScreen();
  return (
    <ScrollView style={layout.screen} contentContainerStyle={styles.page}>
      <View style={styles.top}>
        <View
          accessible
          role="heading"
          aria-label="Brivolo LIVE Usage"
          style={[layout.wrappingRow, styles.title]}
        >
          <TextBolder variant="headline">Brivolo</TextBolder>
          <View style={styles.badge}>
            <TextBolder variant="caption" tone="white">
              LIVE
            </TextBolder>
            <Icon name="play-filled" size={12} color={Theme.WHITE_COLOR} />
          </View>
          <Text variant="headline">Usage</Text>
        </View>
        <HoursTaught {...params} />
      </View>
      <IconButton icon="close" label="Close" onPress={close} style={styles.close} />
      <View style={layout.lines}>
        <Heading>Use High Quality Tools for FREE to teach Online Classes</Heading>
        <Text variant="body" tone="muted">
          Brivolo LIVE is a set of free tools for teaching online classes, both to Students you find on
          Brivolo and to Students from other sources. It gives you easy class scheduling, class recordings and
          auto-attendance. Your Students see the class schedule and all class material in the Brivolo app for
          learners. To learn more,
        </Text>
        <IconLink icon="play-circle" onPress={watchVideo}>
          Watch this Video.
        </IconLink>
      </View>
      <View style={layout.lines}>
        <Heading>More Hours, More Benefits</Heading>
        <BulletList lines={BENEFITS} tone="muted" />
      </View>
      <Button onPress={openCalendarTab}>
        {(params.hours ?? 0) >= 1 ? 'Schedule your Class' : 'Schedule your first Class'}
      </Button>
      <View>
        <Heading>Learn about Brivolo LIVE Platform</Heading>
        {Object.entries(HELP_PAGES).map(([label, address]) => (
          <View key={label} style={[layout.row, styles.helpPage]}>
            <Icon name="circle-filled" size={6} color={Theme.LIGHT_TXT_COLOR} />
            <View style={layout.fill}>
              <LinkText onPress={() => openDirectLink(address)}>{label}</LinkText>
            </View>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

function HoursTaught(figures: RouteParams['ClassHoursDetail']) {
  const { hours } = figures;
  const icon = useRef<View>(null);
  const [explains, setExplains] = useState(false);
  const question = 'How is "Hours Taught" Calculated?';
  const unit = (hours ?? 0) > 1 ? ' hrs' : (hours ?? 0) > 0 ? ' hr' : '';
  const totals = {
    'Total Classes:': figures.totalClassesTaken,
    'Total Students:': figures.totalStudentsTaught,
    'Total Student Time:': `${hours ?? ''}${unit}`,
  };
  return (
    <View style={styles.figures}>
      <View style={styles.figureTitle}>
        <TextBolder variant="subtitle">Paid Hours Taught</TextBolder>
        <IconButton ref={icon} icon="question" size={18} label={question} onPress={() => setExplains(true)} />
      </View>
      <TextBolder style={styles.figure}>{figures.completedPaidTaughtHours}</TextBolder>
      <Text variant="body" tone="muted">
        (Total {hours} hours taught)
      </Text>
      <AnchoredPopover anchor={icon} label={question} visible={explains} onClose={() => setExplains(false)}>
        <View style={styles.explanation}>
          <Heading>{question}</Heading>
          <Text variant="note">
            If 2 Students attend your class, one for 40 minutes and the other for 45 minutes, the total
            Student Time of that class is 85 minutes. Student Time is added up across your classes and rounded
            to the nearest hour. The result is your Hours Taught.
          </Text>
          <Heading>Note that:</Heading>
          <BulletList
            variant="note"
            lines={[
              'The amount of time you are present in the class is not counted.',
              'Time spent by Students for Demo Classes is not counted.',
            ]}
          />
          <Heading>More details of your classes:</Heading>
          {Object.entries(totals).map(([label, value]) => (
            <Text key={label} variant="note">
              <TextBolder variant="note">{label}</TextBolder> {value}
            </Text>
          ))}
        </View>
      </AnchoredPopover>
    </View>
  );
}

function Heading({ children }: { children: string }) {
  return (
    <TextBolder role="heading" variant="subtitle">
      {children}
    </TextBolder>
  );
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE },
  close: { position: 'absolute', top: Theme.SPACE_SMALL, right: Theme.SPACE_SMALL },
  top: { alignItems: 'center', gap: Theme.SPACE_XLARGE },
  // Clear of the cross.
  title: { justifyContent: 'center', marginHorizontal: 32 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 6,
    borderRadius: Theme.BORDER_RADIUS,
    backgroundColor: Theme.NEGETIVE_COLOR,
  },
  figures: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingBottom: Theme.SPACE_XLARGE,
    borderRadius: 12,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  figureTitle: { flexDirection: 'row', alignItems: 'center', paddingLeft: 44 },
  figure: { fontSize: 30 },
  explanation: { gap: Theme.SPACE_SMALL, padding: Theme.SPACE_XLARGE },
  helpPage: { paddingLeft: Theme.SPACE_MEDIUM },
});
