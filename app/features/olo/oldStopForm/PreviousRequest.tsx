import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Mark } from '@/components/inputs/Mark';
import { goHome } from '@/components/sheets/goHome';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFormStore } from '@/components/stores/useFormStore';
import { feature, handleRecordUserInteractionForListItem } from '@/core/analytics';
import { getCurrentRouteName, NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useDispatch, useFields } from '@/state/hooks';
import { OloSheetTitle } from '../forms/OloSheetTitle';
import { OloStepButtons } from '../forms/OloStepButtons';
import type { ChannelAction, OloRequest } from '../records';
import { fetchPrevReqAction } from '../state';
import { joinShortly } from './stopForm';

interface ItemProps {
  title: string;
  text: string;
  isChosen: boolean;
  onChoose: () => void;
}

const Item = ({ title, text, isChosen, onChoose }: ItemProps) => (
  <Card role="radio" aria-checked={isChosen} onPress={onChoose} style={styles.item}>
    <Image source={Images.images.oloRequest.fileText} resizeMode="contain" style={styles.icon} />
    <View style={styles.texts}>
      <CText look="strong" textMessage={title} />
      <CText look="hint" textMessage={text} />
    </View>
    <Mark role="radio" isOn={isChosen} />
  </Card>
);

const describe = (actions: ChannelAction[]) => ({
  title: joinShortly(
    actions.map(({ channel }) => channel),
    40,
  ),
  text: [actions.map(({ stopFor }) => `${stopFor ?? '-'} min`), actions.map(({ reason }) => reason)]
    .map((values) => joinShortly(values, 15))
    .join(' | '),
});

/** The first step of a stop request: repeat an earlier one or start a new one. */
export const PreviousRequest = () => {
  const dispatch = useDispatch();
  const storeId = useFormStore(useParams('PreviousRequest').storeId);
  const { prevReqList } = useFields('stopOloState', 'prevReqList');
  // Requests without channels leave nothing to repeat.
  const requests = prevReqList.filter(
    (request) => (request.storeId ?? storeId) === storeId && request.actions?.length,
  );
  const isKnown = requests.length > 0;
  const [place, setPlace] = useState(0);
  const chosen: OloRequest | undefined = requests[place];

  // Loads the requests if the screen was opened without the usual step before.
  useEffect(() => {
    if (!isKnown && storeId) dispatch(fetchPrevReqAction(storeId));
  }, [isKnown, storeId, dispatch]);

  const choose = (index: number) => {
    const name = requests[index]?.requestId ?? getText('newReq');
    handleRecordUserInteractionForListItem(getCurrentRouteName(), String(name), feature.olo);
    setPlace(index);
  };

  const confirm = () => {
    if (!chosen) return navigate(NAVIGATION.NEW_REQUEST, { type: feature.olo, storeId });
    navigate(NAVIGATION.REVIEW_REQUEST, {
      channels: chosen.actions ?? [],
      storeId,
      isPending: true,
    });
  };

  return (
    <ScreenContainerHOC flexValue={0.4}>
      <View style={styles.sheet}>
        <OloSheetTitle title={getText('oloOffReq')} storeId={storeId} />
        <ScrollView contentContainerStyle={styles.list}>
          {isKnown ? (
            <>
              <CText look="subtitle" role="heading" textMessage={getText('prevReq')} />
              {requests.map(({ requestId, actions }, index) => (
                <Item
                  key={requestId}
                  {...describe(actions ?? [])}
                  isChosen={place === index}
                  onChoose={() => choose(index)}
                />
              ))}
              <CText look="label" textMessage={getText('or')} style={styles.or} />
            </>
          ) : null}
          <Item
            title={getText('newReq')}
            text={getText('selChanDur')}
            isChosen={!chosen}
            onChoose={() => choose(requests.length)}
          />
        </ScrollView>
        <OloStepButtons onBack={goHome} nextText={getText('Confirm')} onNext={confirm} />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  list: { gap: 10, paddingHorizontal: 20, paddingBottom: 10 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  icon: { width: fontScaling(22), height: fontScaling(22) },
  texts: { flex: 1, gap: 2 },
  or: { textAlign: 'center' },
});
