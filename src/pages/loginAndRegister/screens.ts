/*
 * Declares the sign-in, registration and enterprise screens under pages/loginAndRegister, each of
 * which sets `ownBar`.
 */
import { screens } from '@/platform/screens'

export default screens('pages/loginAndRegister', {
  'login': { title: '登录', ownBar: true },
  'authorizelogin': { title: '登录', ownBar: true },
  'loginfilldata': { title: '个人资料', ownBar: true },
  'forgot-password': { title: '注册', ownBar: true },
  'Distribucion_Registro': { title: '分销注册', ownBar: true },
  'createenterprise': { title: '企业资料', ownBar: true },
  'joinenterprise': { title: '企业资料', ownBar: true },
})
