/*
 * GetState derives the phase from StartTime and EndTime; EndTime 0 never reaches Ended.
 */
namespace GameClient;

public enum ActivityState { Before, Started, Ended }
