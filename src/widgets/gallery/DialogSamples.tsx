import { useState } from 'react';
import { View } from 'react-native';
import { useTimers } from '@/services/clock';
import { showSnackBarMessage } from '@/services/snackBar';
import { confirm, InfoPopover, NoticeModal, OptionsMenu, PopupCard, RadioGroup, Text, WhiteButton } from '..';
import { Sample } from './Sample';

export function DialogSamples() {
  const timers = useTimers();
  const [open, setOpen] = useState<'notice' | 'card' | 'sheet'>();
  const [orders] = useState([{ label: 'Newest first', checked: true }, { label: 'Nearest first' }]);
  const [archived, setArchived] = useState(0);
  const close = () => setOpen(undefined);

  function archive() {
    setArchived((count) => count + 1);
    return new Promise<void>((done) => timers.after(600, done));
  }
  const askToArchive = () =>
    confirm({
      title: 'Archive this student?',
      answers: [{ label: 'YES', onPress: archive }, { label: 'NO' }],
    });

  return (
    <>
      <Sample name="InfoPopover, OptionsMenu" inRow>
        <InfoPopover
          label="About coins"
          text="Coins come back when a student does not open your reply."
          link={{ label: 'Know more', onPress: close }}
        >
          <Text variant="body">12 coins</Text>
        </InfoPopover>
        <View style={{ flex: 1 }} />
        <OptionsMenu
          options={[
            { label: 'Convert', icon: 'user', onPress: () => setOpen('notice') },
            { label: 'Report an issue', icon: 'flag', disabled: true, onPress: close },
            { label: 'Archive', icon: 'archive', destructive: true, onPress: askToArchive },
          ]}
        />
      </Sample>
      <Sample
        name="NoticeModal, PopupCard, confirm"
        inRow
        reported={archived ? `archived ${archived} time(s)` : undefined}
      >
        <WhiteButton onPress={() => setOpen('notice')}>Notice</WhiteButton>
        <WhiteButton onPress={() => setOpen('card')}>Card</WhiteButton>
        <WhiteButton onPress={() => setOpen('sheet')}>Sheet</WhiteButton>
        <WhiteButton onPress={askToArchive}>Question</WhiteButton>
      </Sample>
      <Sample name="showSnackBarMessage" inRow>
        <WhiteButton onPress={() => showSnackBarMessage('positive', 'Saved')}>Green</WhiteButton>
        <WhiteButton onPress={() => showSnackBarMessage('negetive', 'Not saved')}>Red</WhiteButton>
        <WhiteButton onPress={() => showSnackBarMessage('', 'Copied')}>Dark</WhiteButton>
      </Sample>

      <NoticeModal
        visible={open === 'notice'}
        onClose={close}
        title="Enquiry closed"
        text="The student has found a tutor."
      />
      <PopupCard
        visible={open === 'card'}
        onClose={close}
        title="Send a reminder?"
        buttons={[
          { label: 'Later', outlined: true, onPress: close },
          { label: 'Send', onPress: () => showSnackBarMessage('negetive', 'The reminder was refused') },
        ]}
      >
        <Text>A refusal shows above the card, which stays open.</Text>
      </PopupCard>
      <PopupCard placement="bottom" visible={open === 'sheet'} onClose={close} title="Sort by">
        <RadioGroup radioButtons={orders} onPress={close} />
      </PopupCard>
    </>
  );
}
