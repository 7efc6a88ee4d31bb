/** What a course service keeps. */
export interface Category { id: number, name: string, items: Category[] }

export interface Classroom {
  id: number
  owner: number
  name: string
  contacts_weixin: string
  auth_type: number
  category_id: number
  logo: string
  describe: string
  /** The reviewers agree at this time. */
  approvedAt: number
}

export interface Lecturer { id: number, classroom: number, name: string, avatar: string, post: string, info: string }

export interface Notice {
  id: number
  classroom: number
  title: string
  sort: number
  content: string
  add_time: string
}

export interface Section { id: number, title: string, url: string, file_time: number, study_count: number }

export interface Course {
  id: number
  classroom: number
  title: string
  images: string
  simple_desc: string
  content_web: string
  price: string
  category: number
  site_type: number
  lecturers: number[]
  sections: Section[]
  /** Courses to take first. */
  after: number[]
  start_time: string
  end_time: string
  visits: number
}

export interface Order {
  id: number
  member: number
  order_no: string
  /** 1 unpaid, 2 paid, 4 completed: the member has begun to study, 5 cancelled. */
  status: number
  payment_id: number
  memo: string
  classroom: string
  item: { goods_id: number, title: string, images: string, price: string }
  add_time: string
}

export interface Comment {
  order: number
  course: number
  member: number
  content: string
  rating: number
  isAnonymous: boolean
  time: string
}

/** A course in one of a member's lists, the latest first. */
export interface Mark { member: number, course: number, add_time: string, upd_time: string }

export interface Records {
  lastId: number
  classrooms: Classroom[]
  lecturers: Lecturer[]
  notices: Notice[]
  courses: Course[]
  orders: Order[]
  comments: Comment[]
  studied: Mark[]
  collected: Mark[]
  visited: Mark[]
  /** Seconds reached, by member and section. */
  progress: Record<string, number>
  votes: Record<string, number>
}
