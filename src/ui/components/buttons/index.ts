export * from './plainButtons';
