/*
 * Selects GetTimeDesc's date format; Short leaves out the year and the minutes.
 */
namespace GameClient;

public enum ActivityTimeType { Normal, Short }
