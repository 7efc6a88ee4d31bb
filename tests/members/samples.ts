import type { Samples } from '../samples'

export const sources = [
  'src/pages/group', 'src/pages/loginAndRegister', 'src/pages/partnership', 'src/pages/settleinall',
  'src/features/feedback', 'src/features/phone-check', 'src/features/profile', 'src/features/sign-in', 'src/features/upgrade',
  'src/api/group', 'sandbox/services/member',
]

export default {
  'pages/group/user/verificationphone': 'mobile=138****8000&sjh=13800138000',
} satisfies Samples
