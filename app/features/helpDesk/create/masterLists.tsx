import { goBack } from '@/components/sheets/goBack';
import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import { CreateTicketMasterList } from './CreateTicketMasterList';
import { type Choice, EMPTY } from './ticketForm';
import { MASTER_LISTS, type MasterList, useMasterList } from './useMasterList';

const masterList = (which: keyof typeof MASTER_LISTS) => () => {
  const { field, texts, clears = () => [] }: MasterList = MASTER_LISTS[which];
  const { draft, request, choices } = useMasterList(which);
  const [chosen, choose] = useField(draft, field);

  const confirm = (entry: Choice) => {
    choose(entry);
    for (const other of clears(entry)) draft.set(other, EMPTY[other]);
    goBack();
  };

  return (
    <CreateTicketMasterList
      headerTitleLeft={getText(texts.title)}
      searchPlaceHolder={getText(texts.search)}
      noFilterDataMsg={getText(texts.none)}
      dataList={choices}
      request={request}
      selectedState={chosen}
      onPressConfirm={confirm}
    />
  );
};

export const ZephCategoryList = masterList('zephCategory');
export const AssetCategoryList = masterList('assetCategory');
export const AssetList = masterList('asset');
export const IssueTypeList = masterList('issueType');
export const ComplaintTypeList = masterList('complaintType');
export const ComplaintCategoryList = masterList('complaintCategory');
export const MaterialList = masterList('material');
export const SupplierList = masterList('supplier');
