/*
 * Builds the contact list from the names, giving each a number that follows from its place, so
 * that it is the same on every start.
 */
import type { PhoneContact } from '../contacts.ts';

const NAMES =
  'Amma,Ankit Cricket,Aunty 3rd Floor,anil,Arun,Bunty Bhaiya,Boss Dont Pick,Bhavna,Chai Wala,Chintu,Didi,Deepak Gym,Dr Mehta,Electrician Raju,Esha,Farhan Office,Farida,Gas Agency,Gopal,Geeta Tuition,Harpreet,Hostel Warden,Hina,Imran Carrom,Irfan,Jaspal,Jyoti,Kabir Old,Kamla,Kiran,Kunal Bgmi,Lata,Laundry,Lokesh,Mama Ji,Meera,Milk Anna,Mohan,Nana,Neha,Nitin,Om Prakash,Papa,Pinky,Plumber,Pooja,Raju Auto,Rekha,Rohit Futsal,Sana,Simran,Sunil,Tailor Master,Tanvi,Uday,Uncle Delhi,Varun,Vimla,Yash,Zoya'.split(
    ',',
  );

/** What the played phone holds at first: sixty people, some of whom have an account. */
export const SEEDED_CONTACTS: readonly PhoneContact[] = NAMES.map((name, place) => {
  // Places 14, 29, 44 and 59 get the endings 2, 1, 0 and 3.
  const number = place % 15 === 14 ? `90000 0000${place % 4}` : `98765 000${String(place + 10)}`;
  // Three spellings take turns: 098765 00010, +91 98765 00011, 98765 00012.
  return { name, numbers: [place % 3 === 0 ? `0${number}` : place % 3 === 1 ? `+91 ${number}` : number] };
});
