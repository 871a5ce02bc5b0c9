import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { useTimers } from '@/services/clock';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Fonts, Icon, type IconName, Palette, TextVariants, Theme, veil } from '@/theme';
import { Button, RemoteImage, TextBolder, WhiteButton } from '@/widgets';
import { DarkEdges } from '@/widgets/frames/screenEdges';
import { Logo } from '../Logo';
import { Carousel } from './Carousel';

const PICTURE_SHAPE = 844 / 390;
const EMPTY_TOP = 0.105;
/** The widest picture, as a share of the screen's height: the drawing of a wider one would lie under the words. */
const GREATEST_WIDTH = 0.62;
const BUTTONS_ROOM = 96;
/** How long the pictures have the connection to themselves. */
const PICTURES_FIRST = 800;

/** The welcome screen. */
export function HomeScreen() {
  const isFocused = useIsFocused();
  const timers = useTimers();
  useEffect(() => timers.after(PICTURES_FIRST, () => NavigationService.preload('Login')), [timers]);
  return (
    <View style={styles.page}>
      {isFocused ? <DarkEdges color={Palette.welcomeGround} /> : null}
      <Carousel dotsStyle={styles.dots}>
        <Slide picture="homescreen1" texts={['For Tutors', 'Connect with new Students']}>
          <Logo isOnDark />
          <View style={styles.rule} />
        </Slide>
        <Slide picture="homescreen2" texts={['Respond to enquiries delivered to you']}>
          <SlideIcon name="mail" />
        </Slide>
        <Slide picture="homescreen3" texts={['Get Hired and grow your Earnings']}>
          <SlideIcon name="wallet" />
        </Slide>
      </Carousel>
      <View style={styles.buttons}>
        <WhiteButton
          onPress={() => navigate('Login')}
          containerStyle={[styles.button, styles.outline]}
          buttonTextStyle={styles.buttonText}
        >
          LOG IN
        </WhiteButton>
        <Button
          onPress={() => navigate('SignUp')}
          containerStyle={styles.button}
          textStyleProp={styles.buttonText}
        >
          SIGN UP
        </Button>
      </View>
    </View>
  );
}

function Slide({ picture, texts, children }: { picture: string; texts: string[]; children: ReactNode }) {
  const screen = useScreenSize();
  const width = Math.min(screen.width, screen.height * GREATEST_WIDTH);
  const height = Math.max(screen.height, width * PICTURE_SHAPE);
  // Centred like any cover, but a short screen loses only the empty part above the drawing.
  const top = Math.max((screen.height - height) / 2, -height * EMPTY_TOP);
  return (
    <View style={styles.page}>
      <RemoteImage
        source={getImageUrl(picture)}
        placeholder={null}
        resizeMode="cover"
        style={[styles.picture, { top, width, height }]}
      />
      <View style={styles.words}>
        {children}
        {texts.map((text) => (
          <TextBolder key={text} role="heading" variant="title" tone="white" style={styles.text}>
            {text}
          </TextBolder>
        ))}
      </View>
    </View>
  );
}

function SlideIcon({ name }: { name: IconName }) {
  return (
    <View style={styles.disc}>
      <Icon name={name} size={30} color={Theme.WHITE_COLOR} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The pictures' own ground, so that one that is late or missing leaves the slide whole.
  page: { flex: 1, justifyContent: 'flex-end', backgroundColor: Palette.welcomeGround },
  picture: { position: 'absolute', alignSelf: 'center' },
  // Starts under the drawing, and grows upwards only when large letters need the room.
  words: {
    minHeight: '39%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingBottom: BUTTONS_ROOM + 18,
  },
  rule: { width: 40, height: 2, marginVertical: 12, borderRadius: 1, backgroundColor: Theme.WHITE_COLOR },
  disc: {
    marginBottom: 14,
    padding: 14,
    borderRadius: 999,
    backgroundColor: veil(0.12),
  },
  text: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  dots: { right: 0, bottom: BUTTONS_ROOM - 22 },
  buttons: { position: 'absolute', left: 20, right: 20, bottom: 24, flexDirection: 'row', gap: 8 },
  button: { flex: 1, minHeight: 50, paddingHorizontal: 4 },
  outline: { borderColor: Theme.WHITE_COLOR },
  buttonText: {
    ...TextVariants.lead,
    fontFamily: Fonts.medium,
    letterSpacing: 0.5,
    color: Theme.WHITE_COLOR,
  },
});
