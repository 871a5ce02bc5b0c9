import { Icon, Theme } from '@/theme';
import {
  BorderButton,
  Button,
  ButtonFullWidth,
  ButtonInMiddle,
  ButtonWithImage,
  CircularButton,
  IconButton,
  IconLink,
  MultiLineButton,
  MultiLineWhiteButton,
  Text,
  WhiteButton,
  WhiteButtonFullWidth,
} from '..';
import { Sample } from './Sample';

export function ButtonSamples() {
  return (
    <>
      <Sample name="Button: ready, submitting, disabled" inRow>
        <Button>Save</Button>
        <Button isSubmitting>Save</Button>
        <Button disabled>Save</Button>
      </Sample>
      <Sample name="ButtonFullWidth, ButtonInMiddle, ButtonWithImage">
        <ButtonFullWidth>Continue</ButtonFullWidth>
        <ButtonInMiddle>Next</ButtonInMiddle>
        <ButtonWithImage label="Call student" image={<Icon name="phone" color={Theme.WHITE_COLOR} />} />
      </Sample>
      <Sample name="WhiteButton, WhiteButtonFullWidth">
        <WhiteButton>Not now</WhiteButton>
        <WhiteButtonFullWidth>
          A long label goes on in a second line instead of being cut off
        </WhiteButtonFullWidth>
      </Sample>
      <Sample name="MultiLineButton, MultiLineWhiteButton">
        <MultiLineButton>
          <Text variant="body" tone="white">
            {'Contact\n12 coins'}
          </Text>
        </MultiLineButton>
        <MultiLineWhiteButton>
          <Text variant="body">{'Archive\nfree of charge'}</Text>
        </MultiLineWhiteButton>
      </Sample>
      <Sample name="BorderButton, CircularButton, IconButton, IconLink" inRow>
        <BorderButton />
        <BorderButton
          label="Decline"
          backgroundColor={Theme.WHITE_COLOR}
          borderColor={Theme.RED_TEXT}
          textColor={Theme.RED_TEXT}
        />
        <CircularButton containerStyle={{ backgroundColor: Theme.PRIMARY_COLOR }}>M</CircularButton>
        <IconButton icon="share" label="Share" />
        <IconButton icon="trash" label="Delete" disabled />
        <IconLink icon="document" onPress={() => undefined}>
          Class Summary
        </IconLink>
      </Sample>
    </>
  );
}
