import { View } from 'react-native';
import { BulletList, layout, MultiLineInput, Text, TextBolder } from '@/widgets';
import { type IntroScript, talkingPoints } from './introScript';

const LINE_HEIGHT = 22;

const GUIDELINES = [
  'Put your mobile phone on a stand or a table so there is no shaking.',
  'Do it in a room that has good lighting and make sure you face the light.',
  'Make sure there is no source of light, a bulb, lamp or windows behind you.',
  'Be well-groomed and well dressed in the video.',
  'Make sure background of the video is also neat and clean.',
  'Make sure there is no noise in the background.',
  'Speak in a language that is understandable by your target students and parents.',
  'Ensure that your voice in the video is loud and pitch is consistent.',
  'Appear confident, energetic and friendly in the video, however, do not be aggressive or angry.',
];

const LISTED_ACHIEVEMENTS =
  'Talk about the number of students you have taught and what has been the learning outcome. Alos, mention any awards or recognitions that you have received.';

export function WhyCategories() {
  return (
    <>
      <Text variant="body" tone="muted">
        {
          'An Into Video is a critical component of your Brivolo profile. Students watch Intro Video before making a decision to contact you. '
        }
      </Text>
      <Text variant="body" tone="muted">
        {
          'It is important to create  an Into Video specific to category, so you can talk specifics about your course.'
        }
      </Text>
    </>
  );
}

type FieldsProps = { categories: string; script: IntroScript; onChange: (script: IntroScript) => void };

export function ScriptFields({ categories, script, onChange }: FieldsProps) {
  return (
    <>
      <Text variant="body" tone="muted">
        Create a written script of what you want to say. We will show you this script while recording, so that
        you don't have to remember.
      </Text>
      <Text variant="body" tone="muted">
        {'Please write your script such a way that you can say it comfortably within 2 minutes. '}
      </Text>
      {talkingPoints(categories).map(({ field, lines, heading, guidance }, place) => (
        <MultiLineInput
          key={field}
          label={`Part ${place + 1}: ${heading}`}
          placeholder={guidance}
          value={script[field]}
          onChangeText={(typed) => onChange({ ...script, [field]: typed })}
          // A number of lines would be the most that a phone shows, and cut the placeholder.
          textInputStyle={{ minHeight: (lines + 2) * LINE_HEIGHT }}
        />
      ))}
    </>
  );
}

export function TalkingPoints({ categories }: { categories: string }) {
  return (
    <>
      <Text variant="body" tone="muted">
        You have decided to record without a script. Remember to talk about the following:
      </Text>
      {talkingPoints(categories).map(({ field, heading, guidance }, place) => (
        <View key={field} style={layout.lines}>
          <TextBolder variant="body" style={layout.evenFigures}>
            {`${place + 1}. ${heading}`}
          </TextBolder>
          <Text variant="body" tone="muted">
            {field === 'achievements' ? LISTED_ACHIEVEMENTS : guidance}
          </Text>
        </View>
      ))}
    </>
  );
}

export function SetupGuidelines() {
  return (
    <>
      <TextBolder variant="subtitle">Ensure you are ready with the following setup guidelines:</TextBolder>
      <BulletList lines={GUIDELINES} />
    </>
  );
}
