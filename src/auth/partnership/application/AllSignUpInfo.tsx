import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { ChecklistRow, FormFooter, FormPage, layout, RemoteImage, Text } from '@/widgets';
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
    if (page) return () => void openUrl(page).then((wasShown) => wasShown && fetchData());
    return step && (() => navigate(step, { fromDetailScreen: true, refreshScreen: fetchData }));
  }

  return (
    <ApplicationFrame loaded={loaded}>
      <FormPage>
        <StepTitle>Let's Ensure we have all the information</StepTitle>
        <Text variant="body" tone="muted" style={layout.centred}>
          Please enter any missing information before continuing.
        </Text>
        <View style={styles.rows}>
          {checklistOf(info, user?.providerId).map((item) => (
            <ChecklistRow
              key={item.title}
              title={item.title}
              status={item.value}
              isMissing={item.isMissing}
              mark={item.isMissing ? 'arrow' : 'tick'}
              onPress={actionOf(item)}
            >
              {item.picture ? (
                <RemoteImage source={item.picture} resizeMode="contain" style={styles.picture} />
              ) : null}
            </ChecklistRow>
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

const styles = StyleSheet.create({
  rows: { marginHorizontal: -Theme.SPACE_XLARGE },
  picture: { width: 40, height: 40, borderRadius: 6 },
});
