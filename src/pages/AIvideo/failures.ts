export * from '@/api/failures'
