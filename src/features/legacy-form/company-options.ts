import type { CompanyInfo } from '@/api/legacy/forms'

/** What a company says of itself by choosing, each under its key of the application. */
export const companyOptions = [
  { key: 'companyscale', label: '公司规模', options: ['1-49人', '50-99人', '100-499人', '500-999人', '1000人以上'] },
  {
    key: 'companykind',
    label: '公司性质',
    options: ['私营', '个体户', '国有', '股份制', '外资独办/办事处', '中外合资/合作', '上市公司', '事业单位', '政府机关', '非盈利机构'],
  },
  {
    key: 'companyindustry',
    label: '公司行业',
    options: [
      'it|通信|电子|互联网',
      '服务员',
      '商业服务',
      '生产|加工|制造',
      '金融业',
      '房地产|建筑业',
      '贸易|批发|零售|租聘业',
      '文体教育|工艺美术',
      '交通|运输|物流|仓储',
      '文化|传媒|娱乐|体育',
      '农|林|牧|渔|其他',
      '能源|矿产|环保',
      '政府|非盈利机构',
    ],
  },
] satisfies { key: keyof CompanyInfo, label: string, options: string[] }[]
