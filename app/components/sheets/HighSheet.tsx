import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { navigateBack } from '@/core/navigation';
import { Sheet } from './Sheet';

interface Props {
  title?: string;
  /** Replaces the title and `aside`. */
  head?: ReactNode;
  /** Replaces the default, which goes back. */
  onClose?: () => void;
  /** The action of the phone's back button, if it differs from `onClose`. */
  onBack?: () => void;
  /** Test identifier of the back arrow. Without it there is none. */
  backID?: string;
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue?: number;
  /** Keeps its height when content replaces a loader. Without it, the sheet grows with the content. */
  keepsHeight?: boolean;
  /** Shown to the right of the title. */
  aside?: ReactNode;
  /** Shown below the content, such as buttons. */
  footer?: ReactNode;
  /** The key of the last part. When it changes, the sheet scrolls to the end. */
  last?: string;
  children: ReactNode;
}

/** A sheet that covers most of the screen by default. */
export const HighSheet = ({
  title = '',
  head,
  onClose = navigateBack,
  onBack,
  backID,
  flexValue = 0.15,
  keepsHeight = false,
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
        style={[styles.body, keepsHeight && styles.fixed]}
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
  fixed: { flexBasis: 0 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  footer: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
