import { useState } from 'react';
import { View } from 'react-native';
import { Pictures } from '@/theme';
import {
  BottomPopup,
  Card,
  CardSection,
  CardWithView,
  Divider,
  DoneMark,
  EmptyState,
  Header,
  LoadFrame,
  LoadingGifPlaceholder,
  type LoadStatus,
  MySnackBar,
  PillTabBar,
  Spinner,
  SpinnerWithLabel,
  StepsView,
  Text,
  TopBar,
} from '..';
import { Sample } from './Sample';

export function StatusSamples() {
  const [status, setStatus] = useState<LoadStatus>('failed');
  return (
    <>
      <Sample name="Spinner, SpinnerWithLabel, LoadingGifPlaceholder" inRow>
        <Spinner />
        <SpinnerWithLabel label="Please wait" />
        <LoadingGifPlaceholder width={90} />
      </Sample>
      <Sample name="DoneMark" inRow>
        <DoneMark>Payment request sent</DoneMark>
        <DoneMark failed>Not joined</DoneMark>
      </Sample>
      <Sample name="LoadFrame">
        <LoadFrame
          status={status}
          label="Loading enquiries"
          onRetry={() => setStatus('loading')}
          wayOut={{ label: 'Go back', onPress: () => setStatus('ready') }}
        >
          <Text>Ready</Text>
        </LoadFrame>
      </Sample>
      <Sample name="EmptyState">
        <EmptyState
          picture={Pictures.empty_white_box}
          title="No enquiries yet"
          text="New ones appear here."
        />
      </Sample>
    </>
  );
}

const routes = ['Schedule', 'Content', 'Info'].map((name) => ({ key: name, name }));

export function FrameSamples() {
  const [tab, setTab] = useState('Schedule');
  return (
    <>
      <Sample name="Header, Card, CardWithView, CardSection, Divider">
        <Header headerText="Students" />
        <Card>
          <Text>A card that can be pressed</Text>
        </Card>
        <CardWithView>
          <Text>A card that cannot</Text>
        </CardWithView>
        <CardSection>
          <Text>A row</Text>
        </CardSection>
        <Divider />
      </Sample>
      <Sample name="TopBar">
        <TopBar title="Class Conducted" wasConducted onClose={() => undefined} />
      </Sample>
      <Sample name="PillTabBar">
        <PillTabBar
          state={{ routes, index: routes.findIndex((route) => route.name === tab) }}
          navigation={{ emit: () => ({ defaultPrevented: false }), navigate: setTab }}
        />
      </Sample>
      <Sample name="StepsView">
        <StepsView activeStep={2} />
      </Sample>
      <Sample name="MySnackBar">
        <View style={{ height: 150 }}>
          <MySnackBar position="top" message="Code sent" />
          <MySnackBar messageType="negative" message="Wrong password" actionText="Reset" />
        </View>
      </Sample>
      <Sample name="BottomPopup">
        <BottomPopup numberOfDayLeft={5} date="31 Dec 2026" />
      </Sample>
    </>
  );
}
