/**
 * Writes src/utils/regions.json, the app's table of provinces, cities and districts, from the national list of the
 * end of 2008. The app has forms of its own for some names, and a few rows that the list lacks; both stand here.
 *
 *   node scripts/regions.mjs
 */
import { readFileSync, writeFileSync } from 'node:fs'

const list = Object.entries(JSON.parse(readFileSync('node_modules/gb2260/lib/200812.json', 'utf8')))
const below = (code, digits) => list.filter(([other]) =>
  other !== code && other.startsWith(code.slice(0, digits)) && other.endsWith('0'.repeat(4 - digits)))

const provinceNames = { 西藏自治区: '西藏区', 宁夏回族自治区: '宁夏区', 新疆维吾尔自治区: '新疆区' }
const cityNames = { 襄樊市: '襄阳市', 普洱市: '思茅市' }

/** Autonomous prefectures go by their place alone. */
const prefectures = [
  ...words('西双版纳 博尔塔拉 巴音郭楞 克孜勒苏').map(place => [place, '州']),
  ...words(`延边 恩施 湘西 阿坝 甘孜 凉山 黔西南 黔东南 黔南 楚雄 红河 文山 大理 德宏 怒江傈 迪庆 临夏 甘南 海北 黄南
    海南 果洛 玉树 海西 昌吉 伊犁`).map(place => [place, '自治州']),
]

/** What stands directly under a province has no city of its own in the list, only a heading. */
const headings = {
  市辖区: province => `${province.slice(0, 2)}辖区`,
  县: province => `${province.slice(0, 2)}辖县`,
  省直辖县级行政区划: province => province === '海南省' ? '海南直辖县' : `${province}辖单位`,
  自治区直辖县级行政区划: () => '新疆省辖单位',
}

const towns = words(`莞城 南城 东城 塘厦 虎门 长安 常平 万江 茶山 大朗 大岭山 道滘 东坑 凤岗 高埗 横沥 洪梅 厚街 黄江 寮步 麻涌
  企石 桥头 清溪 沙田镇虎门港 石碣 石龙 石排 望牛墩镇 谢岗 樟木头 中堂`)

const abroad = {
  台湾省: words('台北市 高雄市 基隆市 台中市 台南市 新竹市 嘉义市'),
  香港特区: words('香港岛 九龙 新界东 新界西'),
  澳门特区: words('花地玛堂区 圣安多尼堂区 花王堂区 大堂区 望德堂区 风顺堂区'),
  境外: words('境外地区 其他地区'),
}

function words(text) {
  return text.split(/\s+/)
}

function cityName(name, province) {
  if (headings[name]) return headings[name](province)
  const [place, ending] = name.endsWith('自治州') && prefectures.find(([place]) => name.startsWith(place)) || []
  return place ? place + ending : cityNames[name] ?? name
}

/** Cities as pairs of a name and its districts. */
function citiesOf(code, province) {
  const cities = below(code, 2)
    .map(([city, name]) => [cityName(name, province), below(city, 4).map(([, name]) => name)])
  const city = name => cities.find(([other]) => other === name)
  if (province === '浙江省') city('温州市')[1].unshift('龙港市')
  if (province === '广东省') {
    city('东莞市')[1] = towns
    city('中山市')[1] = ['市辖区']
  }
  if (province === '河南省') {
    const raised = ['济源市', '沁阳市', '孟州市']
    const home = city('焦作市')
    home[1] = home[1].filter(name => !raised.includes(name))
    cities.pop()
    cities.splice(cities.indexOf(home) + 1, 0, ...raised.map(name => [name, ['市辖区']]))
  }
  return cities
}

const table = Object.fromEntries([
  ...list.filter(([code]) => code.endsWith('0000') && code < '7')
    .map(([code, name]) => [provinceNames[name] ?? name, Object.fromEntries(citiesOf(code, name))]),
  ...Object.entries(abroad).map(([name, cities]) => [name, Object.fromEntries(cities.map(city => [city, []]))]),
])

// A line for each city, so that a change of the table can be read.
const text = JSON.stringify(table, null, 1).replace(/\[[^\]]+\]/g, districts => districts.replace(/\s+/g, ''))
writeFileSync('src/utils/regions.json', `${text}\n`)
