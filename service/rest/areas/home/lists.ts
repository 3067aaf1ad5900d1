import type {TenantCall} from '../../calls';

/** A page of a list, as the body of the call asks for it. */
export const pageOf = <Item>({body}: TenantCall, items: Item[]) => {
  const size = Number(body.PageSize ?? 25);
  const start = (Number(body.PageNumber ?? 1) - 1) * size;
  return items.slice(start, start + size);
};

/** Whether one of the texts holds what the body of the call searches for. */
export const isSearched = ({body}: TenantCall, ...texts: (string | undefined)[]) => {
  const search = String(body.Filtering?.SearchQuery ?? '')
    .trim()
    .toLowerCase();
  return texts.some(text => text?.toLowerCase().includes(search));
};
