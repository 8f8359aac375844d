/** Messages that are sent to everybody who follows their topic. */
export interface PushTopicsPort {
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
}
