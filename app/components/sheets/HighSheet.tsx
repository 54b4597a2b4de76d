import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { navigateBack } from '@/core/navigation';
import { Sheet } from './Sheet';

interface Props {
  title?: string;
  /** In place of the title and what stands beside it. */
  head?: ReactNode;
  /** Goes back if unset. */
  onClose?: () => void;
  /** What the phone's back button does, where that is something else. */
  onBack?: () => void;
  /** Test identifier of an arrow that leads back, where there is one. */
  backID?: string;
  /** The height left above the sheet, in sheets. */
  flexValue?: number;
  /** At the right of the title. */
  aside?: ReactNode;
  /** What can be done, at the foot. */
  footer?: ReactNode;
  /** Names what stands last: when another thing does, people are taken there. */
  last?: string;
  children: ReactNode;
}

/** A sheet about one thing, high unless told otherwise. */
export const HighSheet = ({
  title = '',
  head,
  onClose = navigateBack,
  onBack,
  backID,
  flexValue = 0.15,
  aside,
  footer,
  last,
  children,
}: Props) => {
  const body = useRef<ScrollView>(null);
  const seen = useRef(last);
  const showLast = () => {
    if (seen.current !== last) body.current?.scrollToEnd();
    seen.current = last;
  };
  return (
    <Sheet flexValue={flexValue} onClose={onClose} onBack={onBack}>
      {head ?? (
        <View style={styles.head}>
          {backID ? (
            <BackTitle testID={backID} title={title} look="title" style={styles.title} />
          ) : (
            <CText look="title" role="heading" textMessage={title} style={styles.title} />
          )}
          {aside}
        </View>
      )}
      <ScrollView
        ref={body}
        onContentSizeChange={showLast}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      {footer ? <View style={styles.footer}>{footer}</View> : null}
    </Sheet>
  );
};

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    marginTop: 12,
    paddingHorizontal: 20,
  },
  title: { flex: 1 },
  body: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  footer: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
