/*
 * Shows the request sections that the features declare, in the order of `NAMES`. For a single
 * store they stand below each other; for all stores a header with choices shows one at a time. The
 * same sections are also exported as widgets of their own. A section that isn't declared is left
 * out, and with none at all nothing is drawn.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Guard } from '@/components/Guard';
import { ChoiceHeader } from '@/components/headers/ChoiceHeader';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { findDeclared } from '@/core/feature';
import type { HomeRequestsName, HomeWidgetProps } from '@/core/homeParts';
import { getText } from '@/core/texts';
import { checkShowAllWidget } from '@/state/employee';
import { useAppState } from '@/state/hooks';

const NAMES: HomeRequestsName[] = getCurrentBrand(BRANDS.TIRVANE)
  ? ['olo']
  : ['olo', 'inventory', 'rainMode'];

/**
 * Pairs each section with its name, so that choices, keys and the selection still match when some
 * are left out.
 */
const getSections = () =>
  NAMES.flatMap((name) => {
    const Section = findDeclared('homeRequests', name);
    return Section ? [{ name, Section }] : [];
  });

/** Everything that can be requested for a store; for all stores of an area it is shown in tabs. */
export const RequestsWidget = (props: HomeWidgetProps) => {
  const isAllStores = useAppState((state) => checkShowAllWidget(state.homeState));
  const [selected, setSelected] = useState<HomeRequestsName>('olo');
  const sections = getSections();
  // Falls back to the first section if the selected one isn't declared, for instance when "olo" is
  // missing at the start. It is undefined only for an empty list.
  const shown = sections.find(({ name }) => name === selected) ?? sections[0];
  if (!shown) return null;

  if (!isAllStores) {
    return sections.map(({ name, Section }) => (
      <Guard key={name} {...props}>
        <Section isAllStores={false} {...props} />
      </Guard>
    ));
  }
  // The choices are in the order of `sections`, so the index leads back to a name. The key gives
  // each section a fresh guard when the choice changes.
  return (
    <View>
      <ChoiceHeader
        title="REQUESTS"
        choices={sections.map(({ name }) => getText(name))}
        selected={sections.indexOf(shown)}
        onSelect={(index) => setSelected(sections[index].name)}
      />
      <Guard key={shown.name} {...props}>
        <shown.Section isAllStores {...props} />
      </Guard>
    </View>
  );
};

/** A single section as a widget. */
const asWidget = (name: HomeRequestsName) => (props: HomeWidgetProps) => {
  const isAllStores = useAppState((state) => checkShowAllWidget(state.homeState));
  const Section = findDeclared('homeRequests', name);
  if (!Section) return null;
  return (
    <View>
      {isAllStores ? <ChoiceHeader title={getText(name).toUpperCase()} /> : null}
      <Section isAllStores={isAllStores} {...props} />
    </View>
  );
};

/**
 * Created once at module level: calling `asWidget` during a render would give a new component type
 * each time and lose the section's state.
 */
export const ChannelsWidget = asWidget('olo');
export const DeliveriesWidget = asWidget('rainMode');
