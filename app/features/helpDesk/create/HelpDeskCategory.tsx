import { HELP_DESK_CAT_TYPE, HELP_DESK_MSDYNAMICS_SUBTYPE } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useRequest } from '@/state/useRequest';
import { fetchHelpDeskCategoryList } from '../state';
import { CreateTicketMasterList } from './CreateTicketMasterList';
import type { HelpDeskCategory as Category } from './records';
import type { Choice } from './ticketForm';
import { toChoices } from './useMasterList';

const MSDYNAMICS_FORMS = new Map<unknown, 'CreateTicketMsdMaintenance' | 'CreateTicketMsdQfs'>([
  [HELP_DESK_MSDYNAMICS_SUBTYPE.MAINTENANCE, NAVIGATION.CREATE_TICKET_MSD_MAINTENANCE],
  [HELP_DESK_MSDYNAMICS_SUBTYPE.QUALITY, NAVIGATION.CREATE_TICKET_MSD_QFS],
]);

/** The route of a category's form; undefined if there is none. */
export const getHelpDeskCategoryScreenName = ({ type, subType }: Category = {}) => {
  if (type === HELP_DESK_CAT_TYPE.ZEPH) return NAVIGATION.CREATE_TICKET_ZEPH;
  return type === HELP_DESK_CAT_TYPE.MSDYNAMICS ? MSDYNAMICS_FORMS.get(subType) : undefined;
};

/** The first step of a ticket. The category decides which form follows and which system gets it. */
export const HelpDeskCategory = () => {
  const { from } = useParams('HelpDeskCategoryList');
  const request = useRequest(
    'helpDeskState',
    'helpDeskCategoryList',
    fetchHelpDeskCategoryList,
    [],
  );

  const openForm = ({ id, name }: Choice) => {
    const form = getHelpDeskCategoryScreenName(
      request.data.find(({ categoryId }) => categoryId === id),
    );
    if (form) navigate(form, { from, categoryLabel: name });
  };

  return (
    <CreateTicketMasterList
      headerTitleLeft={getText('createTicket')}
      headerTitleRight={getText('selectCategory')}
      displayHeaderIcon={false}
      dataList={toChoices(request.data, 'categoryId', 'categoryName')}
      request={request}
      searchPlaceHolder={getText('searchByCategory')}
      noFilterDataMsg={getText('catNotAvail')}
      buttonTitle={getText('Continue')}
      onPressConfirm={openForm}
      highlightSelectedItem
    />
  );
};
