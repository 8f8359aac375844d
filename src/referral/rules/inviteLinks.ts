/** Where an invitation to one contact is written: in the chat app, or as a text message. */
export function inviteLinks(phoneNumber: string, message: string) {
  const number = encodeURIComponent(phoneNumber);
  const text = encodeURIComponent(message);
  return {
    chat: `whatsapp://send?phone=${number}&text=${text}`,
    // A plus belongs to the number here, not to a query.
    sms: `sms:${number.replace('%2B', '+')}?body=${text}`,
  };
}
