const ON = [
  12, 13, 24, 45, 47, 65, 66, 67, 76, 78, 87, 91, 119, 124, 1006, 1007, 1010, 1011, 1013, 1026, 1027, 1028,
  1030, 1031, 1032, 1036, 1040, 1041, 1043, 1045, 1046, 1047, 1048, 1049, 1053, 1054, 1057, 1059, 1062, 1063,
  1064, 1065, 1068, 1069, 1070, 1072, 1073, 1074, 1076, 1078, 1079, 1080, 1081, 1083, 1084, 1088, 1090, 1091,
  1092, 1093, 1095, 1099, 1100, 1101, 1102, 1110, 1113, 1125, 1126, 1129, 1132, 1133, 1140, 1141, 1142, 1143,
  1144, 1145, 1146, 1147, 1149, 1150, 1151, 1152, 1156, 1157, 1158, 1164, 1167, 1168, 1170, 1174, 1177, 1178,
  1179, 1180, 1183, 1187, 1189, 1191, 1198, 1201, 2008, 2013, 2014, 2015, 4002, 4003, 6011, 6018, 6020, 6021,
  6022, 6024, 6026, 6031, 6035, 6038, 6039, 6045, 6059, 6060, 6061, 6071,
];

/** Switches whose grade says more than that they are on. */
const GRADES: Record<number, number> = {
  // Phases of the recharge gift.
  1057: 13,
  // Highest level of the beasts tower, levels of the fairy-suit dungeon, floors of the sword tower.
  6018: 60,
  6020: 30,
  6022: 30,
  // The companion and the abhijnana that the advertisements show.
  6026: 1,
  6045: 1,
};

/** All switches that are on, as the log-in sends them. */
export const switches: Readonly<Record<number, { grade: number }>> = Object.fromEntries(
  ON.map((id) => [id, { grade: GRADES[id] ?? 0 }]),
);
