const MARK = 'tavir.started';

export const isFirstStart = () => {
  const isFirst = !localStorage.getItem(MARK);
  localStorage.setItem(MARK, 'yes');
  return isFirst;
};
