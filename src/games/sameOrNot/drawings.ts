// `npm run art` writes this file.
// biome-ignore-all format: nobody reads it.
export const room =
  '<svg viewBox="-60 -90 1035 620"><path fill="#9c5f10" d="M-60-90H975v620H-60Z"/><circle cx="455" cy="190" r="270" fill="#e0a02e" opacity=".5"/><circle cx="455" cy="190" r="200" fill="#e0a02e"/><path fill="#ffd983" d="M-60 250H975v6H-60Zm0 14H975v3H-60Z" opacity=".3"/><path fill="#0a1018" d="M-60 267H975v65H-60Z" opacity=".1"/><path fill="#9c5f10" d="M-60 332H975v198H-60Z"/><path fill="#0a1018" d="M-60 332H975v198H-60Z" opacity=".3"/><ellipse cx="455" cy="372" fill="#ffd983" rx="250" ry="25"/></svg>';
export const cord =
  '<svg viewBox="0 0 118 40"><path fill="none" stroke="#0a1018" stroke-linecap="round" stroke-linejoin="round" stroke-width="5" d="M22 44 59 8l37 36"/><path fill="none" stroke="#ffd45e" stroke-linecap="round" stroke-linejoin="round" stroke-width="1.7" d="M22 44 59 8l37 36"/><circle cx="59" cy="7" r="4.2" fill="#b9c6da" stroke="#0a1018" stroke-width="2.2"/></svg>';
