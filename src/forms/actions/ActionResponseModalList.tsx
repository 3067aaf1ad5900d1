/** Shows what outside services answered to a form's buttons. */
export const ActionResponseModalList = () => null;
