/** The fields of a company's application. An empty record is written as a list, as the backend does. */
export const companyForm = {
  fields: [
    { data_type: 0, diy_type: 'diyfaren', tp_name: '法人代表', placeholder: '请输入姓名' },
    { data_type: 6, diy_type: 'diyshenfenzheng', tp_name: '身份证号', placeholder: '请输入身份证号码' },
    { data_type: 2, diy_type: 'diyrongzi', tp_name: '融资阶段', tp_must: 1, tp_text: ['未融资', '天使轮', 'A轮及以上'] },
    { data_type: 3, diy_type: 'diyfuli', tp_name: '员工福利', tp_text: ['五险一金', '双休', '包住'] },
    { data_type: 1, diy_type: 'diyjianjie', tp_name: '公司简介', tp_must: 0, placeholder: '用几句话介绍公司' },
    { data_type: 5, diy_type: 'diyzhizhao', tp_name: '营业执照', tp_must: 1, tp_max: 2 },
    { data_type: 9, diy_type: 'diychengshi', tp_name: '所在城市' },
  ],
  f_data: { diyrongzi: [], diyfuli: [], diyzhizhao: { images: [] } },
}
