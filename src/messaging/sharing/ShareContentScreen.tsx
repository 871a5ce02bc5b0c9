import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { requestFilesPermission } from '@/platform/permissions';
import { useSearch } from '@/services/hooks/useSearch';
import type { ScreenProps } from '@/services/navigation/routes';
import { Icon, Theme } from '@/theme';
import { BackButton, Button, layout, SpinnerWithLabel, TextBolder } from '@/widgets';
import { AttachmentPreview } from '../attachments/AttachmentPreview';
import { NotSentNotice } from '../attachments/NotSentNotice';
import { SendingDialog } from '../attachments/SendingDialog';
import { ChosenBar } from '../stored-files/ChosenBar';
import { SearchHeader } from '../threads/SearchHeader';
import { RecipientList } from './RecipientList';
import { chosenNames } from './shareRules';
import { useSharing } from './useSharing';

const SEARCH_DELAY = 100;

/** Sends what another app has shared to students and groups. */
export function ShareContentScreen({ params: { files = [] } }: ScreenProps<'ShareContentScreen'>) {
  const sharing = useSharing(files);
  const { isMediaFile, chosen, setChosen, close } = sharing;
  const search = useSearch(SEARCH_DELAY);
  const [showsPreview, setShowsPreview] = useState(false);
  useEffect(() => void requestFilesPermission(), []);
  const notice = <NotSentNotice notSent={sharing.notSent} />;

  return (
    <AboveKeyboard style={layout.screen}>
      {showsPreview ? (
        <>
          <AttachmentPreview
            contentObjectList={sharing.files}
            onRemoveAttachment={sharing.removeFile}
            removeAllFiles={close}
            onSendClick={sharing.send}
          />
          {notice}
        </>
      ) : (
        <>
          <SearchHeader {...search.header} placeholder="Search for student name">
            <BackButton onPress={close} />
            <TextBolder role="heading" variant="subtitle">
              Share to...
            </TextBolder>
          </SearchHeader>
          <View style={layout.fill}>
            {search.isTyping ? (
              <SpinnerWithLabel />
            ) : (
              <RecipientList
                key={search.round}
                query={search.query}
                loadsMore={!search.header.isOpen}
                chosen={chosen}
                onChange={setChosen}
              />
            )}
            <ChosenBar
              isEmpty={chosen.length === 0}
              icon={<Icon name="arrow-right" size={18} color={Theme.MEDIUM_TXT_COLOR} />}
              summary={chosenNames(chosen)}
            >
              <Button onPress={() => (isMediaFile ? setShowsPreview(true) : sharing.send(false))}>
                {isMediaFile ? 'Next' : 'Send'}
              </Button>
            </ChosenBar>
          </View>
          {notice}
        </>
      )}
      {sharing.isSending ? (
        <SendingDialog
          title={isMediaFile ? 'Sending Attachment' : 'Sending Message'}
          percent={isMediaFile ? sharing.percent : undefined}
          barWidth={250}
          onClose={close}
        />
      ) : null}
    </AboveKeyboard>
  );
}
