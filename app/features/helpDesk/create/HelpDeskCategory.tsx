import { HELP_DESK_CAT_TYPE, HELP_DESK_MSDYNAMICS_SUBTYPE } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchHelpDeskCategoryList, setHelpDeskCategory } from '../state';
import { CreateTicketMasterList } from './CreateTicketMasterList';
import type { HelpDeskCategory as Category } from './records';
import type { Choice } from './ticketForm';
import { toChoices } from './useMasterList';

const MSDYNAMICS_FORMS = new Map<unknown, 'CreateTicketMsdMaintenance' | 'CreateTicketMsdQfs'>([
  [HELP_DESK_MSDYNAMICS_SUBTYPE.MAINTENANCE, NAVIGATION.CREATE_TICKET_MSD_MAINTENANCE],
  [HELP_DESK_MSDYNAMICS_SUBTYPE.QUALITY, NAVIGATION.CREATE_TICKET_MSD_QFS],
]);

/** The form for tickets of a category, if there is one. */
export const getHelpDeskCategoryScreenName = ({ type, subType }: Category = {}) => {
  if (type === HELP_DESK_CAT_TYPE.ZEPH) return NAVIGATION.CREATE_TICKET_ZEPH;
  return type === HELP_DESK_CAT_TYPE.MSDYNAMICS ? MSDYNAMICS_FORMS.get(subType) : undefined;
};

const toChoice = (category: Category) => toChoices([category], 'categoryId', 'categoryName')[0];

/** Where each ticket begins: what it is about decides who gets it, and what is asked for. */
export const HelpDeskCategory = () => {
  const { from } = useParams('HelpDeskCategoryList');
  const dispatch = useDispatch();
  const { selectedHelpDeskCategory } = useFields('helpDeskState', 'selectedHelpDeskCategory');
  const request = useRequest(
    'helpDeskState',
    'helpDeskCategoryList',
    fetchHelpDeskCategoryList,
    [],
  );

  const openForm = ({ id, name }: Choice) => {
    const category = request.data.find(({ categoryId }) => categoryId === id);
    dispatch(setHelpDeskCategory(category ?? {}));
    const form = getHelpDeskCategoryScreenName(category);
    if (form) navigate(form, { from, categoryLabel: name });
  };

  return (
    <CreateTicketMasterList
      headerTitleLeft={getText('createTicket')}
      headerTitleRight={getText('selectCategory')}
      displayHeaderIcon={false}
      dataList={toChoices(request.data, 'categoryId', 'categoryName')}
      request={request}
      selectedState={toChoice(selectedHelpDeskCategory)}
      searchPlaceHolder={getText('searchByCategory')}
      noFilterDataMsg={getText('catNotAvail')}
      buttonTitle={getText('Continue')}
      onPressConfirm={openForm}
      highlightSelectedItem
    />
  );
};
