import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { tellFeatures } from '@/core/feature';
import { getCurrentRouteName } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { ViewMissing } from '@/core/views';
import { reportCrash } from '@/platform/reportCrash';
import { distrustAnswers, forgetAnswers, forgetChoices } from '@/state/answers';
import { useWhenOnline } from '@/state/useWhenOnline';

interface Props {
  children: ReactNode;
  /** What the error message replaces. */
  of?: 'card' | 'page' | 'sheet';
  /** Leaves the screen. Needed where the message replaces the usual way back. */
  onLeave?: () => void;
  /** Retries with the screen's own refresh; `refreshes` counts those. */
  refresh?: () => void;
  refreshes?: number;
}

/** The usual cause is an answer that can't be drawn, so everything is fetched again. */
const startAfresh = (forget: typeof forgetChoices) => {
  // Offline the other screens would lose their data.
  if (!getStore().getState().connectivityReducer.isConnected) return;
  getStore().dispatch(forget());
  const employeeId = getLoggedInEmpId();
  if (employeeId) tellFeatures('whenSignedIn', employeeId);
  tellFeatures('atReturn');
};

/** Code that a dead network has kept away is loaded once the phone is online again. */
const RetryOnline = ({ retry }: { retry: () => void }) => {
  useWhenOnline(true, retry);
  return null;
};

/** An error boundary: whatever fails to render shows a message in its own place. */
export class Guard extends Component<Props, { hasFailed: boolean; isMissing: boolean }> {
  static getDerivedStateFromError = (error: unknown) => ({
    hasFailed: true,
    isMissing: error instanceof ViewMissing,
  });

  state = { hasFailed: false, isMissing: false };
  /** What the last retry has dropped. Reset once something was rendered. */
  dropped: typeof forgetChoices | undefined;

  componentDidCatch(error: unknown) {
    if (this.state.isMissing) return;
    reportCrash(error, `Drawing ${getCurrentRouteName()}`);
    distrustAnswers();
    // Dropping the answers didn't help, so a choice must be the cause.
    if (this.dropped === forgetAnswers) this.drawAgain(forgetChoices);
  }

  componentDidUpdate({ refreshes }: Props) {
    if (!this.state.hasFailed) this.dropped = undefined;
    else if (refreshes !== this.props.refreshes) this.drawAgain();
  }

  drawAgain = (forget: typeof forgetChoices = forgetAnswers) => {
    this.dropped = forget;
    if (!this.state.isMissing) startAfresh(forget);
    this.setState({ hasFailed: false });
  };

  render() {
    const { children, of = 'card', onLeave, refresh = () => this.drawAgain() } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <View testID="guard" role="alert" style={styles[of]}>
        <View style={[styles.message, of === 'sheet' && styles.atEdge]}>
          <CText look="subtitle" textMessage={getText('somethingWentWrong')} />
          {this.state.isMissing ? <RetryOnline retry={this.drawAgain} /> : null}
          <View style={styles.buttons}>
            {onLeave ? (
              <CButton
                testID="guardLeaveBtn"
                isOutLined
                isOfflineModeEnabled
                buttonText={getText('GoBack')}
                onButtonClick={onLeave}
                buttonStyle={styles.button}
              />
            ) : null}
            <CButton
              testID="guardRetryBtn"
              isOfflineModeEnabled
              buttonText={getText('Retry')}
              onButtonClick={refresh}
              buttonStyle={styles.button}
            />
          </View>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16 },
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
  sheet: { flex: 1, justifyContent: 'flex-end' },
  message: {
    alignItems: 'center',
    gap: 16,
    padding: 20,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  atEdge: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { width: 130, height: 44 },
});
