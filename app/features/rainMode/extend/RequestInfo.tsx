import { StyleSheet, Text, View } from 'react-native';
import { CText } from '@/components/CText';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images, looks } from '@/core/theme';
import { getSysfailuresInfo } from '../texts';

const Strong = ({ children }: { children: string }) => (
  <Text style={styles.strong}>{children}</Text>
);

const Activated = () => (
  <>
    {getText('reqActiveInfoText1')} <Strong>on </Strong>
    {getText('reqActiveInfoText2').trimStart()}
    <Strong>{getText('reqActiveInfoText3')}</Strong>
    {getText('reqActiveInfoText4')}
  </>
);

const Deactivated = () => (
  <>
    {getText('reqDeactiveInfoText1')}
    <Strong>off </Strong>
    {getText('reqDeactiveInfoText2').trimStart()}
  </>
);

/** Lists the systems that have failed to switch the restrictions on or off. */
export const RequestInfo = () => {
  const { isActivate = true, requestDetails = {} } = useParams('REQUESTINFO');
  return (
    <OutcomeSheet
      flexValue={0.6}
      picture={Images.rainMode.infoIcon}
      title={getText(isActivate ? 'requestPartiallyActivate' : 'requestDeactivatePartially')}
      text={isActivate ? <Activated /> : <Deactivated />}
      onClose={navigateBack}
    >
      <View testID="failedSystems" style={styles.systems}>
        {getSysfailuresInfo(requestDetails, isActivate).map(({ label, status }, index) => (
          <CText key={index} look="body">
            <Strong>{`${label}: `}</Strong>
            {status}
          </CText>
        ))}
      </View>
    </OutcomeSheet>
  );
};

const styles = StyleSheet.create({
  strong: { color: looks.strong.color, fontFamily: looks.strong.fontFamily },
  systems: {
    alignSelf: 'stretch',
    gap: 8,
    minHeight: 50,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
});
