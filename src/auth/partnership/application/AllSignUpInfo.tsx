import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openAutoLoginPage } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { Icon, Theme } from '@/theme';
import { FormFooter, FormPage, RemoteImage, Text, TextBolder, Touchable } from '@/widgets';
import { ConsentButton } from '../../onboarding/ConsentButton';
import { StepTitle } from '../../onboarding/StepTitle';
import { confirmApplication, loadSignUpInfo } from '../api';
import { ApplicationFrame } from './ApplicationFrame';
import { type ChecklistItem, checklistOf, mayContinue } from './checklist';

export function AllSignUpInfo({ params: { fromDashboard } }: ScreenProps<'AllSignUpInfo'>) {
  const { user } = useAccount();
  const loaded = useLoaded(loadSignUpInfo);
  const { data: info = {}, reload: fetchData } = loaded;
  const isInFront = useIsInFront();
  const [confirm, isConfirming] = useSubmitOnce(async () => {
    await confirmApplication();
    if (isInFront()) navigate('BecomePartner', { fromDashboard });
  });

  function actionOf({ page, step }: ChecklistItem) {
    if (page) return () => void openAutoLoginPage(page, { onClose: fetchData });
    return step && (() => navigate(step, { fromDetailScreen: true, refreshScreen: fetchData }));
  }

  return (
    <ApplicationFrame loaded={loaded} fromDashboard={fromDashboard}>
      <FormPage>
        <StepTitle>Let's Ensure we have all the information</StepTitle>
        <Text variant="body" tone="muted" style={styles.centred}>
          Please enter any missing information before continuing.
        </Text>
        <View style={styles.rows}>
          {checklistOf(info, user?.providerId).map((item) => (
            <ItemRow key={item.title} item={item} onPress={actionOf(item)} />
          ))}
        </View>
        <FormFooter>
          <ConsentButton
            label="Continue"
            isActive={mayContinue(info)}
            isSubmitting={isConfirming}
            onPress={confirm}
          />
        </FormFooter>
      </FormPage>
    </ApplicationFrame>
  );
}

function ItemRow({ item, onPress }: { item: ChecklistItem; onPress?: () => void }) {
  const { title, value, picture, isMissing } = item;
  const contents = (
    <>
      <View style={styles.texts}>
        <TextBolder variant="subtitle">{title}</TextBolder>
        {picture ? <RemoteImage source={picture} resizeMode="contain" style={styles.picture} /> : null}
        {value ? (
          <Text variant="body" tone={isMissing ? 'error' : 'muted'}>
            {value}
          </Text>
        ) : null}
      </View>
      {isMissing ? (
        <Icon name="chevron-right" size={22} color={Theme.DARK_TXT_COLOR} />
      ) : (
        <View accessible role="img" aria-label="Done">
          <Icon name="check" size={22} color={Theme.PRIMARY_COLOR} />
        </View>
      )}
    </>
  );
  if (!onPress) return <View style={styles.row}>{contents}</View>;
  return (
    <Touchable feedback="highlight" onPress={onPress} style={styles.row}>
      {contents}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  rows: { marginHorizontal: -Theme.SPACE_XLARGE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_XLARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  texts: { flex: 1, gap: 2 },
  picture: { width: 40, height: 40, borderRadius: 6 },
});
