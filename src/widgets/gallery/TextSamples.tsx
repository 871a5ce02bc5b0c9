import { getImageUrl } from '@/services/network/mediaAddresses';
import { Palette, Pictures } from '@/theme';
import {
  Badge,
  LinkText,
  PersonAvatar,
  RemoteImage,
  RoundedCheckBox,
  SafeHtml,
  Text,
  TextBigBolder,
  TextBold,
  TextBolder,
} from '..';
import { Sample } from './Sample';

const MARKUP = `<p>Reply <b>within an hour</b> &amp; be <i>specific</i>. <a href="https://example.com">Read more</a></p>
<ol><li>Greet the student</li><li>Offer a demo</li></ol><script>alert('never')</script>`;

const pictureMarkup = (name: string) => `<p>${name}:\n<img src="${getImageUrl(name)}" alt="${name}"></p>`;

export function TextSamples() {
  return (
    <>
      <Sample name="TextBigBolder, TextBolder, TextBold, Text">
        <TextBigBolder>Students are looking for you</TextBigBolder>
        <TextBolder>Class 10 Tuition</TextBolder>
        <TextBold>At the student's home</TextBold>
        <Text>
          Your profile is seen by more students once it is complete. <LinkText inline>Learn how</LinkText>
        </Text>
      </Sample>
      <Sample name="LinkText" inRow>
        <LinkText>Resend code</LinkText>
        <LinkText disabled>Resend in 30 s</LinkText>
      </Sample>
      <Sample name="SafeHtml">
        <SafeHtml html={MARKUP} />
        <SafeHtml
          html="Anand &amp; Ananya, highlighted and cut to one line however long the text grows"
          highlight="an"
          numberOfLines={1}
        />
      </Sample>
      <Sample name="SafeHtml with showImages: a large, a small and a missing picture">
        <SafeHtml showImages html={['interstitial', 'enquiry', 'missing'].map(pictureMarkup).join('\n')} />
      </Sample>
      <Sample name="PersonAvatar" inRow>
        <PersonAvatar name="Meera" imageUrl={Palette.avatars[3]} />
        <PersonAvatar name="Kabir" colorId={12} />
        <PersonAvatar />
        <PersonAvatar isBatch imageUrl={Palette.avatars[7]} />
        <PersonAvatar name="Rohan" size={56} colorId={10} />
      </Sample>
      <Sample name="RemoteImage: present, missing" inRow>
        <RemoteImage source={Pictures.brivolo_mark} label="Brivolo" style={thumbnail} />
        <RemoteImage source={undefined} style={thumbnail} />
      </Sample>
      <Sample name="Badge, RoundedCheckBox" inRow>
        <Badge count={3} />
        <Badge count={240} />
        <RoundedCheckBox isActive />
        <RoundedCheckBox />
      </Sample>
    </>
  );
}

const thumbnail = { width: 64, height: 64 };
