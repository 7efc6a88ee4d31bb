/** In the order of `job_status`, which counts from 1. */
export const jobStates = ['离职-随时到岗', '在职-月内到岗', '在职-考虑机会', '在职-暂不考虑']

/** Empty for a status that is none of the four. */
export const jobStateText = (status: unknown) => jobStates[parseInt(String(status)) - 1] ?? ''

export const degrees = ['初中及以下', '中专/技校', '高中', '大专', '本科', '硕士', '博士']
export const degreesOrAny = ['不限', ...degrees]
