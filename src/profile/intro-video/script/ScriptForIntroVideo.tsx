import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackStep, useCloseScreen } from '@/services/navigation/screenHooks';
import { showToast } from '@/services/showToast';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { Button, FormFooter, FormPage, LinkText, Text, TopBar } from '@/widgets';
import { loadIntroVideos } from '../api';
import { OpenCategoryTicks, requireCategory } from '../CategoryTicks';
import { defaultScript, EMPTY_SCRIPT, type IntroScript, loadStoredScript, partsOf } from './introScript';
import { ScriptFields, SetupGuidelines, TalkingPoints, WhyCategories } from './wizardSteps';

/** Four steps that prepare a recording: categories, whether to write a script, the script, the room. */
export function ScriptForIntroVideo({ params }: ScreenProps<'ScriptForIntroVideo'>) {
  const { selectedCategories = [], isEditVideo = false, oldVideoId, ...given } = params;
  const close = useCloseScreen();
  const loaded = useLoaded(loadIntroVideos);
  const stored = useLoaded(loadStoredScript).data;
  const [step, setStep] = useState(isEditVideo ? 2 : 1);
  const [chosenIds, setChosenIds] = useState(selectedCategories);
  const [writesScript, setWritesScript] = useState(false);
  const [edited, setEdited] = useState<IntroScript>();
  const script = edited ?? stored ?? EMPTY_SCRIPT;
  const isWriting = step === 3 && writesScript;
  const ticked = (loaded.data?.categoryList ?? []).filter(({ id }) => chosenIds.includes(id));
  const categories = ticked.map(({ topicName }) => topicName).join(', ') || (given.categories ?? '');

  // With every letter: the phone may close the app while the provider looks something up in another one.
  function write(changed: IntroScript) {
    setEdited(changed);
    inBackground(StorageUtils.saveIntroScript(changed), 'Storing the script');
  }

  function goBack() {
    if (step === 1) close();
    else setStep(step - 1);
  }
  useBackStep(step > 1 && goBack);

  function goOn() {
    if (step === 1 && !requireCategory(chosenIds)) return;
    if (isWriting && partsOf(script).includes('')) return showToast('Please enter all fields');
    setStep(step + 1);
  }

  function decide(writes: boolean) {
    setWritesScript(writes);
    setStep(3);
  }

  const begin = () =>
    navigate('RecordIntroVideo', {
      showScriptsInput: writesScript,
      scriptText: writesScript ? partsOf(script).join('') : defaultScript(categories),
      scriptObject: script,
      selectedCategories: chosenIds,
      isEditVideo,
      oldVideoId,
    });

  const scriptTitle = writesScript ? 'Create a script' : 'Record without a script';
  const titles = ['Select Categories', 'Prepare for Recording', scriptTitle, 'Setup the Environment'];
  return (
    <>
      <TopBar title={titles[step - 1]} onBack={goBack} />
      <FormPage key={step}>
        {step === 1 && <WhyCategories />}
        {step === 1 && <OpenCategoryTicks loaded={loaded} chosenIds={chosenIds} onChange={setChosenIds} />}
        {step === 2 && (
          <>
            <Text variant="lead">
              We recommend that you create a script first . We will prompt you with the script while you are
              recording, so you don't have to remember.
            </Text>
            <Button onPress={() => decide(true)}>Create a script</Button>
            <View style={styles.centred}>
              <LinkText onPress={() => decide(false)}>Record without a script</LinkText>
            </View>
          </>
        )}
        {isWriting && <ScriptFields categories={categories} script={script} onChange={write} />}
        {step === 3 && !writesScript && <TalkingPoints categories={categories} />}
        {step === 4 && <SetupGuidelines />}
        {step !== 2 && (
          <FormFooter>
            <Button onPress={step === 4 ? begin : goOn}>{step === 4 ? "Let's Begin" : 'Continue'}</Button>
          </FormFooter>
        )}
      </FormPage>
    </>
  );
}

const styles = StyleSheet.create({ centred: { flexDirection: 'row', justifyContent: 'center' } });
